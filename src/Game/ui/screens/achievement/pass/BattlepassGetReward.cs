/*
 * Pages a list of rewards through the fixed set of cells found under the grid. playVfx opens the
 * panel, restarts its tweens, keeps the list together with the time until which closing is
 * refused, and shows page 0. From then on the arrows call showPage, which refills the same cells
 * from the stored list. A tap on the background ends the display through the close callback, once
 * that time has passed.
 */
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.achievement;

/// <summary>Shows the rewards just taken from the season pass, page by page.</summary>
public sealed class BattlepassGetReward
{
    private readonly Node m_gameObject;
    private readonly Action m_onClose;
    private readonly Grid m_grid;
    private readonly List<CommonRewardItem> m_rewardItems;
    private readonly PageArrows m_arrows;
    private readonly List<Tween> m_uiTweeners = [];

    private List<RewardNameInfo> m_gotRewards = [];
    private double m_displayStopTime;

    public BattlepassGetReward(Node node, Action onClose, Action<RewardNameInfo> showTip)
    {
        m_gameObject = node;
        m_onClose = onClose;
        m_grid = node.Need<Grid>("Grid");
        m_rewardItems =
            [.. m_grid.Node.Children.Select(cell => new CommonRewardItem(cell) { onClickRewardNameInfoHandle = showTip })];
        m_arrows = new(node, "page/pageLeft", "page/pageRight", showPage);
        node.GetAllBelow(m_uiTweeners);
        node.OnClick("bg", onClickBackground);
    }

    /// <param name="displayTime">How many seconds pass before the panel can be closed.</param>
    public void playVfx(List<RewardNameInfo> rewards, float displayTime)
    {
        m_gameObject.Active = true;
        m_uiTweeners.ForEach(tween => tween.Reset());
        m_uiTweeners.ForEach(tween => tween.PlayForward());
        m_gotRewards = rewards;
        m_displayStopTime = World.Now + displayTime;
        showPage(0);
    }

    public void hide() => m_gameObject.Active = false;

    private void showPage(int page)
    {
        // The page count is rounded up: 9 rewards in 8 cells make 2 pages. The first index is then
        // taken from the page that the arrows hold, so cells and arrows agree.
        m_arrows.show(page, m_gotRewards.Count.dividedRoundingUp(m_rewardItems.Count));
        int first = m_arrows.page * m_rewardItems.Count;
        foreach (var (index, cell) in m_rewardItems.Index())
        {
            // Past the end of the list this gives null, which hides the cells that the last page
            // leaves over.
            RewardNameInfo? reward = m_gotRewards.ElementAtOrDefault(first + index);
            cell.setActive(reward != null);
            if (reward != null)
                cell.setRewardInfo(reward);
        }
        m_grid.Reposition();
    }

    private void onClickBackground()
    {
        if (World.Now < m_displayStopTime)
            return;
        m_onClose();
        hide();
    }
}
