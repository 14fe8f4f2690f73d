/*
 * Spreads the filtered drawings over a fixed set of rows and reports the one that is tapped.
 * setData takes a new list and shows its first page; the page button later calls updateEquipList
 * to refill the same rows. Both ways end in select(null), so the owner hears that nothing is
 * selected whenever the rows change.
 */
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>The drawings that pass the filters, page by page.</summary>
internal sealed class DrawingList
{
    private readonly EquipDrawing[] m_equipDrawingList;
    private readonly PageButton m_page;
    private readonly Node m_empty;
    private readonly Action<ForgeEquipData?> m_onSelect;
    private List<ForgeEquipData> m_selectedForgeEquipDataList = [];

    /// <param name="onSelect">Gets the drawing that was tapped, or null when another page is shown.</param>
    public DrawingList(Node go, Action<ForgeEquipData?> onSelect)
    {
        m_onSelect = onSelect;
        // The scene decides how many rows there are, and that number is also the page size.
        m_equipDrawingList = [.. go.Need("EquipList").Children.Select(row => new EquipDrawing(row))];
        foreach (var row in m_equipDrawingList)
            row.go.OnClick("", () => select(row));
        m_page = new PageButton(go.Need("Page")) { onChangePageHandle = updateEquipList };
        m_empty = go.Need("Empty");
    }

    public void setData(IEnumerable<ForgeEquipData> drawings)
    {
        // Runs the caller's query once and keeps the result, so turning a page doesn't filter
        // again.
        m_selectedForgeEquipDataList = [.. drawings];
        m_empty.Active = m_selectedForgeEquipDataList.Count == 0;
        // Rounds up so that a partly filled last page counts: 12 drawings in 5 rows make 3 pages.
        m_page.setData(m_selectedForgeEquipDataList.Count.dividedRoundingUp(m_equipDrawingList.Length), currPageNum: 1);
        updateEquipList(1);
    }

    private void updateEquipList(int page)
    {
        // Pages count from 1: with 5 rows, page 3 starts at index 10. With 12 drawings its last
        // three rows get null and are hidden.
        var first = m_equipDrawingList.Length * (page - 1);
        for (var i = 0; i < m_equipDrawingList.Length; i++)
            m_equipDrawingList[i].setData(m_selectedForgeEquipDataList.ElementAtOrDefault(first + i));
        // The rows now hold other drawings, so a highlight kept from the old page would mark the
        // wrong one.
        select(null);
    }

    private void select(EquipDrawing? chosen)
    {
        // Null equals no row, so it clears every highlight.
        foreach (var row in m_equipDrawingList)
            row.select(row == chosen);
        m_onSelect(chosen?.data);
    }

    private sealed class EquipDrawing(Node row)
    {
        private readonly EquipName m_equipName = new(row);
        private readonly Sprite m_bg = row.Need<Sprite>("Bg");

        public Node go => row;
        public ForgeEquipData? data { get; private set; }

        /// <param name="drawing">Null hides the row.</param>
        public void setData(ForgeEquipData? drawing)
        {
            data = drawing;
            row.Active = drawing != null;
            if (drawing != null)
                m_equipName.setData(drawing);
        }

        public void select(bool isSelected) => m_bg.Enabled = isSelected;
    }
}

/// <summary>A drawing's name in the colour of its quality, after the symbol of its type.</summary>
internal sealed class EquipName(Node go)
{
    private readonly Sprite m_icon = go.Need<Sprite>("icon");
    private readonly Label m_name = go.Need<Label>("Name");

    public void setData(ForgeEquipData drawing)
    {
        m_icon.Enabled = drawing.isEquip();
        m_icon.SpriteName = drawing.getIcon();
        m_name.Text = drawing.getName();
        m_name.Color = ItemUIUtils.getItemNameColor(drawing.quality);
    }
}
