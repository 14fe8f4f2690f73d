using brav.conf;
using brav.vrk.account;
using brav.vrk.chat.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.friend;

/// <summary>The battle screen's panel of friends, friend requests and guild invitations. It slides in from the side.</summary>
public sealed class BattleFriendUI
{
    private const int MAX_FRIEND_COUNT = 50;

    /// <summary>Runs when the panel begins to slide out.</summary>
    public Action? onClose;

    private readonly Node m_gameObject;
    private readonly TouchArea m_friendCollider;
    private readonly TweenPosition m_positionTween;
    private readonly Label m_title;
    private readonly Grid m_tabs;
    private readonly Tab m_friendTab;
    private readonly Tab m_invitationTab;
    private readonly Tab m_guildInvitationTab;
    private readonly FriendListComponent m_friendListComponent;
    private readonly InviteListComponent m_inviteListComponent;
    private readonly GuildInviteListComponent m_guildInviteListComponent;
    private readonly NewFriendComponent m_newFriendComponent;
    private readonly FriendItemSubMenuComponent m_friendItemSubMenuComponent;
    private bool m_isOpen;

    public BattleFriendUI(Node go)
    {
        m_gameObject = go;
        m_friendCollider = go.OnClick("CloseCollider", hide).Need<TouchArea>();
        m_newFriendComponent = new(go.Need("NewFriend"));
        m_friendItemSubMenuComponent = new(go.Need("Menu"))
        {
            onOpenPrivateChat = onOpenPrivateChat,
            onDeleteNonExistedFriend = refreshFriend,
            onDeleteFriend = onDeleteFriend,
        };

        var window = go.Need("Window");
        window.OnClick("Close", hide);
        window.OnClick("Add", m_newFriendComponent.show);
        m_positionTween = window.Need<TweenPosition>();
        m_positionTween.Finished += _ => go.Active = m_isOpen;
        m_title = window.Need<Label>("Count");
        m_tabs = window.Need<Grid>("Tabs");
        m_friendTab = new(window.Need("Tabs/Friends"), onTabChosen);
        m_invitationTab = new(window.Need("Tabs/Invitations"), onTabChosen);
        m_guildInvitationTab = new(window.Need("Tabs/GuildInvitations"), onTabChosen);
        m_friendListComponent = new(window.Need("Friends"), m_friendItemSubMenuComponent.attach)
        {
            onScrollViewDragStarted = m_friendItemSubMenuComponent.hide,
        };
        m_inviteListComponent = new(window.Need("Invitations"));
        m_guildInviteListComponent = new(window.Need("GuildInvitations"));
    }

    private static AccountFriendControl? friends => LocalPlayer.account?.friendControl;

    public bool isOpen() => m_isOpen;

    /// <summary>Opens the panel on the friend tab.</summary>
    public void open()
    {
        if (m_isOpen)
            return;
        m_isOpen = m_friendCollider.Enabled = m_gameObject.Active = true;
        var hasGuilds = GMConfig.Instance.showGuilde() && LocalPlayer.account?.guildControl.checkLevelCondition() == true;
        m_guildInvitationTab.toggle.Node.Active = hasGuilds;
        m_tabs.Reposition();
        m_friendItemSubMenuComponent.setGuildInviteActive(hasGuilds);
        setTitle();
        m_friendTab.toggle.SetSilently(true);
        onTabChosen();
        m_positionTween.PlayForward();
    }

    /// <summary>Closes the panel at once, as after a journey.</summary>
    public void reset()
    {
        leave();
        m_gameObject.Active = false;
        m_positionTween.Reset();
    }

    public void refresh()
    {
        refreshFriend();
        refreshInvitation();
        refreshGuildInvitation();
    }

    public void refreshFriend()
    {
        setTitle();
        m_friendListComponent.setData(friends?.friendList ?? []);
        updateNewInfo();
    }

    public void refreshInvitation()
    {
        m_inviteListComponent.setData(friends?.invitationList ?? []);
        updateNewInfo();
    }

    public void refreshGuildInvitation()
    {
        m_guildInviteListComponent.setData(friends?.guildInvitationList ?? []);
        updateNewInfo();
    }

    public void onDeleteFriend(uint userID)
    {
        m_friendListComponent.onDeleteFriend(userID);
        setTitle();
    }

    public void onInviteGuildResult(ushort errorCode) =>
        Toast.middle(GuildInviteRules.describeAnswer(errorCode));

    public void onHandleGuildInvitationResult(ushort errorCode) =>
        m_guildInviteListComponent.onHandleGuildInvitationResult(errorCode);

    private void setTitle() => m_title.Text = $"{friends?.friendList.Count ?? 0}/{MAX_FRIEND_COUNT}";

    private void hide()
    {
        if (!m_isOpen)
            return;
        leave();
        m_positionTween.PlayBackward();
        onClose?.Invoke();
    }

    private void leave()
    {
        m_isOpen = m_friendCollider.Enabled = false;
        m_friendItemSubMenuComponent.hide();
        m_newFriendComponent.hide();
    }

    private void onOpenPrivateChat(uint userID)
    {
        OpenPrivateChatUserEvent.fireEvent(userID);
        hide();
    }

    private void onTabChosen()
    {
        m_friendItemSubMenuComponent.hide();
        m_friendListComponent.setActive(m_friendTab.isOn);
        m_inviteListComponent.setActive(m_invitationTab.isOn);
        m_guildInviteListComponent.setActive(m_guildInvitationTab.isOn);
        if (m_invitationTab.isOn)
            refreshInvitation();
        else if (m_guildInvitationTab.isOn)
            refreshGuildInvitation();
        else if (UIModule.getInstance().debugMode == BaseUIModule.DEBUG_MODE.OFF)
            refreshFriend();
    }

    /// <summary>Clears the open tab's new flag and updates all markers.</summary>
    private void updateNewInfo()
    {
        if (friends is not { } control || !m_isOpen)
            return;
        if (m_friendTab.isOn)
            control.clearNewFriend();
        else if (m_invitationTab.isOn)
            control.clearNewInvite();
        else
            control.clearNewGuildInvite();
        m_friendTab.marker.Active = control.hasNewFriend;
        m_invitationTab.marker.Active = control.hasNewInvite;
        m_guildInvitationTab.marker.Active = control.hasNewGuildInvite;
    }

    private sealed class Tab
    {
        public readonly Toggle toggle;
        public readonly Node marker;

        public Tab(Node go, Action onChosen)
        {
            toggle = go.Need<Toggle>();
            marker = go.Need("New");
            toggle.Changed += _ =>
            {
                if (isOn)
                    onChosen();
            };
        }

        public bool isOn => toggle.Value;
    }
}
