using brav.vrk.battle.logic.command;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.room.e;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.battle;

namespace brav.vrk.battle.logic.room;

public sealed partial class ChallengeRoomControl
{
    private const int INVITATION_TOAST_LENGTH = 400;

    /// <summary>The rooms whose invitations wait for the player's answer.</summary>
    private readonly HashSet<int> m_receiveInvitedRoomIDList = [];

    public enum JOIN_TYPE : byte
    {
        SEARCH,
        INVITED,
    }

    /// <summary>Asks the player whether to join, unless that question is open for the same room already.</summary>
    public void receiveInvite(P_SC_InviteFriendJoinRoom_Ntf invitation)
    {
        var isNew = m_receiveInvitedRoomIDList.Add(invitation.roomID);
        if (!isNew)
            return;
        ToastModule.getInstance().show(StringTable.getText("收到邀请！！！"), ToastLocation.Low, INVITATION_TOAST_LENGTH);
        CommitTip.show(CommitUIData.CommitType.TEAM, describe(invitation), cost: 0, isAccepted => answer(invitation, isAccepted));
    }

    /// <summary>Has to be called when the open questions are dropped, or these rooms couldn't invite the player again.</summary>
    public void forgetInvitations() => m_receiveInvitedRoomIDList.Clear();

    private string describe(P_SC_InviteFriendJoinRoom_Ntf invitation)
    {
        var kind = DifficultyConfigInfoReader.getInstance().getDIfficultyName(invitation.instanceType);
        var raid = getRaidDetailData(invitation.instanceType, (uint)invitation.instanceID, singleMode: false);
        return $"{Markup.Escape(invitation.nickname)} {StringTable.getText("邀请加入")} {kind} {raid?.name}".TrimEnd();
    }

    private void answer(P_SC_InviteFriendJoinRoom_Ntf invitation, bool isAccepted)
    {
        var commands = CommandModule.getInstance();
        if (BattleModule.getInstance().getBattle()?.frame.isValidateMode() != true)
            commands.addCommand(ReportDelayDataUtils.DealRoomInviteReq(invitation.nickname));
        m_receiveInvitedRoomIDList.Remove(invitation.roomID);
        if (!isAccepted || hero == null)
            return;

        EventModule.raise<ReceiveInviteEvent>(e =>
            (e.instanceType, e.roomID, e.password) = (invitation.instanceType, invitation.roomID, invitation.password));
        commands.addCommand(new SearchRoomCommand(invitation.roomID, invitation.password, JOIN_TYPE.INVITED));
    }
}
