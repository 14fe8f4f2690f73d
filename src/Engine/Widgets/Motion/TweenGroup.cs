namespace Engine.Widgets;

/// <summary>All tweens on one node, played together.</summary>
public sealed class TweenGroup
{
    private readonly List<Tween> _tweens = [];

    public TweenGroup(Node node) => node.GetAll(_tweens);

    public void PlayForward()
    {
        foreach (var tween in _tweens)
            tween.PlayForward();
    }

    /// <summary>Disables all of them and applies their start.</summary>
    public void Reset()
    {
        foreach (var tween in _tweens)
        {
            tween.Enabled = false;
            tween.Reset();
        }
    }
}
