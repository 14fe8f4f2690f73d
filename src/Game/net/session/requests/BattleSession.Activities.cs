/*
 * Sends the requests for activities, lotteries, purchases and gifts, each as a single message
 * through send. Nothing is checked here, neither whether an activity is open nor whether the
 * player can pay, so callers get the result only from what the server sends back. IDs are ushort
 * in some messages and int or uint in others, which matters when an ID is passed on.
 */
namespace brav.vrk.battle.logic.net;

// Requests: activities, lotteries, purchases and gifts.
public partial class BattleSession
{
    public void doLoadActivity() => send(CS_LOADACTIVITY_REQ);

    public void sendBuyActivityShop(ushort activityID, int shopID, int goodsID, int count) =>
        send(new P_CS_BuyActivityShop_Req
        {
            activityID = activityID,
            shopID = shopID,
            goodID = goodsID,
            count = count,
        });

    public void doGetActivityShopData(ushort activityID) =>
        send(new P_CS_GetActivityShopData_Req { activityID = activityID });

    public void joinAcitivityInstance(ushort activityID) =>
        send(new P_CS_JoinActivityInstance_Req { activityID = activityID });

    /// <summary>
    /// Names no activity, unlike the request to join, so the server has to know which one the
    /// player is in.
    /// </summary>
    public void stopMatchAcitivityInstance() => send(CS_LEAVEACTIVITYINSTANCE_REQ);

    public void sendGetSignData(List<uint> activityIDList) =>
        send(new P_CS_GetSignData_Req { activityIDList = activityIDList });

    /// <summary>
    /// The ID is narrowed to ushort and must not exceed 65535: 65537 would go out as 1 in an
    /// unchecked context. doLeTou sends its int unchanged.
    /// </summary>
    public void lotteryReq(int id, byte type, bool useItem) =>
        send(new P_CS_LotteryActivity_Req { activityID = (ushort)id, type = type, useItem = useItem });

    public void sendSignInReq(uint id, uint day) => send(new P_CS_Sign_Req { activityID = id, day = day });

    public void loadLeTouReq() => send(CS_GETLETOUDATA_REQ);

    public void doLeTou(byte type, int activityID, bool useItem) =>
        send(new P_CS_LeTouActivity_Req { type = type, activityID = activityID, useItem = useItem });

    public void doTakeLeTouReward(byte index, ushort activityID) =>
        send(new P_CS_TakeLeTouReward_Req { index = index, activityID = activityID });

    /// <summary>
    /// Here the reward is named by a count, whereas doTakeLeTouReward names it by an index.
    /// </summary>
    public void doTakeLeTouCountReward(int count, ushort activityID) =>
        send(new P_CS_TakeLeTouCountReward_Req { count = count, activityID = activityID });

    public void takeAcitivityInstanceReward(ushort activityID, int rank) =>
        send(new P_CS_TakeActivityInstanceReward_Req { activityID = activityID, rank = rank });

    /// <summary>
    /// The activity and rank are nested in passActivityData, the same shape that onActivityPassNtf
    /// reads from the server's notice.
    /// </summary>
    public void sendPassActivityInstance(ushort activityID, int rank) =>
        send(new P_CS_PassActivityInstance_Ntf { passActivityData = new() { activityID = activityID, rank = rank } });

    public void sendLoadRechargeRecordReq() => send(CS_LOADRECHARGEDATA_REQ);

    public void sendLoadActivityRechargeRecordReq() => send(CS_LOADACTIVITYRECHARGEDATA_REQ);

    /// <summary>
    /// The argument's type chooses the message: a UTF8String goes out as a gift code, while a plain
    /// string picks the overload below and goes out as P_CS_IosReward_Req. Changing a variable's
    /// type at a call therefore changes the request.
    /// </summary>
    public void sendIosReward(UTF8String code) => send(new P_CS_UseGiftCode_Req { code = code });

    public void getBoPiData() => send(CS_GETBOPIDATA_REQ);

    public void buyBoPiCount() => send(CS_BUYBOPICOUNT_REQ);

    public void takeBoPiCount() => send(CS_TAKEBOPICOUNT_REQ);

    public void sendIosReward(string id) => send(new P_CS_IosReward_Req { id = id });

    public void sendLoadRealMonthCardReq() => send(CS_LOADREALMONTHCARDDATA_REQ);

    public void sendTakeRealMonthCardRewardReq(uint id) => send(new P_CS_TakeRealMonthCardReward_Req { id = id });

    public void sendVoucherBuyCommodityReq(uint payInfoID) => send(new P_CS_VoucherBuy_Req { payInfoID = payInfoID });

    public void sendLoadTotoalAmountReq() => send(CS_LOADRECHARGECOUNT_REQ);
}
