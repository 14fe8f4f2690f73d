using brav.vrk.account;
using brav.vrk.account.season;
using Engine;
using Engine.Widgets;
using Tab = game.ui.uidata.achievement.AchievementUIData.Tab;

namespace game.ui.uidata.achievement;

/// <summary>The achievement screen's tabs, with their captions and their marks for waiting rewards.</summary>
public sealed class AchievementTabs
{
    /// <summary>In the order of <see cref="Tab"/>.</summary>
    private static readonly string[] s_names =
        ["TabB_Battlepass", "TabB_Day", "TabB_Week", "TabB_Growing", "TabB_Adventure", "TabB_Challenge", "TabB_Guild"];

    private readonly Node[] m_tabs;

    public AchievementTabs(Node node, Action<Tab> onClick)
    {
        m_tabs = [.. s_names.Select((name, index) => node.OnClick(name, () => onClick((Tab)index)))];
    }

    public void select(Tab tab) => m_tabs[(int)tab].Get<Toggle>()!.Value = true;

    public void showSeason(AccountSeasonControl season)
    {
        setCaption(Tab.Season, AchievementUIStringTable.TabSeasonFormat.format(season.seasonIndex));
        setCaption(Tab.Weekly, AchievementUIStringTable.TabWeeklyFormat.format(season.weekIndex));
    }

    public void update(Account account, AchievementLists lists)
    {
        m_tabs[(int)Tab.Guild].Active = account.guildControl.checkHaveMyGuild();
        setMark(Tab.Season, account.seasonControl.hasWaitClaimLevelReward());
        for (var tab = Tab.Daily; tab <= Tab.Guild; tab++)
            setMark(tab, lists.hasWaitClaimedItem(tab));
        var finished = lists.getFinishedCount(Tab.Daily);
        setCaption(Tab.Daily, AchievementUIStringTable.TabDailyFormat.format(finished, lists.getCount(Tab.Daily)));
    }

    private void setCaption(Tab tab, string text) => m_tabs[(int)tab].Need<Label>("Label").Text = text;

    private void setMark(Tab tab, bool isWaiting) => m_tabs[(int)tab].Need<Sprite>("NewInfo").Enabled = isWaiting;
}
