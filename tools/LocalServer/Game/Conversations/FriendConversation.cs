namespace LocalServer.Game.Conversations;

/// <summary>Friend requests, the friend list and the friends' online state.</summary>
[Conversation]
public static class FriendConversation
{
    private const int NoSuchPlayer = 2;
    private const int Offline = 3;
    private const int ListFull = 4;
    private const int AlreadyFriends = 5;
    private const int MaxFriends = 50;

    public static void LoadFriends(Player player, P_CS_LoadFriend_Req _)
    {
        var friends = DescribeFriends(player.User);
        player.Send(new P_SC_LoadFriend_Ack { count = (ushort)friends.Count });
        player.User.SendInBatches(friends, batch => new P_SC_LoadFriendData_Ntf { friendList = batch });
        if (!player.Game.IsPlain)
            RepeatRequests(player);
    }

    public static void RepeatRequests(CharacterSelected selected)
    {
        if (selected.Player.Game.IsPlain)
            RepeatRequests(selected.Player);
    }

    public static void UpdateFriends(Player player, P_CS_UpdateFriend_Req _)
    {
        var online = DescribeFriends(player.User).FindAll(friend => !friend.offline);
        player.Send(new P_SC_UpdateFriend_Ack { count = (ushort)online.Count });
        player.User.SendInBatches(online, batch => new P_SC_UpdateFriendData_Ntf { friendList = batch });
    }

    public static P_SC_AddFriend_Ack Ask(Player player, P_CS_AddFriend_Req request)
    {
        var other = player.Game.FindPlayer(request.nickname)?.User
            ?? throw new Refusal(SampleContenders.Exists(request.nickname) ? Offline : NoSuchPlayer);
        Refusal.If(other == player.User);
        Refusal.If(player.User.IsFriendOf(other), AlreadyFriends);
        Refusal.If(other.Connection?.Player == null, Offline);
        Refusal.If(IsFull(player.User) || IsFull(other), ListFull);
        if (!BookOf(other).requesterIDs.Contains(player.ID))
            BookOf(other).requesterIDs.Add(player.ID);
        other.Send(new P_SC_InviteFriend_Ntf { info = player.User.Describe() });
        return new();
    }

    public static P_SC_ConfirmFriend_Ack Confirm(Player player, P_CS_ConfirmFriend_Req request)
    {
        var other = player.Game.FindUser((long)request.userID) ?? throw new Refusal();
        if (request.accept != 0 && player.User.IsFriendOf(other))
            return new(); // Both have accepted each other's request at once.
        Refusal.Unless(BookOf(player.User).requesterIDs.Contains(other.ID));
        BookOf(player.User).requesterIDs.Remove(other.ID);
        if (request.accept == 0)
            return new();
        Befriend(player.User, other);
        Befriend(other, player.User);
        return new();
    }

    public static P_SC_DeleteFriend_Ack Delete(Player player, P_CS_DeleteFriend_Req request)
    {
        var other = player.Game.FindUser((long)request.userID);
        Refusal.Unless(other != null && player.User.IsFriendOf(other));
        BookOf(player.User).friendIDs.Remove(other.ID);
        BookOf(other).friendIDs.Remove(player.ID);
        other.Send(new P_SC_DeleteFriend_Ntf { userID = (ulong)player.ID });
        return new();
    }

    /// <summary>The client keeps friend requests only until it quits.</summary>
    private static void RepeatRequests(Player player)
    {
        foreach (var requesterID in BookOf(player.User).requesterIDs)
            player.Send(new P_SC_InviteFriend_Ntf { info = new User(player.Game, requesterID).Describe() });
    }

    private static FriendBook BookOf(User user) => user.Section<FriendBook>();

    private static bool IsFull(User user) => BookOf(user).friendIDs.Count >= MaxFriends;

    private static List<FriendDesc> DescribeFriends(User user) => BookOf(user).friendIDs.ConvertAll(id => new User(user.Game, id).Describe());

    private static void Befriend(User user, User friend)
    {
        Refusal.If(IsFull(user), ListFull);
        BookOf(user).friendIDs.Add(friend.ID);
        BookOf(user).requesterIDs.Remove(friend.ID);
        user.Send(new P_SC_NewFriend_Ntf { friendDesc = friend.Describe() });
    }
}
