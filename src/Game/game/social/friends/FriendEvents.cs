namespace brav.vrk.friend;

public sealed class NewFriendEvent : EventBase;

public sealed class NewInvitationEvent : EventBase;

public sealed class UpdateFriendEvent : EventBase;

public sealed class DeleteFriendEvent : EventBase
{
    public uint userID;

    /// <summary>The other player ended the friendship.</summary>
    public bool isNotify;
}
