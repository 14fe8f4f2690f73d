using Engine;

namespace game.ui.uidata.friend;

/// <summary>The battle screen's panel of friends and invitations.</summary>
[Pending]
public sealed class BattleFriendUI
{
    public Action? onClose;

    public BattleFriendUI(Node go) { }

    public bool isOpen() => false;

    public void open() { }

    public void setTitle() { }

    public void refreshFriend() { }

    public void refreshInvitation() { }

    public void refreshGuildInvitation() { }

    public void onDeleteFriend(uint userID) { }

    public void onInviteGuildResult(ushort errorCode) { }

    public void onHandleGuildInvitationResult(ushort errorCode) { }

    public void onJoinGuild() { }
}
