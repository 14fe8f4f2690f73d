namespace game.ui.common;

/// <summary>
/// A sorted list whose entries keep their places while the player works on them, so that no tap hits the neighbour of what
/// it was meant for. What is gone leaves a gap and what is new goes to the end, until the next <see cref="sort"/>.
/// </summary>
/// <param name="getID">Returns what stays the same when an entry changes.</param>
/// <param name="keepsEnd">
/// Keeps gaps at the end too, so that a used-up last page stays open. Otherwise the list gets shorter, as after hundreds of entries
/// have been taken out of it.
/// </param>
public sealed class SteadyList<T>(Func<T, string> getID, bool keepsEnd = false) where T : class
{
    /// <summary>With those of the gaps, because an entry that is moved can be gone for a moment.</summary>
    private readonly List<string> m_ids = [];

    /// <summary>The entries in the order of the last update.</summary>
    public List<T> entries { get; private set; } = [];

    /// <summary>The entries in the order in which they are shown, with null for a gap.</summary>
    public List<T?> places { get; private set; } = [];

    public void update(IEnumerable<T> sorted)
    {
        entries = [.. sorted];
        var byID = entries.ToLookup(getID);
        m_ids.AddRange([.. byID.Select(static group => group.Key).Except(m_ids)]);
        while (!keepsEnd && m_ids is [.., var last] && !byID.Contains(last))
            m_ids.RemoveAt(m_ids.Count - 1);
        places = [.. m_ids.SelectMany(id => byID[id].DefaultIfEmpty())];
    }

    /// <summary>Closes the gaps. Call it when the list is opened, not when a page is turned: what was added would seem lost.</summary>
    public void sort()
    {
        m_ids.Clear();
        update(entries);
    }
}
