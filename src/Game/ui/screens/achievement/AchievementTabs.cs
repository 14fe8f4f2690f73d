/*
 * Binds the tab buttons of the achievement screen and keeps their captions and reward marks up to
 * date. The constructor registers a button and a reward check per tab; a click passes the tab to
 * the screen's callback. The marks and the daily count read the shared lists, so the lists must be
 * rebuilt before update is called.
 */
using brav.vrk.account;
using brav.vrk.account.season;
using Engine;
using Engine.Widgets;
using Tab = game.ui.uidata.achievement.AchievementUIData.Tab;

namespace game.ui.uidata.achievement;

/// <summary>The achievement screen's tabs, with their captions and their marks for waiting rewards.</summary>
public sealed class AchievementTabs
{
    private readonly Node m_node;
    private readonly Action<Tab> m_onClick;
    private readonly AchievementLists m_lists;
    /// <summary>
    /// Has no entry for Growth or Count, so looking these up throws.
    /// </summary>
    private readonly Dictionary<Tab, (Node button, Func<bool> isRewardWaiting)> m_tabs = [];

    public AchievementTabs(Node node, Action<Tab> onClick, AchievementLists lists)
    {
        (m_node, m_onClick, m_lists) = (node, onClick, lists);
        add(Tab.Season, "TabB_Battlepass", static () => AchievementUIData.season.hasWaitClaimLevelReward());
        addList(Tab.Daily, "TabB_Day");
        addList(Tab.Weekly, "TabB_Week");
        addList(Tab.Grow, "TabB_Growing");
        addList(Tab.Adventure, "TabB_Adventure");
        addList(Tab.Challenge, "TabB_Challenge");
        addList(Tab.Guild, "TabB_Guild");
    }

    /// <summary>
    /// Only sets the toggle; the caller shows the tab's content itself.
    /// </summary>
    public void select(Tab tab) => m_tabs[tab].button.Get<Toggle>()!.Value = true;

    public void showSeason(AccountSeasonControl season)
    {
        setCaption(Tab.Season, AchievementUIStringTable.TabSeasonFormat.format(season.seasonIndex));
        setCaption(Tab.Weekly, AchievementUIStringTable.TabWeeklyFormat.format(season.weekIndex));
    }

    public void update(Account account)
    {
        // Without a guild the button disappears, but its mark is still updated below.
        m_tabs[Tab.Guild].button.Active = account.guildControl.checkHaveMyGuild();
        foreach ((Node button, Func<bool> isRewardWaiting) in m_tabs.Values)
            button.Need<Sprite>("NewInfo").Enabled = isRewardWaiting();
        // With 3 of 8 quests finished the caption ends in (3/8).
        var finished = m_lists.getFinishedCount(Tab.Daily);
        setCaption(Tab.Daily, AchievementUIStringTable.TabDailyFormat.format(finished, m_lists.getCount(Tab.Daily)));
    }

    private void add(Tab tab, string name, Func<bool> isRewardWaiting) =>
        m_tabs[tab] = (m_node.OnClick(name, () => m_onClick(tab)), isRewardWaiting);

    /// <summary>
    /// The check runs at each update and not here, so it sees the lists as they are then.
    /// </summary>
    private void addList(Tab tab, string name) => add(tab, name, () => m_lists.hasWaitClaimedItem(tab));

    private void setCaption(Tab tab, string text) => m_tabs[tab].button.Need<Label>("Label").Text = text;
}
