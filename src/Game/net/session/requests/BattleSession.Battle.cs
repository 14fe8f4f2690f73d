/*
 * Turns calls about battles and raids into messages for the server. A method without values passes
 * a bare message ID to send, and one with values fills a packet and passes that. The methods
 * return void, so a caller learns nothing of the outcome from the call itself. They keep no state
 * and impose no order of calls. The one condition on sending is hasExtensions, which guards the
 * report of an unused revive.
 */
namespace brav.vrk.battle.logic.net;

// Requests: battles and raids.
public partial class BattleSession
{
    public void requestEnter(string battleID, byte demandQuality, long tutorialFlagMask) =>
        send(new P_CB_EnterBattle_Req
        {
            battleID = battleID,
            demandQuality = demandQuality,
            tutorialFlagMask = tutorialFlagMask,
        });

    /// <summary>
    /// The user ID is unsigned here but signed in the packet. The cast keeps the value up to
    /// 2,147,483,647; in an unchecked context a larger one keeps its bits and reads as negative, so
    /// 4,294,967,295 becomes -1.
    /// </summary>
    public void requestMPRaidKickUser(uint targetUserID, string targetName) =>
        send(new P_CB_MPRaidKickUser_Req { kickUserID = (int)targetUserID, nickName = targetName });

    public void requestIdle() => send(CB_BATTLEIDEL_REQ);

    /// <summary>The battle is loaded here; the server brings the player's hero in if asked to.</summary>
    public void requestReady(bool putUnit) => send(new P_CB_BattleReady_Ntf { putUnit = putUnit });

    public void requestLoadBattleFinsh() => send(CB_LOADBATTLEFINISH_NTF);

    public void requestDownload(string battleID) => send(new P_CB_DownloadBattle_Req { battleID = battleID });

    /// <summary>
    /// The password is not a parameter: it is filled in here, so callers cannot supply one through
    /// this request.
    /// </summary>
    public void requestSetLoadingBattle(string battleID, int inviterUserID, string server, string reason) =>
        send(new P_CB_SetLoadingBattle_Req
        {
            battleID = battleID,
            inviterUserID = inviterUserID,
            password = "",
            reason = reason,
            server = server,
        });

    public void doLeaveBattle() => send(CB_LEAVEBATTLE_REQ);

    public void doResetIncrease() => send(CS_RESETINCREASE_REQ);

    public void doReviveReq() => send(CB_BATTLEREVIVE_REQ);

    /// <summary>
    /// Without hasExtensions this returns silently, so a caller cannot tell from the call whether
    /// the report was sent.
    /// </summary>
    public void reportUnusedRevive(uint frame)
    {
        if (hasExtensions)
            send(new P_CB_UnusedRevive_Ntf { frame = frame });
    }

    /// <summary>
    /// The user ID stays unsigned in this packet, unlike in the kick request, so no cast is needed.
    /// </summary>
    public void sendInviteBattle(uint userID, int raidID, int subId) =>
        send(new P_CB_InviteBattle_Req { userID = userID, raidID = raidID, subID = subId });

    public void sendRefuseInviteBattle(uint userID, byte reason) =>
        send(new P_CB_RefuseInviteBattle_Ntf { userID = userID, reason = reason });

    public void sendDebugAddRCash(int count) => send(new P_CB_DebugAddRCash_Req { count = count });

    public void requestMapRaidData() => send(CS_GETMPRAIDDATA_REQ);

    /// <summary>
    /// The packet holds the raid ID as a signed number, hence the cast; the instance type travels
    /// beside it unchanged.
    /// </summary>
    public void quickJoinRaidBattle(byte instanceType, uint raidID) =>
        send(new P_CB_QuickJoinBattle_Req { instanceType = instanceType, raidID = (int)raidID });

    public void requestChangeBattleRoomState(bool state) => send(new P_CB_ChangeBattleRoomState_Req { state = state });

    public void requestGetBattleData() => send(CB_GETBATTLEDATA_REQ);

    public void requestInstanceResult(ushort result, int score) =>
        send(new P_CS_InstanceBattleResult_Req { result = result, score = score });

    public void requestResetInstanceReward() => send(CS_RESETINSTANCEREWARD_REQ);

    public void requestTakeInstanceReward() => send(CS_TAKEINSTANCEREWARD_REQ);

    /// <summary>
    /// ConvertAll builds a new list of signed IDs in the same order, duplicates included, so the
    /// packet does not share the caller's list. An empty list gives an empty one, while null throws
    /// before anything is sent.
    /// </summary>
    public void queryMpRaidData(uint raidID, List<uint> uidList) =>
        send(new P_CS_QueryMpRaidData_Req { raidID = (int)raidID, idList = uidList.ConvertAll(id => (int)id) });

    /// <summary>
    /// The packet refers to the very object passed in; no copy is made here.
    /// </summary>
    public void doSetIncreaseData(IncreaseData increaseData) =>
        send(new P_CS_SetIncrease_Req { increaseData = increaseData });

    public void joinWaitRoom(string battleID) => send(new P_CS_JoinWaitRoom_Req { battleID = battleID });

    public void sendRefreshUnlock() => send(CB_REFRESHUNLOCK_NTF);

    public void sendDebugUnlock() => send(CB_DEBUGUNLOCK_REQ);

    /// <summary>
    /// The step text travels in the field called progress, next to the frame it belongs to.
    /// </summary>
    public void sendRecordTutorialStepCommand(int frame, string step) =>
        send(new P_CB_ReportGuideProgress_Ntf { frame = frame, progress = step });
}
