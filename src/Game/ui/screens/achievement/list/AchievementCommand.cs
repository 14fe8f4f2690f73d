using brav.vrk.achievement.command;
using brav.vrk.growth;
using brav.vrk.growth.command;
using brav.vrk.quest.command;

namespace game.ui.uidata.achievement;

/// <summary>Queues the requests that claim a list entry's reward.</summary>
public static class AchievementCommand
{
    public static void onTakeAchievementReward(uint achievementID) =>
        Requests.send(new TakeAchievementRewardCommand(achievementID));

    public static void onTakeQuestReward(uint questID) => Requests.send(new TakeQuestRewardCommand(questID));

    /// <param name="entryID">The id of a growth fund's list entry, which holds the fund and the objective.</param>
    public static void onTakeGrowthReward(uint entryID) =>
        Requests.send(new TakeGrowthRewardCommand(GrowthControl.getFundID(entryID), GrowthControl.getIndex(entryID)));

    public static void onTakeNewPlayerDailyReward(uint fundID, byte objectIndex) =>
        Requests.send(new TakeNewPlayerDailyRewardCommand(fundID, objectIndex));
}
