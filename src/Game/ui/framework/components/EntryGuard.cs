using Engine;

namespace game.ui.common;

/// <summary>
/// For buttons that act at once on the entry that their row shows. When the row gets another entry, a tap is ignored for a
/// moment: it was meant for the entry before, or is the second half of a double tap.
/// </summary>
/// <typeparam name="T">What identifies an entry.</typeparam>
public struct EntryGuard<T>
{
    private const double SECONDS = 0.3;

    private (T entry, bool isFilled) m_row;
    private double m_end;

    public readonly bool acceptsTaps => World.Now >= m_end;

    /// <summary>Call this whenever the row is filled.</summary>
    public void show(T entry)
    {
        if (m_row.isFilled && !EqualityComparer<T>.Default.Equals(m_row.entry, entry))
            m_end = World.Now + SECONDS;
        m_row = (entry, true);
    }
}
