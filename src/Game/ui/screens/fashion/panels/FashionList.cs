/*
 * Shows a slot's entries in a scrolling list that reuses a fixed set of rows. refreshComponents
 * tells the list how many rows are needed, and the list calls back fillRow to load a row's cells.
 * Subclasses supply the cells and the slot for a type.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.fashion;

/// <summary>A panel with a title and a scrolling list, each row of which holds the same number of cells.</summary>
internal abstract class FashionList : BaseFashionInfo
{
    private readonly Label m_title;
    private readonly VRKUIWrapScrollList m_list;
    /// <summary>
    /// Indexed by row object and then by column; a row object can stand for different list rows as
    /// the player scrolls.
    /// </summary>
    private readonly FashionCell[][] m_rows;

    /// <param name="createCells">Binds the cells of one row.</param>
    protected FashionList(Node go, Action<UIFashionData?> onSelect, Func<Node, IEnumerable<FashionCell>> createCells)
        : base(go, onSelect)
    {
        m_title = go.Need<Label>("Title/Name");
        m_list = go.Need<VRKUIWrapScrollList>("List");
        m_list.onWrapItemInitialize = fillRow;
        m_rows =
        [
            .. go.Need("List/ScrollView/Grid").Children.Select(row =>
                createCells(row).Select(cell => cell.whenTapped(choose)).ToArray()),
        ];
    }

    /// <summary>
    /// Measured on the first row, so the grid needs at least one row, and that row at least one
    /// cell.
    /// </summary>
    private int cellsPerRow => m_rows[0].Length;

    protected sealed override FASHION_SLOT_TYPE showImp(FASHION_TYPE type)
    {
        m_title.Text = FashionStringTable.FashionType.getName(type);
        return showFashion(type);
    }

    /// <summary>Returns the slot to show for a type.</summary>
    protected abstract FASHION_SLOT_TYPE showFashion(FASHION_TYPE type);

    /// <summary>
    /// Rounds up to make room for a partly filled last row: 10 entries at 4 a row need 3 rows.
    /// </summary>
    protected override void refreshComponents() => m_list.resetSize(getDataList(m_slotType).Count.dividedRoundingUp(cellsPerRow));

    protected sealed override void refreshImp()
    {
        foreach (var row in m_rows)
            Array.ForEach(row, mark);
    }

    private void fillRow(int wrapIndex, int realIndex)
    {
        foreach (var (column, cell) in m_rows[wrapIndex].Index())
        {
            // With 4 cells a row, row 2 and column 1 give entry 9. Past the end the result is
            // null, which hides the cell.
            cell.setData(getDataList(m_slotType).ElementAtOrDefault((realIndex * cellsPerRow) + column));
            mark(cell);
        }
    }
}

/// <summary>Lists the actions by name.</summary>
internal sealed class FashionText(Node go, Action<UIFashionData?> onSelect)
    : FashionList(go, onSelect, static row => [new FashionTextItem(row)])
{
    protected override FASHION_SLOT_TYPE showFashion(FASHION_TYPE type) => FASHION_SLOT_TYPE.FST_FALLDOWN;
}
