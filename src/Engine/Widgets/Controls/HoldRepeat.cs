namespace Engine.Widgets;

/// <summary>Fires once when its node is pressed, then again and again while it is held: after 0.4 s, 0.3 s, 0.2 s, then every 0.1 s.</summary>
public sealed partial class HoldRepeat : Component, ITouchHandler
{
    private const float FirstPause = 0.4f;
    private const float Speedup = 0.1f;
    private const float ShortestPause = 0.1f;

    public Action? Repeated { get; set; }

    void ITouchHandler.OnPress(bool isDown)
    {
        StopTasks();
        if (isDown)
            Run(Repeat());
    }

    private IEnumerator<Wait> Repeat()
    {
        for (var pause = FirstPause; ; pause = Math.Max(pause - Speedup, ShortestPause))
        {
            Repeated?.Invoke();
            yield return Wait.Seconds(pause);
        }
    }
}
