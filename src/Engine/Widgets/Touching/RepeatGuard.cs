using System.Numerics;
using Engine.Input;

namespace Engine.Widgets;

/// <summary>
/// For a button that answers a question. If a tap or a key brings the question up, the same spot or key can't answer it for a
/// moment: a double tap would otherwise do so before anybody could read it. All other presses count at once.
/// </summary>
public sealed partial class RepeatGuard : Component
{
    private const double SecondsToRead = 0.7;
    private const double SecondsBetweenTaps = 0.3;

    private double _end;

    protected override void OnEnabled()
    {
        // Answering a question may bring up the next one, which players expect, so only a double tap isn't meant for both.
        var isFollowUp = Touches.Current?.Pressed == Node;
        _end = World.Now + (isFollowUp ? SecondsBetweenTaps : SecondsToRead);
    }

    /// <summary>Whether to ignore a press that repeats the one before. After that, the player has to pause.</summary>
    internal bool RefusesRepeat()
    {
        if (World.Now >= _end)
            return false;
        _end = Math.Max(_end, World.Now + SecondsBetweenTaps);
        return true;
    }
}

/// <summary>How and where a touch began.</summary>
/// <param name="Key">None for a finger or the mouse.</param>
/// <param name="Position">In units of the screen.</param>
internal readonly record struct Press(Key Key, Vector2 Position)
{
    private const float FingerWidth = 80;

    public bool Repeats(Press? last) =>
        last is { } other && other.Key == Key && (Key != Key.None || Vector2.Distance(Position, other.Position) < FingerWidth);
}
