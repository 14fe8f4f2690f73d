using Engine;

namespace game.ui.common;

/// <summary>The children of a node as the rows of a list. Where the template has too few, its last one is copied.</summary>
/// <param name="bind">Gets each child and its index once.</param>
public sealed class GrowingRows<TRow>(Node parent, Func<Node, int, TRow> bind)
{
    private readonly List<TRow> m_rows = [.. parent.Children.Select(bind)];

    public IReadOnlyList<TRow> shown { get; private set; } = [];

    /// <summary>Shows the first rows, hides the rest and returns those that are shown.</summary>
    public IReadOnlyList<TRow> take(int count)
    {
        while (m_rows.Count < count)
            m_rows.Add(bind(copyLast(), m_rows.Count));
        for (var i = 0; i < m_rows.Count; i++)
            parent.Children[i].Active = i < count;
        return shown = m_rows[..count];
    }

    /// <summary>Shows a row for each entry.</summary>
    public void show<TEntry>(IReadOnlyList<TEntry> entries, Action<TRow, TEntry> fill)
    {
        foreach (var (row, entry) in take(entries.Count).Zip(entries))
            fill(row, entry);
    }

    private Node copyLast()
    {
        var last = parent.Children[^1];
        var copy = last.Clone(parent);
        copy.Name = last.Name.Replace($"{m_rows.Count - 1}", $"{m_rows.Count}");
        return copy;
    }
}
