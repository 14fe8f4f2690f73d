using Engine;

namespace game.ui.uidata.friend;

/// <summary>A scrolling list of players or guilds that recycles its rows. It shows its own copy of the entries.</summary>
public abstract class SocialList<TRow, TEntry> where TRow : SocialRow<TEntry>
{
    protected readonly VRKUIWrapScrollList m_wrapScrollList;
    protected readonly List<TRow> m_itemList;
    protected readonly List<TEntry> m_entries = [];

    private readonly Node m_gameObject;
    private readonly Node m_empty;

    protected SocialList(Node go, Func<Node, TRow> createRow)
    {
        m_gameObject = go;
        m_empty = go.Need("Empty");
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>();
        m_itemList = [.. m_wrapScrollList.grid.Node.Children.Select(createRow)];
        m_wrapScrollList.onWrapItemInitialize = (wrapIndex, realIndex) => fill(m_itemList[wrapIndex], realIndex);
    }

    public virtual void setData(IEnumerable<TEntry> entries)
    {
        m_entries.Clear();
        m_entries.AddRange(entries);
        m_empty.Active = m_entries.Count == 0;
        m_wrapScrollList.resetSize(m_entries.Count);
    }

    public void setActive(bool active) => m_gameObject.Active = active;

    protected virtual void fill(TRow row, int realIndex) => row.setData(m_entries[realIndex], realIndex);

    /// <summary>Keeps the scroll position.</summary>
    protected void redraw()
    {
        m_empty.Active = m_entries.Count == 0;
        m_wrapScrollList.resetSizeStayPosition(m_entries.Count);
    }

    /// <inheritdoc cref="redraw"/>
    protected void removeAt(int index)
    {
        m_entries.RemoveAt(index);
        redraw();
    }
}
