using brav.vrk.friend;
using GuildInviteDesc = brav.vrk.guild.GuildControl.GuildInviteDesc;

namespace brav.vrk.account;

/// <summary>The player's friends, and the friend requests and guild invitations that wait for an answer.</summary>
public sealed class AccountFriendControl
{
    public readonly List<FriendDesc> friendList = [];
    public readonly List<FriendDesc> invitationList = [];
    public readonly List<GuildInviteDesc> guildInvitationList = [];

    public bool hasNewFriend;
    public bool hasNewInvite;
    public bool hasNewGuildInvite;

    public bool hasFriend(ulong userID) => findFriendAt(userID) >= 0;

    /// <summary>Returns -1 for a user who is not a friend.</summary>
    public int findFriendAt(ulong userID) => friendList.FindIndex(friend => friend.userID == userID);

    public FriendDesc? findFriend(ulong userID) => friendList.Find(friend => friend.userID == userID);

    /// <summary>
    /// Keeps the marks, and also the requests, which can arrive earlier, except those of users who have become friends during a lost
    /// connection.
    /// </summary>
    public void loadFriendList(List<FriendDesc> list)
    {
        friendList.Clear();
        friendList.AddRange(list.Where(friend => friend.characterList.Count > 0).Select(clampIndexes));
        friendList.ForEach(friend => removeFriendInvitation(friend.userID));
    }

    /// <summary>Replaces the friends who are online with their new entries, and marks all others as offline.</summary>
    public void updateFriendList(List<FriendDesc> activeFriendList)
    {
        for (var i = 0; i < friendList.Count; i++)
        {
            if (activeFriendList.Find(active => active.userID == friendList[i].userID) is { } online)
                friendList[i] = clampIndexes(online);
            else
                friendList[i].state = (byte)FRIEND_STATE.FS_OFFLINE;
        }
        EventModule.raise<UpdateFriendEvent>();
    }

    /// <summary>A repeated notice replaces the friend's entry.</summary>
    public void addNewFriend(FriendDesc friend)
    {
        friendList.RemoveAll(known => known.userID == friend.userID);
        friendList.Add(clampIndexes(friend));

        // Two players may have asked each other.
        removeFriendInvitation(friend.userID);
        hasNewFriend = true;
        EventModule.raise<NewFriendEvent>();
    }

    /// <param name="fromNotify">The other player ended the friendship.</param>
    public void removeFriend(ulong userID, bool fromNotify)
    {
        if (friendList.RemoveAll(friend => friend.userID == userID) > 0)
            EventModule.raise<DeleteFriendEvent>(e => (e.userID, e.isNotify) = ((uint)userID, fromNotify));
    }

    public void addFriendInvitation(FriendDesc info)
    {
        if (invitationList.Exists(invitation => invitation.userID == info.userID))
            return;
        invitationList.Add(clampIndexes(info));
        hasNewInvite = true;
        EventModule.raise<NewInvitationEvent>();
    }

    public void removeFriendInvitation(ulong userID)
    {
        invitationList.RemoveAll(invitation => invitation.userID == userID);
        hasNewInvite &= invitationList.Count > 0;
    }

    public void addGuildInvitation(string guildName, int guildLevel, string presidentName, int presidentLevel)
    {
        if (guildInvitationList.Exists(invitation => invitation.guildName == guildName))
            return;
        guildInvitationList.Add(
            new() { guildName = guildName, guildLevel = guildLevel, presidentName = presidentName, presidentLevel = presidentLevel });
        hasNewGuildInvite = true;
    }

    public void removeGuildInvitation(string guildName)
    {
        guildInvitationList.RemoveAll(invitation => invitation.guildName == guildName);
        hasNewGuildInvite &= guildInvitationList.Count > 0;
    }

    public void clearGuildInvitations()
    {
        guildInvitationList.Clear();
        hasNewGuildInvite = false;
    }

    public void clearNewFriend() => hasNewFriend = false;

    public void clearNewInvite() => hasNewInvite = false;

    public void clearNewGuildInvite() => hasNewGuildInvite = false;

    private static FriendDesc clampIndexes(FriendDesc entry)
    {
        if (entry.index >= entry.characterList.Count)
            entry.index = 0;
        if (entry.currentIndex >= entry.characterList.Count)
            entry.currentIndex = 0;
        return entry;
    }
}
