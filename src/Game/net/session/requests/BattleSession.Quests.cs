/*
 * Turns requests about quests, records, achievements, the season, endless mode and rankings into
 * messages for the server, one per call. Loads mostly send a bare message ID, while claims name
 * what is claimed. Progress reports differ: the caller fills the packet, and reportProgress passes
 * it on. Nothing is remembered here, so a repeated call sends the message again.
 */
namespace brav.vrk.battle.logic.net;

// Requests: quests, periodic counters, achievements, the season, endless mode and rankings.
public partial class BattleSession
{
    public void doTakeQuestReward(uint questID) => send(new P_CS_TakeQuestReward_Req { questID = questID });

    public void doLoadQuest() => send(CS_LOADQUESTINFO_REQ);

    /// <summary>
    /// The three overloads differ only in packet type, and the compiler picks one from the static
    /// type of the argument. A new kind of report therefore needs its own overload.
    /// </summary>
    public void reportProgress(P_CS_UpdateQuest_Req report) => send(report);

    public void reportProgress(P_CS_UpdateAchievement_Req report) => send(report);

    public void reportProgress(P_CS_UpdateGrowthFund_Req report) => send(report);

    public void doLoadGrowth() => send(CS_LOADGROWTHFUNDDATA_REQ);

    public void doGetBuyGrowthFundData() => send(CS_GETBUYGROWTHFUNDDATA_REQ);

    public void doDebugBuyGrowth(uint growthFundID) => send(new P_CS_DebugBuyGrowthFund_Req { growthFundID = growthFundID });

    /// <summary>
    /// The fund ID alone is not enough: objectIndex tells its rewards apart.
    /// </summary>
    public void doTakeGrowthReward(uint growthFundID, byte objectIndex) =>
        send(new P_CS_TakeGrowthFundReward_Req { growthFundID = growthFundID, objectIndex = objectIndex });

    /// <summary>
    /// The raid ID is sent as instanceID and cast, since that field is signed.
    /// </summary>
    public void sendHuntingPassRewardReq(uint raidID) =>
        send(new P_CS_HuntingPassReward_Req { instanceID = (int)raidID });

    /// <summary>
    /// The daily, weekly, one-time and monthly records have separate message IDs, so refreshing
    /// them takes four calls.
    /// </summary>
    public void doGetDailyRecord() => send(CS_LOADDAILYDATA_REQ);

    public void doGetWeeklyRecord() => send(CS_LOADWEEKLYDATA_REQ);

    public void doGetOnelyRecord() => send(CS_LOADONELYDATA_REQ);

    public void doGetMonthlyRecord() => send(CS_LOADMONTHLYDATA_REQ);

    public void doLoadAchievement() => send(CS_LOADACHIEVEMENTINFO_REQ);

    public void doTakeAchievementReward(uint achievementID) =>
        send(new P_CS_TakeAchievementReward_Req { achievementID = achievementID });

    public void loadSeasonInfo() => send(CS_LOADSEASONINFO_REQ);

    public void debugBuySeasonCardReq(byte card) => send(new P_CS_Debug_BuySeasonCard_Req { card = card });

    public void buySeasonExpReq(uint exp) => send(new P_CS_BuySeasonExp_Req { exp = exp });

    /// <summary>
    /// Several season rewards can be claimed in one message; the list is passed on without a copy.
    /// </summary>
    public void takeSeasonAwardReq(List<TakeSeasonRewardData> datas) =>
        send(new P_CS_TakeSeasonAward_Req { datas = datas });

    public void sendGetEndlessData() => send(CS_GETENDLESSDATA_REQ);

    public void sendTakeWeekRewardData() => send(CS_TAKEWEEKREWARD_REQ);

    public void sendTakeFstKillRewardData(int checkPoint) =>
        send(new P_CS_TakeFirstKillReward_Req { checkPoint = checkPoint });

    public void getHistoryRank() => send(CS_GETHISTORYRANK_REQ);

    public void getWeaponRank(byte weapon) => send(new P_CS_GetWeaponRank_Req { weaponType = weapon });

    public void getLevelRank(int checkPoint) => send(new P_CS_GetLevelRank_Req { checkPoint = checkPoint });

    /// <summary>
    /// The character index is needed beside the user ID to pick one of the user's characters. The
    /// ID is cast to fit the signed field.
    /// </summary>
    public void queryUserData(uint userID, byte charIndex) =>
        send(new P_CS_QueryRankUserData_Req { userID = (int)userID, charIndex = charIndex });

    public void sendLoadFloorRankReq() => send(CB_GETFLOORRANK_REQ);

    /// <summary>
    /// Uses a different message ID from the floor ranking above, and neither names a floor.
    /// </summary>
    public void sendLoadGlobalFloorRankReq() => send(CS_GETGLOBALFLOORRANK_REQ);
}
