using Engine;

namespace game.ui.uidata.rank;

/// <summary>A ranking whose rows are drawn straight from its entries.</summary>
/// <param name="bindRow">Returns what draws a place and its entry into a row object.</param>
public sealed class EntryList<T>(Node root, Func<Node, Action<int, T>> bindRow) : RankList(root)
{
    private readonly Action<int, T>[] m_rows = [.. root.Need(ROWS).Children.Select(bindRow)];
    private List<T> m_entries = [];

    public void setData(List<T> ranking)
    {
        m_entries = ranking;
        showRows(ranking.Count);
    }

    protected override void drawRow(int viewIndex, int dataIndex) => m_rows[viewIndex](dataIndex + 1, m_entries[dataIndex]);
}
