using Engine;

namespace game.ui.common;

/// <summary>Lays entries out over a <see cref="VRKUIWrapScrollList"/> whose rows have several cells, which are their children.</summary>
public sealed class RecycledGrid<T>
{
    private readonly VRKUIWrapScrollList m_list;
    private readonly Action<T?>[][] m_rows;
    private IReadOnlyList<T> m_entries = [];

    /// <param name="bindCell">Returns what fills a cell. A cell past the last entry gets null.</param>
    public RecycledGrid(VRKUIWrapScrollList list, Func<Node, Action<T?>> bindCell)
    {
        m_list = list;
        m_rows = [.. list.grid.Node.Children.Select(row => row.Children.Select(bindCell).ToArray())];
        list.onWrapItemInitialize = fillRow;
    }

    /// <param name="keepsPosition">False scrolls back to the start.</param>
    public void setData(IReadOnlyList<T> entries, bool keepsPosition = false)
    {
        m_entries = entries;
        var rowCount = entries.Count.dividedRoundingUp(m_rows[0].Length);
        if (keepsPosition)
            m_list.resetSizeStayPosition(rowCount);
        else
            m_list.resetSize(rowCount);
    }

    private void fillRow(int wrapIndex, int realIndex)
    {
        var cells = m_rows[wrapIndex];
        for (var column = 0; column < cells.Length; column++)
            cells[column](m_entries.ElementAtOrDefault((realIndex * cells.Length) + column));
    }
}
