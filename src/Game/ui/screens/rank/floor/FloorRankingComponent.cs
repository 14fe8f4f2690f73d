/*
 * Shows floor ranking entries through a limited set of row nodes. setData keeps the list and
 * passes its size to the base class, and drawRow fills the row at a view position with the entry
 * at a data position.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

public sealed class FloorRankingComponent(Node root, Action<FloorRankData> onClickRankingItem) : RankList(root)
{
    /// <summary>
    /// One item for each child node, in child order, so that a view index picks the matching row.
    /// </summary>
    private readonly FloorRankItem[] m_item_List = [.. root.Need(ROWS).Children.Select(row => new FloorRankItem(row, onClickRankingItem))];
    private List<FloorRankData> m_data_list = [];

    public void setData(List<FloorRankData> ranking)
    {
        // Stored before showRows, because drawRow reads the entries from this field.
        m_data_list = ranking;
        showRows(ranking.Count);
    }

    /// <summary>
    /// The data index counts from 0, so entry 0 is drawn as place 1.
    /// </summary>
    protected override void drawRow(int viewIndex, int dataIndex) => m_item_List[viewIndex].setData(dataIndex + 1, m_data_list[dataIndex]);
}

public sealed class FloorRankItem : RankRow
{
    private readonly Label m_record_lbl;
    private FloorRankData m_rankData;

    public FloorRankItem(Node row, Action<FloorRankData> onClick) : base(row)
    {
        m_record_lbl = row.Need<Label>("Record");
        // The entry is looked up on the click, not when the row is built, since a row can be given
        // other entries later.
        row.OnClick("", () => onClick(m_rankData!));
    }

    public void setData(int ranking, FloorRankData rankData)
    {
        m_rankData = rankData;
        showPlayer(ranking, rankData.nickname, rankData.card);
        m_record_lbl.Text = RankStringTable.getRecordCombinedName(rankData.type, rankData.floor);
    }
}
