using brav.conf;
using Engine;
using Engine.Widgets;
using game.ui.uidata.battle;
using game.ui.uidata.friend;

namespace game.ui.uidata.raid;

/// <summary>The list that slides into a room's screen, of the friends and guild members who are in the camp.</summary>
public sealed class RaidInviteUI
{
    private const ulong NOBODY = 0;

    private readonly Node m_gameObject;
    private readonly FriendListComponent m_friendListComponent;
    private readonly GuildMemberListComponent m_guildMemberListComponent;
    private readonly Button m_btnInvite;
    private readonly TweenPosition m_positionTween;
    private readonly Toggle m_btnFriend;
    private readonly Toggle m_btnGuild;
    private ulong m_selectAccountID;

    public RaidInviteUI(Node go)
    {
        m_gameObject = go;
        var area = go.Need("bg/InviteArea");
        m_friendListComponent = new(area.Need("Friend_list")) { onSelectItem = handleSelectItem };
        m_guildMemberListComponent = new(area.Need("Guild_list")) { onSelectItem = handleSelectItem };
        m_btnInvite = area.OnClick("InviteBtn", invite).Need<Button>();
        m_positionTween = go.Need<TweenPosition>("bg");
        m_btnFriend = area.Need<Toggle>("Tab/Friend");
        m_btnGuild = area.Need<Toggle>("Tab/Guild");
        m_btnFriend.Changed += onToggle;
        m_btnGuild.Changed += onToggle;
        go.OnClick("bg/Close", hide);
    }

    public bool isShown { get; private set; }

    public void show()
    {
        m_btnGuild.Node.Active = GMConfig.Instance.showGuilde();
        m_gameObject.Active = true;
        m_btnFriend.Value = true;
        onToggle(m_btnFriend);
        m_positionTween.PlayForward();
        setShown(true);
    }

    public void hide()
    {
        m_positionTween.PlayBackward();
        setShown(false);
    }

    public void refreshFriend()
    {
        if (m_btnFriend.Value && LocalPlayer.account is { } account)
            m_friendListComponent.setData(InviteCandidates.friendsOf(account));
    }

    public void refreshMembers()
    {
        if (m_btnGuild.Value && LocalPlayer.account is { } account)
            m_guildMemberListComponent.setData(InviteCandidates.guildMatesOf(account));
    }

    public void onSelfKickedOutGuild()
    {
        if (m_btnGuild.Value)
            m_guildMemberListComponent.onSelfKickedOutGuild();
    }

    private void setShown(bool visible)
    {
        isShown = visible;
        EventModule.raise<RoomFriendListVisibleChangedEvent>(e => e.visible = visible);
    }

    private void onToggle(Toggle tab)
    {
        if (!tab.Value)
            return;
        handleSelectItem(NOBODY);
        m_friendListComponent.setActive(tab == m_btnFriend);
        m_guildMemberListComponent.setActive(tab == m_btnGuild);
        refreshFriend();
        refreshMembers();
    }

    private void handleSelectItem(ulong accountID)
    {
        m_selectAccountID = accountID;
        m_btnInvite.IsEnabled = accountID != NOBODY;
    }

    private void invite()
    {
        if (m_selectAccountID != NOBODY)
            RaidCommand.onRaidInvite(m_selectAccountID);
    }
}
