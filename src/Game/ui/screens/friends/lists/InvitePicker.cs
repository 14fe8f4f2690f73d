using brav.conf;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.friend;

/// <summary>Two tabs, for the friends and the guild members who are in the camp, and a button that invites the selected one.</summary>
public sealed class InvitePicker
{
    public const ulong NOBODY = 0;

    private readonly FriendListComponent m_friendListComponent;
    private readonly GuildMemberListComponent m_guildMemberListComponent;
    private readonly Toggle m_friendTab;
    private readonly Toggle m_guildTab;
    private readonly Button m_inviteButton;
    private ulong m_selectAccountID;

    /// <param name="onInvite">Gets the selected user id, or <see cref="NOBODY"/>.</param>
    public InvitePicker(Node area, Action<ulong> onInvite)
    {
        m_friendListComponent = new(area.Need("Friend_list")) { onSelectItem = handleSelectItem };
        m_guildMemberListComponent = new(area.Need("Guild_list")) { onSelectItem = handleSelectItem };
        m_inviteButton = area.OnClick("InviteBtn", () => onInvite(m_selectAccountID)).Need<Button>();
        m_friendTab = area.Need<Toggle>("Tab/Friend");
        m_guildTab = area.Need<Toggle>("Tab/Guild");
        m_friendTab.Changed += onTabChanged;
        m_guildTab.Changed += onTabChanged;
    }

    /// <summary>Returns whether a guild member is left out of the list, by user id.</summary>
    public Func<int, bool> isMemberExcluded { get; init; } = static _ => false;

    /// <summary>Starts on the friends' tab, with nobody selected.</summary>
    public void show()
    {
        m_guildTab.Node.Active = GMConfig.Instance.showGuilde();
        m_friendTab.Value = true;
        onTabChanged(m_friendTab);
    }

    public void setInviteEnabled(bool isEnabled) => m_inviteButton.IsEnabled = isEnabled;

    public void refreshFriend()
    {
        if (m_friendTab.Value && LocalPlayer.account is { } account)
            m_friendListComponent.setData(InviteCandidates.friendsOf(account));
    }

    public void refreshMembers()
    {
        if (m_guildTab.Value && LocalPlayer.account is { } account)
            m_guildMemberListComponent.setData(
                InviteCandidates.guildMatesOf(account).Where(member => !isMemberExcluded(member.userID)));
    }

    public void onSelfKickedOutGuild() => m_guildMemberListComponent.onSelfKickedOutGuild();

    private void onTabChanged(Toggle tab)
    {
        if (!tab.Value)
            return;
        handleSelectItem(NOBODY);
        m_friendListComponent.setActive(tab == m_friendTab);
        m_guildMemberListComponent.setActive(tab == m_guildTab);
        refreshFriend();
        refreshMembers();
    }

    private void handleSelectItem(ulong accountID)
    {
        m_selectAccountID = accountID;
        setInviteEnabled(accountID != NOBODY);
    }
}
