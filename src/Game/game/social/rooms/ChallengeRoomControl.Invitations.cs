using brav.vrk.battle.logic.command;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.room.e;
using Engine.Widgets;
using game.ui.common;

namespace brav.vrk.battle.logic.room;

public sealed partial class ChallengeRoomControl
{
    private const int INVITATION_TOAST_LENGTH = 400;

    public enum JOIN_TYPE : byte
    {
        SEARCH,
        INVITED,
    }

    /// <summary>Asks the player whether to join. Returns false if the question was open already.</summary>
    public bool receiveInvite(P_SC_InviteFriendJoinRoom_Ntf invitation)
    {
        var isNew = CommitTip.invite(
            invitation.nickname, describe(invitation), isAccepted => answer(invitation, isAccepted), invitation.roomID);
        if (isNew)
            ToastModule.getInstance().show(StringTable.getText("收到邀请！！！"), ToastLocation.Low, INVITATION_TOAST_LENGTH);
        return isNew;
    }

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
        if (!isAccepted || hero == null)
            return;

        EventModule.raise<ReceiveInviteEvent>(e =>
            (e.instanceType, e.roomID, e.password) = (invitation.instanceType, invitation.roomID, invitation.password));
        commands.addCommand(new SearchRoomCommand(invitation.roomID, invitation.password, JOIN_TYPE.INVITED));
    }
}
