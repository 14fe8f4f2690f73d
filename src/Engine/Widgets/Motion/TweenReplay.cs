namespace Engine.Widgets;

public static class TweenReplay
{
    /// <summary>Restarts the tweens on a node and on all active nodes below it.</summary>
    /// <returns>The seconds until the last of those that don't repeat has finished.</returns>
    public static float ReplayTweens(this Node root)
    {
        var tweens = new List<Tween>();
        root.GetAllBelow(tweens, withInactive: false);
        var longest = 0f;
        foreach (var tween in tweens)
        {
            tween.Reset();
            tween.PlayForward();
            if (tween.Style == TweenStyle.Once)
                longest = Math.Max(longest, tween.Delay + tween.Duration);
        }
        return longest;
    }
}
