using Engine;

namespace game.ui.uidata.guild;

/// <summary>A row object of a <see cref="GuildList{T}"/>.</summary>
public interface IGuildRow<in T>
{
    void setUI(T entry, int index);
}

/// <summary>A scrolling list that recycles its rows. It shows its own copy of the entries, because loads empty the originals.</summary>
public sealed class GuildList<T>
{
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly Node? m_empty;
    private T[] m_entries = [];

    public GuildList(Node root, Func<Node, IGuildRow<T>> createRow)
    {
        m_empty = root.Find("Empty");
        m_wrapScrollList = root.Need<VRKUIWrapScrollList>();
        IGuildRow<T>[] rows = [.. m_wrapScrollList.grid.Node.Children.Select(createRow)];
        m_wrapScrollList.onWrapItemInitialize = (wrapIndex, realIndex) => rows[wrapIndex].setUI(m_entries[realIndex], realIndex);
    }

    public IReadOnlyList<T> entries => m_entries;

    /// <summary>Shows the entries from the top.</summary>
    public void setData(IEnumerable<T> entries)
    {
        store(entries);
        m_wrapScrollList.resetSize(m_entries.Length);
    }

    /// <summary>Shows other entries without scrolling.</summary>
    public void replaceData(IEnumerable<T> entries)
    {
        store(entries);
        redraw();
    }

    /// <summary>Fills the rows again without scrolling.</summary>
    public void redraw() => m_wrapScrollList.resetSizeStayPosition(m_entries.Length);

    private void store(IEnumerable<T> entries)
    {
        m_entries = [.. entries];
        m_empty?.Active = m_entries.Length == 0;
    }
}
