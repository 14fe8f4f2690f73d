/*
 * Passes the server's progress notices to the controls of the current character or account. Quests
 * and achievements belong to the character, while growth funds, records, fashion and activities
 * belong to the account. The three handlers that update an objective first look it up and ask
 * isServerTracked, so that the server doesn't overwrite progress the client counts itself.
 * Accepting and finishing skip that check. Where the notice doesn't hold enough, as with endless
 * mode, the data is loaded again.
 */
using brav.vrk.account.e;
using brav.vrk.activity.e;
using brav.vrk.battle.logic.fashion.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;
using brav.vrk.growth;
using game.ui.uidata.activity.e;

namespace brav.vrk.battle.logic;

// Quests, achievements, counters and activities. Updates of objectives that the client tracks itself are ignored.
public static partial class Cmd_Battle
{
    public static void onAcceptQuest(P_SC_AcceptQuest_Ntf notice) => character?.quest.accept(notice.quest);

    public static void onFinishQuest(P_SC_FinishQuest_Ntf notice) => character?.quest.finishQuest(notice.questID);

    public static void onUpdateQuest(P_SC_UpdateQuest_Ntf notice)
    {
        // If the quest or its objective isn't found, the chain yields null, which isServerTracked
        // answers with false, so the update is dropped without an error.
        if (character?.quest is { } quests && isServerTracked(quests.findQuest(notice.questID)?.findQuestObject(notice.objectIndex)))
            quests.updateQuestObject(notice.questID, notice.objectIndex, notice.time, notice.finished, notice.data);
    }

    public static void onAcceptAchievement(P_SC_AcceptAchievement_Ntf notice) =>
        character?.achievement.appectAchievement(notice.achievement);

    public static void onFinishAchievement(P_SC_FinishAchievement_Ntf notice) =>
        character?.achievement.finishAchievement(notice.achievementID);

    public static void onUpdateAchievement(P_SC_UpdateAchievement_Ntf notice)
    {
        // Works as in onUpdateQuest, with the same silent drop for an unknown achievement or
        // objective, but no time is passed on.
        if (character?.achievement is { } achievements
            && isServerTracked(achievements.findAchievement(notice.achievementID)?.findQuestObject(notice.objectIndex)))
            achievements.updateQuestObject(notice.achievementID, notice.objectIndex, notice.finished, notice.data);
    }

    public static void onAcceptGrowth(P_SC_AcceptGrowthFund_Ntf notice) => account?.growth.addGrowth(notice.growthFund);

    public static void onUpdateGrowth(P_SC_UpdateGrowthFund_Ntf notice)
    {
        // Growth objectives are looked up by a single ID made from the fund and the index, whereas
        // the update further down takes the two separately. Both must come from the same notice,
        // or the check would be made on another objective.
        var objectiveID = GrowthControl.makeGrowthID(notice.growthFundID, notice.objectIndex);
        // The time handed over is the client's own at arrival.
        if (account?.growth is { } growth && isServerTracked(growth.findGrowthQuestObj(objectiveID)))
            growth.updateGrowthObject(notice.growthFundID, notice.objectIndex, time.now(), notice.finished, notice.data);
    }

    public static void onUpdateDailyRecordNtf(P_SC_UpdateDailyRecord_Ntf notice)
    {
        account?.dailyRecordControl.setupDailyRecord(notice.dailyRecord);
        // The event follows the setup, so that whoever checks the record sees the new one. The
        // weekly, monthly and onely handlers below share the setup method's name but raise no
        // event.
        EventModule.raise<CheckDailyRecordEvent>();
    }

    public static void onUpdateWeeklyRecordNtf(P_SC_UpdateWeeklyRecord_Ntf notice) =>
        account?.weeklyRecordControl.setupDailyRecord(notice.weeklyRecord);

    public static void onUpdateMonthlyRecordNtf(P_SC_UpdateMonthlyRecord_Ntf notice) =>
        account?.monthlyRecordControl.setupDailyRecord(notice.monthlyRecord);

    public static void onUpdateOnelyRecordNtf(P_SC_UpdateOnelyRecord_Ntf notice) =>
        account?.onelyRecordControl.setupDailyRecord(notice.onelyRecord);

    public static void onUpdateFashionNtf(P_SC_UpdateFashionData_Ntf notice)
    {
        if (account == null)
            return;
        account.fashionControl.updateFashion(notice.data);
        // Raised after the update, so a listener can look up the fashion by this ID.
        EventModule.raise<GetFashionEvent>(e => e.fashionID = notice.data.id);
    }

    /// <summary>Comes at midnight, when new runs start. Selecting a character loads all of this anyway.</summary>
    public static void onUpdateActivityNtf(P_SC_ActivityInfo_Ntf notice)
    {
        // The character is tested although the activities belong to the account: before one is
        // selected there is nothing to refresh, as selecting it loads them.
        if (character == null)
            return;
        account?.activityControl.updateActivity(notice.activityList);
        EventModule.raise<CheckDailyRecordEvent>();

        reload(new GetEndlessDataCommand()); // A new week may have begun.
    }

    public static void onUpdatePaySignNtf(P_SC_UpdateSignData_Ntf notice)
    {
        // Nothing is stored here; the list reaches its users only through the event.
        if (account != null)
            EventModule.raise<GetPaySignUpdateEvent>(e => e.signUpdateDataList = notice.dataList);
    }

    public static void onActivityInstanceTimeOutNtf(P_SC_ActivityInstanceTimeOut_Ntf _) => StopMatchActivityInstanceEvent.raise(shouldCloseUI: false);

    public static void onActivityPassNtf(P_SC_PassActivityInstance_Ntf notice) =>
        account?.activityInstance.passActivityInstance(notice.passActivityData.activityID, notice.passActivityData.rank);

    /// <summary>
    /// The server has booked a pass in endless mode. It also decides which week the pass belongs to and whether it improves a record, so
    /// the records are loaded again.
    /// </summary>
    public static void onPassEndNtf(P_SC_PassEndless_Ntf _) => reload(new GetEndlessDataCommand());

    public static void onHuntingRewardInfoNtf(P_SC_HuntingRewardInfo_Ntf notice) => account?.huntingControl.setData(notice.instanceID);

    /// <summary>
    /// The server has kicked the player. Without an account, the session doesn't connect again, and no hero fights behind the message.
    /// </summary>
    public static void onWallowKickUserNtf(P_SC_WallowKickUser_Ntf _)
    {
        // Comes before the event, so that the message is shown when the return to the launcher has
        // already been made.
        GameCore.returnToLauncher();
        EventModule.raise<ServerKickUserEvent>();
    }

    public static void onDebugUnlockAck(P_BC_DebugUnlock_Ack ack) =>
        toast(ack.code == 0 ? StringTable.getText("解锁成功") : StringTable.getText("解锁失败"), ToastLocation.Low);

    /// <summary>
    /// An objective that isn't found counts as not tracked by the server. Callers can therefore
    /// pass the result of a ?. chain, and true guarantees that the objective exists.
    /// </summary>
    private static bool isServerTracked(QuestObject? objective) => objective != null && !objective.trustClinet();
}
