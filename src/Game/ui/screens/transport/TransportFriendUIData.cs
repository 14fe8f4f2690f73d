using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.guild.command;
using brav.vrk.guild.e;
using Engine.Widgets;
using game.ui.mpraid.e;
using game.ui.uidata.friend;

namespace game.ui.uidata.transport;

/// <summary>Invites an idle friend or guild member into the current battle. Its argument may be the handle of a friend gate.</summary>
public sealed class TransportFriendUIData : UIBaseData
{
    private InvitePicker m_picker;

    protected override void Initialize()
    {
        m_picker = new InvitePicker(Node.Need("Info/Invite/bg/InviteArea"), onClickInvite) { isMemberExcluded = isInOwnBattle };
        Node.OnClick("outside", closeSelf);
        Node.OnClick("Info/Invite/bg/Close", closeSelf);

        takeEvent<UpdateFriendCommand.FinishEvent>(_ => m_picker.refreshFriend());
        takeEvent<UpdateMembersEvent>(_ => m_picker.refreshMembers());
        registerEvent<FinishLoadGuildEvent>(_ => m_picker.refreshMembers());
        takeEvent<SelfKickedOutGuildEvent>(_ => m_picker.onSelfKickedOutGuild());
        takeEvent<InviteFriendCommand.FinishEvent>(onFinishInviteFriendCommand);
        takeEvent<FinishMpRaidInviteEvent>(_ => m_picker.setInviteEnabled(true));
    }

    protected override void ShowImp()
    {
        m_picker.show();
        Requests.send(new UpdateFriendCommand());
        Requests.send(new LoadMyGuildInfoCommand(openTab: false));
    }

    private static bool isInOwnBattle(int userID)
    {
        if (LocalPlayer.battle is not { } battle)
            return false;
        foreach (BattleUnit unit in battle.unitPool)
            if (unit.isHero() && !unit.isLeaving() && unit.getPlayerID() == userID)
                return true;
        return battle.playerControl.getPlayerDataByPlayerId(userID) != null;
    }

    private void onClickInvite(ulong accountID)
    {
        if (accountID == InvitePicker.NOBODY)
        {
            Toast.middle(TransportStringTable.PleaseSelectFriendInviting);
            return;
        }
        m_picker.setInviteEnabled(false);
        var raidID = (int)GameDataCenter.getInstance().raidID;
        Requests.send(
            new InviteFriendCommand((uint)accountID, raidID, LocalPlayer.battle!.mplayerRaidControl.selectedLevel));
    }

    private void onFinishInviteFriendCommand(InviteFriendCommand.FinishEvent e)
    {
        if (e.success && args is Handle gate)
            Cmd_Frame.sendFinishFriendTeleport(gate);
        TransportStringTable.showInvitationResult(e.success);
        closeSelf();
    }
}
