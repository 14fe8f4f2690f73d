/*
 * Applies server notices to the current battle, the account or BattleModule. Every handler returns
 * true, even if there is no battle or unit that the notice could apply to. g_lastBattleInfo links
 * this code to the sign-in: onLastBattleNtf fills it, and SelectWorldCommand clears it before its
 * request and later reads it to choose the next screen. Handlers that replace the battle abandon
 * the old one before they ask BattleModule for another.
 */
using brav.vrk.account;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic;

// Notices about the current battle: snapshots, frame modes, resets and kicks.
public static partial class Cmd_Battle
{
    /// <summary>The battle that the server still holds for the player, as it said during the world selection.</summary>
    public static P_BC_LastBattleInfo_Ntf? g_lastBattleInfo;

    public static bool onSaveDataReq(Session session, Message message)
    {
        var request = message.read<P_BC_BattleSaveData_Req>();
        if (currentBattle?.frame is not { } frame)
            return true;
        // A frame still ahead is noted for later, while one already reached is acknowledged at
        // once if the session has a battle. At current frame 100, a request for 120 is noted and
        // one for 100 is acknowledged.
        if ((int)request.frame > frame.currentFrame)
            frame.addSaveInfo(request.frame, request.userID);
        else if (session is BattleSession link && link.getBattle() != null)
            link.acknowledgeSaveData(request.userID);
        frame.setReadyFrame(frame.currentFrame);
        return true;
    }

    /// <summary>The clients disagree. The player of the first hero keeps the battle; all others load it again.</summary>
    public static bool onCheckFrameNtf(Session session, Message message)
    {
        debuger.error("{0}不同步", message.read<P_BC_CheckFrame_Ntf>().frameNum);
        // leads compares the handles of the heroes that are active in the unit pool, and the
        // lowest wins: with 7 and 12, the player of 7 stays and the other reenters. Clients whose
        // pools agree on the heroes therefore pick the same player without asking each other.
        if (currentBattle is not { } battle || !battle.frame.isRunning() || leads(battle))
            return true;
        BattleTransition.abandonBattle();
        BattleModule.getInstance().reenterBattle(battle, BattleReason.OUT_OF_SYNC);
        return true;
    }

    public static bool onBeckonReq(Session session, Message message)
    {
        // In any other frame mode the request is ignored.
        if (currentBattle is { } battle && battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE)
            queue(new BattleBeckonCommand(battle));
        return true;
    }

    public static bool onUnlockNtf(Session session, Message message)
    {
        if (currentBattle?.playerControl.getLocalPlayerBattleUnit() == null)
            return true;
        // The unlock is sent as a frame action instead of being applied to the unit here.
        var action = ProtoC.Action.take(ActionType.AT_SERVER_UNLOCK_PLAYER);
        // The action may already have this part of its body; only a missing one is created.
        action.body.serverUnlockPlayer ??= new();
        FrameCommandUtils.sendAction(action);
        return true;
    }

    public static bool onUdpConvNtf(Session session, Message message)
    {
        // Without a battle the right side isn't evaluated either, so the message stays unread.
        currentBattle?.udp.serverConv = message.read<P_SC_UdpConvChange_Ntf>().conv;
        return true;
    }

    public static bool onBattleCmdAck(Session session, Message message)
    {
        currentBattle?.sendDebugCommand(message.read<P_SC_BattleCmd_Ntf>().cmd);
        return true;
    }

    /// <summary>The server has corrected the battle, and sends the new one next.</summary>
    public static bool onResetBattle(Session session, Message message)
    {
        toast(StringTable.getText("战斗数据有异常变动，已经矫正"), ToastLocation.Mid);
        BattleTransition.abandonBattle();
        BattleModule.getInstance().createBattle(new RecvCreateBattleCommand());
        return true;
    }

    public static bool onLastBattleNtf(Session session, Message message)
    {
        var last = g_lastBattleInfo = message.read<P_BC_LastBattleInfo_Ntf>();
        var namesBattle = last.battleID != "" || last.battleIDLoading != "";
        // TokenLoginCommand selects this index again after a reconnect, so it has to name the
        // character of the held battle. If no character is chosen yet, the index stays unset, and
        // LoadAutoSaveCommand gets it from g_lastBattleInfo instead.
        if (namesBattle && account is { selectCharacterIndex: not Account.NO_CHARACTER })
            account.selectCharacterIndex = last.characterIndex;
        BattleModule.getInstance().setlastLoadingBattle(last.battleIDLoading, last.addressLoading, last.battleTypeLoading);
        return true;
    }

    public static bool onMpRaidKickUserNtf(Session session, Message message)
    {
        var userID = message.read<P_BC_MPRaidKickUser_Ntf>().kickUserID;
        // The notice names a user who need not be the local player. It is ignored if that user has
        // no hero here or shouldSaveDB is false for the hero.
        if (currentBattle?.playerControl.findPlayerBattleUnit(userID) is not { } hero || !hero.shouldSaveDB())
            return true;
        toast(StringTable.getText("你被房主移出了房间"), ToastLocation.Mid);
        Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        return true;
    }

    public static bool onReportDamageAck(Session session, Message message)
    {
        // Only a refusal changes the minimum, which becomes the currentMaxDps it carries; code 0
        // leaves it alone.
        if (message.read<P_BC_ReportDamage_Ack>() is { code: not 0 } refusal)
            BattleModule.getInstance().setReportDamageMinValue(refusal.currentMaxDps);
        return true;
    }

    public static bool onKillBossNtf(Session session, Message message)
    {
        var bossID = message.read<P_SC_KillBoss_Ntf>().bossID;
        // Without a character neither list is touched, not even the account's.
        if (character == null)
            return true;
        addOnce(character.getCharDetailData().killBossList, bossID);
        addOnce(account?.userData.killBossList, bossID);
        return true;
    }

    private static void addOnce(List<int>? bosses, int bossID)
    {
        // For a missing list the comparison is null == false, which is false, so nothing is added.
        // With 3 and 5 in the list, 5 changes nothing and 7 is appended.
        if (bosses?.Contains(bossID) == false)
            bosses.Add(bossID);
    }

    /// <summary>Whether the local player's hero is the first of all heroes in the unit pool.</summary>
    private static bool leads(Battle battle) =>
        battle.playerControl.playerList
            .Select(player => battle.unitPool.findActiveUnit(player.handle))
            .OfType<BattleUnit>()
            .MinBy(hero => hero.handle.handle) is { } first
        && first == battle.playerControl.getLocalPlayerBattleUnit();
}
