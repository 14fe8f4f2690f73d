/*
 * Shows the checkpoint that was selected last and starts it on request. setLevelInfo fills the
 * panel at once from the LevelUIData and asks for the ranking, which arrives separately through
 * setLevelRankInfo. The stored id ties these together: the start button passes it on, and a
 * ranking is shown only if it belongs to it.
 */
using brav.vrk.rank;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.wujin;

/// <summary>The details of the selected checkpoint, and its start button.</summary>
public sealed class LevelGroupInfo
{
    private readonly Node m_go;
    private readonly LevelTips m_levelTips;
    private readonly LevelRandking m_ranking;
    private readonly Node m_startButton;
    private readonly Label m_selectedLevelName;
    private uint m_id;

    /// <param name="onClickStart">Gets the checkpoint.</param>
    public LevelGroupInfo(Node root, Action<uint> onClickStart)
    {
        m_go = root;
        m_levelTips = new LevelTips(root.OnClick("LevelTips", BagUIUtils.hideTip).Need("Anchor/Info"));
        m_ranking = new LevelRandking(root.Need("LevelTips/Anchor/Info/BestGrid"));
        m_startButton = root.OnClick("Startbg/StartButton", () => onClickStart(m_id));
        m_selectedLevelName = root.Need<Label>("Startbg/SelectedLevelName");
    }

    public void setActive(bool active) => m_go.Active = active;

    public void setStartButtonActive(bool active) => m_startButton.Active = active;

    public void setLevelInfo(LevelUIData level)
    {
        // Has to be set before the ranking is requested, because the answer is compared with it.
        m_id = level.id;
        m_levelTips.setData(level);
        m_selectedLevelName.Text = level.isOpen ? level.info.name : level.info.openTime;
        // Empties the rows, so that the previous checkpoint's times don't stand under the new name
        // until the answer comes.
        m_ranking.update([]);
        LevelRankBank.getLevelRank((int)level.id);
    }

    /// <summary>Ignores a late answer for a checkpoint that was selected earlier.</summary>
    public void setLevelRankInfo(int checkPoint, List<LevelRankData> ranking)
    {
        if (checkPoint == m_id)
            m_ranking.update(ranking);
    }
}
