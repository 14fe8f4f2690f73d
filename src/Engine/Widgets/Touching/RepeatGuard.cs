using System.Numerics;
using Engine.Input;

namespace Engine.Widgets;

/// <summary>
/// For a button that answers a question. If a tap or a key brings the question up, the same spot or key can't answer it for a
/// moment: a double tap would otherwise do so before anybody could read it. Nor does the rest of a double tap count that was
/// meant for a button whose place this one has taken. All other presses count at once.
/// </summary>
public sealed partial class RepeatGuard : Component
{
    internal const double SecondsToRead = 0.7;
    private const double SecondsBetweenTaps = 0.3;

    private double _end;

    /// <summary>Call this when the question has moved, so that it may lie where another one was answered.</summary>
    public void Restart()
    {
        // Answering a question may bring up the next one, which players expect, so only a double tap isn't meant for both.
        var isFollowUp = Touches.Current?.Pressed == Node;
        _end = World.Now + (isFollowUp ? SecondsBetweenTaps : SecondsToRead);
    }

    protected override void OnEnabled() => Restart();

    internal bool Refuses(Press press, Press last)
    {
        if (!Enabled || !press.Repeats(last))
            return false;
        if (World.Now >= _end)
            return last.Node != Node && press.Time - last.Time < SecondsBetweenTaps;
        // The player has to pause after each tap that is ignored.
        _end = Math.Max(_end, World.Now + SecondsBetweenTaps);
        return true;
    }
}

/// <summary>How and where a touch began.</summary>
/// <param name="Node">What lay under it.</param>
/// <param name="Key">None for a finger or the mouse.</param>
/// <param name="Position">In units of the screen. Follows a drag to its end, because what a drop brings up appears under that spot.</param>
internal readonly record struct Press(int TouchId, Node? Node, Key Key, Vector2 Position, double Time)
{
    private const float FingerWidth = 50;

    /// <summary>After a longer pause it is a new press, even if the mouse still rests where it answered an earlier question.</summary>
    public bool Repeats(Press last) =>
        last.Key == Key && Time - last.Time < RepeatGuard.SecondsToRead
        && (Key != Key.None || Vector2.Distance(Position, last.Position) < FingerWidth);
}
