using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>Shows a list of blocks page by page.</summary>
internal sealed class MokuaiListView
{
    private readonly MokuaiSelection m_selection;
    private readonly MokuaiItem[] m_items;
    private readonly Label m_num;
    private readonly PageArrows m_arrows;
    private readonly Node m_empty;
    private readonly SteadyList<MokuaiItemData> m_blocks = new(static data => data.getUUID());
    private MokuaiItem.MODE m_mode;

    public MokuaiListView(Node go, MokuaiSelection selection, MokuaiItem.IListener listener)
    {
        m_selection = selection;
        m_items = [.. go.Need("Grid").Children.Select(cell => new MokuaiItem(cell, listener))];
        m_num = go.Need<Label>("Tab/Num");
        m_arrows = new(go, "Tab/L", "Tab/R", setPageGridView);
        m_empty = go.Need("Empty");
    }

    /// <summary>The blocks of all pages.</summary>
    public List<MokuaiItemData> dataList => m_blocks.entries;

    private int pageCount => m_blocks.places.Count.dividedRoundingUp(m_items.Length);

    /// <param name="isSorted">Whether to start over at the first page. Otherwise the blocks keep their places.</param>
    public void setData(IEnumerable<MokuaiItemData> list, bool isSorted)
    {
        m_blocks.update(list);
        m_empty.Active = dataList.Count == 0;
        if (isSorted)
            m_blocks.sort();
        setPageGridView(isSorted ? 0 : m_arrows.page);
    }

    public void setItemMode(MokuaiItem.MODE mode)
    {
        m_mode = mode;
        setPageGridView(m_arrows.page);
    }

    /// <summary>Highlights a block if it is on this page; null highlights none.</summary>
    public void highlight(string? uuid)
    {
        foreach (MokuaiItem item in m_items)
            item.setSelected(uuid);
    }

    /// <summary>Redraws the cells of this page, for example after the selection has changed.</summary>
    public void refresh()
    {
        foreach (var (i, item) in m_items.Index())
            item.setData(m_blocks.places.ElementAtOrDefault((m_arrows.page * m_items.Length) + i), m_mode, m_selection);
    }

    private void setPageGridView(int page)
    {
        m_arrows.show(page, pageCount);
        m_num.Text = MokuaiStringTable.MokuaiBagPage.format(Math.Min(page + 1, pageCount), pageCount);
        refresh();
        highlight(null);
        BagUIUtils.hideTip();
    }
}
