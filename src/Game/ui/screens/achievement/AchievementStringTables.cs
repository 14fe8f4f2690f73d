/*
 * Holds the messages for purchases and claims that the achievement screen turns down, on top of
 * the texts it inherits.
 */
using game.ui.uidata.achievement;

namespace Assets.Scripts.game.ui.uidata.achievement;

/// <summary>Adds the refusals to the texts of the achievement screen.</summary>
public sealed class AchievementStringTables : AchievementUIStringTable
{
    public static readonly LangText OnlyHomeBuy = StringTable.getText("只能在营地中购买");
    public static readonly LangText GetRewardsError = StringTable.getText("领取成就奖励发生错误!");
    public static readonly LangText GetRewardsOnlyHome = StringTable.getText("奖励回到营地才能领取");
    /// <summary>
    /// The same object as GetRewardsOnlyHome, so a change to that text changes both.
    /// </summary>
    public static readonly LangText Battlepass_GetRewardsOnlyHome = GetRewardsOnlyHome;
    public static readonly LangText Battlepass_NotRewards = StringTable.getText("没有可领取奖励等级");
}
