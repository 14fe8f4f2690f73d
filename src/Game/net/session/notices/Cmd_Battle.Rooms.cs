/*
 * Handles rooms and the invitations to rooms and raids. Invitations are only looked at while the
 * player is in camp, and elsewhere they are dropped without an answer. A raid invitation is either
 * refused at once because the raid is locked, or put to the player, whose answer arrives later in
 * onRaidInvitationAnswered. Refusals go back through refuse with a reason byte, which the inviting
 * client turns into text in onRecvRefuseInvitaion.
 */
using brav.vrk.battle.logic.command;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.room.e;
using brav.vrk.battle.logic.team.e;
using brav.vrk.mpraid.etc;
using game.ui.common;

namespace brav.vrk.battle.logic;

// Rooms, and invitations to rooms and raids.
public static partial class Cmd_Battle
{
    // Why an invitation to a raid is refused:
    private const byte DECLINED = 0;
    /// <summary>
    /// These numbers are sent to the inviting player's client, so changing one would make clients
    /// of different builds misread each other.
    /// </summary>
    private const byte RAID_LOCKED = 1;

    /// <summary>
    /// Comparing with true makes a missing battle count as not being in camp.
    /// </summary>
    private static bool isInCamp => currentBattle?.floor.isLobby() == true;

    public static void onUpdateRoomDataNtf(P_SC_UpdateRoomData_Ntf notice) =>
        character?.roomCtrl.updateRoomData((int)notice.operationIndex, notice.room);

    public static void onRoomStartBattleNtf(P_SC_StartBattle_Ntf _) => character?.challengeRoomControl.receiveStartBattle();

    public static void onRoomEnterBattleNtf(P_SC_RoomEnterBattle_Ntf notice) =>
        character?.challengeRoomControl.enterBattle(notice.battleID, notice.server);

    /// <summary>The room's owner has removed the player.</summary>
    public static void onKickUserNtf(P_SC_KickUser_Ntf _) => EventModule.raise<BeKickedEvent>();

    public static void onInviteFriendJoinRoomNtf(P_SC_InviteFriendJoinRoom_Ntf invitation)
    {
        // receiveInvite is only called in camp, and only an invitation it accepts is reported.
        if (isInCamp && character?.challengeRoomControl.receiveInvite(invitation) == true)
            reportDelay(ReportDelayDataUtils.ReceiveRoomInvite(invitation.nickname));
    }

    public static void onChangeBattleRoomStateNotify(P_BC_ChangeBattleRoomState_Ntf notice)
    {
        if (account == null)
            return;
        account.teamRoomControl.updateCharacterStateData(notice.roomState);
        EventModule.raise<BattleRoomChangeStateEvent>(e => e.characterStates.AddRange(notice.roomState));
    }

    public static void onRoomOwnerChangedNotify(P_BC_RoomOwnerChange_Ntf notice)
    {
        if (account == null)
            return;
        account.teamRoomControl.setOwnerID(notice.newOwner);
        EventModule.raise<BattleRoomOwnerChangeEvent>();
    }

    public static void onInvitedBattle(P_BC_InvitedBattle_Ntf invitation)
    {
        // A raid ID that isn't in the table is dropped here without a refusal, unlike a locked
        // raid below.
        if (!isInCamp || account == null || MPRaidInfoReader.getInstance().getItem((uint)invitation.raidID) is not { } raid)
            return;
        // The level before the invited one must have been passed. For a subID of 3 that means at
        // least 2, so a player who has passed 1 is refused; for a subID of 1, a highest level of 0
        // is enough.
        if (!account.accountConditionCheckControl.checkConditionGroup(raid.openCondGrpID)
            || account.mpraidControl.getMaxPassedLevel(raid.id) < invitation.subID - 1)
        {
            refuse(invitation, RAID_LOCKED);
            return;
        }

        string question = xstring.get().format(StringTable.getText("您的好友 {0} 邀请你前往战场")!, escape(invitation.nickname));
        // The answer comes through the callback, which keeps the invitation for it. Receipt is
        // reported only if the question was actually taken on.
        if (CommitTip.invite(invitation.nickname, question, accepted => onRaidInvitationAnswered(invitation, accepted)))
            reportDelay(ReportDelayDataUtils.ReceiveRaidInvite(invitation.userID));
    }

    public static void onRecvRefuseInvitaion(P_BC_RefusedInviteBattle_Ntf refusal)
    {
        // A reason that isn't known here gives null, and then no message is shown.
        var text = refusal.reason switch
        {
            DECLINED => StringTable.getText("您的邀请被 {0} 拒绝了"),
            RAID_LOCKED => StringTable.getText("您邀请的 {0}未解锁该团本"),
            _ => null,
        };
        if (text != null)
            ToastModule.getInstance().show(xstring.get().format(text!, escape(refusal.nickname)), ToastLocation.Low, ToastLength.Short);
    }

    private static void onRaidInvitationAnswered(P_BC_InvitedBattle_Ntf invitation, bool accepted)
    {
        // Reported for both answers, before either is acted on.
        reportDelay(ReportDelayDataUtils.DealRaidInviteReq(invitation.userID));
        if (accepted)
            Cmd_Frame.unitLeaveBattle.inviteBattle(leaveTeam: false, invitation.userID, invitation.server, invitation.battleID);
        else
            refuse(invitation, DECLINED);
    }

    private static void refuse(P_BC_InvitedBattle_Ntf invitation, byte reason) =>
        BattleSessionModule.getInstance().getSession().sendRefuseInviteBattle(invitation.userID, reason);

    /// <summary>
    /// A battle in validate mode sends no reports. Comparing with true lets reports through when
    /// there is no battle at all.
    /// </summary>
    private static void reportDelay(Command report)
    {
        if (currentBattle?.frame.isValidateMode() != true)
            queue(report);
    }

    /// <summary>
    /// Nicknames are chosen by players, so markup characters in them must not take effect in the
    /// texts they are put into.
    /// </summary>
    private static string escape(string nickname) => Engine.Widgets.Markup.Escape(nickname);
}
