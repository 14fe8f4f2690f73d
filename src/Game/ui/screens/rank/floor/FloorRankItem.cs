/*
 * Draws a player's place, name, card and floor record in a row, and passes the entry last set to
 * the click callback.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

public sealed class FloorRankItem : RankRow
{
    private readonly Label m_record_lbl;
    private FloorRankData m_rankData;

    public FloorRankItem(Node row, Action<FloorRankData> onClick) : base(row)
    {
        m_record_lbl = row.Need<Label>("Record");
        // Reads the field at the time of the click, so a refilled row reports its new entry.
        row.OnClick("", () => onClick(m_rankData!));
    }

    public void setData(int ranking, FloorRankData rankData)
    {
        m_rankData = rankData;
        showPlayer(ranking, rankData.nickname, rankData.card);
        m_record_lbl.Text = RankStringTable.getRecordCombinedName(rankData.type, rankData.floor);
    }
}
