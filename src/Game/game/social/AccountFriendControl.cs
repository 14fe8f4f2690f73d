namespace brav.vrk.account;

/// <summary>Friends and their invitations.</summary>
[Pending]
public sealed class AccountFriendControl
{
    public readonly List<FriendDesc> friendList = [];

    public void addFriendInvitation(FriendDesc info) { }

    public void addNewFriend(FriendDesc friend) { }

    public void removeFriend(ulong userID, bool fromNotify) { }

    public void addGuildInvitation(string guildName, int guildLevel, string ownerName, int ownerLevel) { }

    public void clearGuildInvitations() { }

    public bool hasNewFriend;

    public bool hasNewInvite;

    public bool hasNewGuildInvite;
}
