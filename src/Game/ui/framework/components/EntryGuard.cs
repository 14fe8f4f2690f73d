using Engine;

namespace game.ui.common;

/// <summary>
/// For buttons that act at once on an entry of a list. When another entry takes the place of one, taps are ignored for a moment:
/// they were meant for the entry before, or are the second half of a double tap.
/// </summary>
public struct EntryGuard
{
    /// <summary>Longer than a double tap takes, and shorter than the time between taps that are all meant.</summary>
    private const double SECONDS = 0.25;

    private double m_end;

    public readonly bool acceptsTaps => World.Now >= m_end;

    /// <summary>Call this when another entry takes the place of one.</summary>
    public void restart() => m_end = World.Now + SECONDS;

    /// <summary>Call this with a list's entries before and after a change.</summary>
    public void onChange<T>(IReadOnlyCollection<T> before, IEnumerable<T> after)
    {
        // New entries at the end move none of the others.
        if (!before.SequenceEqual(after.Take(before.Count)))
            restart();
    }
}
