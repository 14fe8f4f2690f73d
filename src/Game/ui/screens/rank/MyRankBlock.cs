using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

/// <summary>The player's own place in a ranking, and the button that scrolls to it.</summary>
public abstract class MyRankBlock
{
    private readonly Label m_ranking_lbl;
    private readonly Node m_btn_jump;
    private int m_ranking;

    protected MyRankBlock(Node block, Action<int> onClickJump)
    {
        m_ranking_lbl = block.Need<Label>("MyRank");
        m_btn_jump = block.OnClick("Jump", () => onClickJump(m_ranking));
    }

    /// <param name="ranking">0 if the player is not in the list.</param>
    /// <param name="lastShown">The last place that the list can scroll to.</param>
    protected void showRanking(int ranking, int lastShown = int.MaxValue)
    {
        m_ranking = ranking;
        m_btn_jump.Active = ranking > 0 && ranking <= lastShown;
        if (ranking > 0)
            m_ranking_lbl.setNumber(ranking);
        else
            m_ranking_lbl.Text = RankStringTable.NO_RANKING;
    }
}
