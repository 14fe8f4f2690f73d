/*
 * Shows one checkpoint at a time: setData stores it, fills the texts and first rewards, and opens
 * the first tab. A click on a tab comes back to selectTab, which reads the stored checkpoint
 * again, so setData must have run before.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.wujin;

/// <summary>A checkpoint's description and rewards, with a tab for the weekly rewards of each sub-level.</summary>
public sealed class LevelTips
{
    private readonly Label m_title;
    private readonly Label m_detail;
    private readonly RewardGroup m_firstRewards;
    private readonly RewardGroup m_weekRewards;
    private readonly Grid m_tabGrid;
    private readonly Node[] m_tabs;
    private LevelUIData m_data;

    public LevelTips(Node info)
    {
        m_title = info.Need<Label>("name");
        m_detail = info.Need<Label>("explain");
        m_firstRewards = new RewardGroup(info.Need("RewardGroup/FirstRewardGroupBg"));
        m_weekRewards = new RewardGroup(info.Need("RewardGroup/WeekRewardGroupBg"));
        m_tabGrid = info.Need<Grid>("TapGroup");
        // The limit keeps the tab index within what getSubReward asserts.
        m_tabs = [.. m_tabGrid.Node.Children.Take(LevelUIData.MAX_SUB_LEVELS)];
        foreach (var (index, tab) in m_tabs.Index())
            tab.OnClick("", () => selectTab(index));
    }

    public void setData(LevelUIData data)
    {
        m_data = data;
        m_title.Text = data.info.name;
        m_detail.Text = data.info.desc;
        m_firstRewards.setRewards(data.info.firstRewardList);
        foreach (var (index, tab) in m_tabs.Index())
            tab.Active = index < data.getSubRewardCount();
        // The grid is laid out again after tabs were shown or hidden.
        m_tabGrid.Reposition();
        selectTab(0);
    }

    private void selectTab(int selected)
    {
        // A sub-level that doesn't exist gives an empty list, so the rewards of the checkpoint
        // shown before are replaced even then.
        m_weekRewards.setRewards(m_data.getSubReward(selected));
        foreach (var (index, tab) in m_tabs.Index())
            tab.Need("fg").Active = index == selected;
    }
}
