using System.Numerics;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.samples;

/// <summary>The gesture that the tutorial's overlay asks for, for scripts and tests. A tap ends where it starts.</summary>
public readonly record struct TutorialFinger(Vector2 from, Vector2 to)
{
    /// <summary>Returns null if no guide is shown.</summary>
    public static TutorialFinger? find()
    {
        if (!UITutorial.hasTutorial())
            return null;
        var overlay = UIRootManager.getInstance().getUIRoot().Node.Children.First(static window =>
            window.Name == UIPaths.TUTORIAL);
        if (overlay.Children.FirstOrDefault(static child => child.Active && child.Name.EndsWith("Guide")) is not { } guide)
            return null;
        var start = Screen.FromWorld(guide.WorldPosition);
        return guide.Find("Icon/Drag")?.Get<TweenPosition>() is { } way
            ? new(start, Screen.FromWorld(way.Node.Parent!.ToWorld(way.To)))
            : new(start, start);
    }
}
