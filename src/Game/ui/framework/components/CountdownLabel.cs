using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>Keeps a label counting down to a moment of the server's time, for as long as its screen is shown.</summary>
public sealed class CountdownLabel(Component screen, Label label)
{
    private TaskRun? m_run;

    /// <param name="describe">Returns the text for the seconds that are left. Called once a second.</param>
    /// <param name="onEnded">Called at the end, or at once if that has passed.</param>
    public void start(int endTime, Func<int, string> describe, string? endText, Action? onEnded = null)
    {
        stop();
        m_run = screen.Run(run(endTime, describe, endText ?? "", onEnded));
    }

    /// <summary>Shows a fixed text instead.</summary>
    public void show(string? text)
    {
        stop();
        label.Text = text;
    }

    public void stop() => m_run?.Stop();

    private IEnumerator<Wait> run(int endTime, Func<int, string> describe, string endText, Action? onEnded)
    {
        for (var now = time.now(); now < endTime; now = time.now())
        {
            label.Text = describe(endTime - now);
            while (time.now() == now)
                yield return Wait.NextFrame;
        }
        label.Text = endText;
        onEnded?.Invoke();
    }
}
