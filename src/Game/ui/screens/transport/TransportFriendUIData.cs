using brav.conf;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.guild.command;
using brav.vrk.guild.e;
using Engine.Widgets;
using game.ui.mpraid.e;
using game.ui.uidata.battle;
using game.ui.uidata.friend;

namespace game.ui.uidata.transport;

/// <summary>Invites an idle friend or guild member into the current battle. Its argument may be the handle of a friend gate.</summary>
public sealed class TransportFriendUIData : UIBaseData
{
    private const ulong NOBODY = 0;

    private FriendListComponent m_friendListComponent;
    private GuildMemberListComponent m_guildMemberListComponent;
    private Toggle m_friendToggle;
    private Toggle m_guildToggle;
    private Button m_inviteButton;
    private ulong m_selectAccountID;

    protected override void Initialize()
    {
        var area = Node.Need("Info/Invite/bg/InviteArea");
        m_friendListComponent = new FriendListComponent(area.Need("Friend_list")) { onSelectItem = handleSelectItem };
        m_guildMemberListComponent = new GuildMemberListComponent(area.Need("Guild_list")) { onSelectItem = handleSelectItem };
        m_inviteButton = area.OnClick("InviteBtn", onClickInvite).Need<Button>();
        m_friendToggle = area.Need<Toggle>("Tab/Friend");
        m_guildToggle = area.Need<Toggle>("Tab/Guild");
        m_friendToggle.Changed += _ => onTabChanged();
        Node.OnClick("outside", closeSelf);
        Node.OnClick("Info/Invite/bg/Close", closeSelf);

        takeEvent<UpdateFriendCommand.FinishEvent>(_ => updateFriend());
        takeEvent<UpdateMembersEvent>(_ => updateMembers());
        takeEvent<SelfKickedOutGuildEvent>(_ => m_guildMemberListComponent.onSelfKickedOutGuild());
        takeEvent<InviteFriendCommand.FinishEvent>(onFinishInviteFriendCommand);
        takeEvent<FinishMpRaidInviteEvent>(_ => m_inviteButton.IsEnabled = true);
    }

    protected override void ShowImp()
    {
        m_guildToggle.Node.Active = GMConfig.Instance.showGuilde();
        m_friendToggle.SetSilently(true);
        onTabChanged();
        CommandModule.getInstance().addCommand(new UpdateFriendCommand());
        CommandModule.getInstance().addCommand(new LoadMyGuildInfoCommand(openTab: false));
    }

    private static void toast(string? text) => ToastModule.getInstance().show(text, ToastLocation.Mid, ToastLength.Short);

    private static bool isInOwnBattle(int userID)
    {
        if (LocalPlayer.battle is not { } battle)
            return false;
        foreach (BattleUnit unit in battle.unitPool)
            if (unit.isHero() && unit.getPlayerID() == userID)
                return true;
        return battle.playerControl.getPlayerDataByPlayerId(userID) != null;
    }

    private void onTabChanged()
    {
        handleSelectItem(NOBODY);
        m_friendListComponent.setActive(m_friendToggle.Value);
        m_guildMemberListComponent.setActive(!m_friendToggle.Value);
        updateFriend();
        updateMembers();
    }

    private void updateFriend()
    {
        if (!m_friendToggle.Value || LocalPlayer.account is not { } account)
            return;
        m_friendListComponent.setData(InviteCandidates.friendsOf(account));
        handleSelectItem(m_selectAccountID);
    }

    private void updateMembers()
    {
        if (m_friendToggle.Value || LocalPlayer.account is not { } account)
            return;
        m_guildMemberListComponent.setData(InviteCandidates.guildMatesOf(account).Where(static member => !isInOwnBattle(member.userID)));
        handleSelectItem(m_selectAccountID);
    }

    private void handleSelectItem(ulong accountID)
    {
        m_selectAccountID = accountID;
        m_inviteButton.IsEnabled = accountID != NOBODY;
    }

    private void onClickInvite()
    {
        if (m_selectAccountID == NOBODY)
        {
            toast(TransportStringTable.PleaseSelectFriendInviting);
            return;
        }
        m_inviteButton.IsEnabled = false;
        var raidID = (int)GameDataCenter.getInstance().raidID;
        CommandModule.getInstance().addCommand(
            new InviteFriendCommand((uint)m_selectAccountID, raidID, LocalPlayer.battle!.mplayerRaidControl.selectedLevel));
    }

    private void onFinishInviteFriendCommand(InviteFriendCommand.FinishEvent e)
    {
        if (e.success && args is Handle gate)
            Cmd_Frame.sendFinishFriendTeleport(gate);
        toast(e.success ? TransportStringTable.InvitationSend : TransportStringTable.InvitationSendFail);
        closeSelf();
    }
}
