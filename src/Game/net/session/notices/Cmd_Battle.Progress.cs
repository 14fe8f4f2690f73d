namespace brav.vrk.battle.logic;

// Notices of quests, records, currencies, payments and activities, and of being sent away.
public static partial class Cmd_Battle
{
    [Pending]
    public static bool onDebugUnlockAck(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateDailyRecordNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateWeeklyRecordNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateMonthlyRecordNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateOnelyRecordNtf(Session session, Message message) => true;

    [Pending]
    public static bool onMoneyChange(Session session, Message message) => true;

    [Pending]
    public static bool onDebugAddRCashAck(Session session, Message message) => true;

    [Pending]
    public static bool onAcceptQuest(Session session, Message message) => true;

    [Pending]
    public static bool onFinishQuest(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateQuest(Session session, Message message) => true;

    [Pending]
    public static bool onAcceptAchievement(Session session, Message message) => true;

    [Pending]
    public static bool onFinishAchievement(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateAchievement(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateGrowth(Session session, Message message) => true;

    [Pending]
    public static bool onAcceptGrowth(Session session, Message message) => true;

    [Pending]
    public static bool onDirectPayAvailableNtf(Session session, Message message) => true;

    [Pending]
    public static bool onLoadDirectPayDataNtf(Session session, Message message) => true;

    [Pending]
    public static bool onDirectPayFinishNtf(Session session, Message message) => true;

    [Pending]
    public static bool onLoadHistoyPayNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateFashionNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateActivityNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUpdatePaySignNtf(Session session, Message message) => true;

    [Pending]
    public static bool onActivityInstanceTimeOutNtf(Session session, Message message) => true;

    [Pending]
    public static bool onKickUserNtf(Session session, Message message) => true;

    [Pending]
    public static bool onWallowKickUserNtf(Session session, Message message) => true;

    [Pending]
    public static bool onHuntingRewardInfoNtf(Session session, Message message) => true;

    [Pending]
    public static bool onRechargeResultNtf(Session session, Message message) => true;

    [Pending]
    public static bool onActivityRechargeResultNtf(Session session, Message message) => true;

    [Pending]
    public static bool onSeasonCardChangeNtf(Session session, Message message) => true;

    [Pending]
    public static bool onRealMonthCardRechargedNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUseGiftCodeAck(Session session, Message message) => true;

    [Pending]
    public static bool onPassEndNtf(Session session, Message message) => true;

    [Pending]
    public static bool onHuntingPassNtf(Session session, Message message) => true;

    [Pending]
    public static bool onActivityPassNtf(Session session, Message message) => true;
}
