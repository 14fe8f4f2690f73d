namespace game.ui.uidata.raid;

/// <summary>A room's list of friends to invite was shown or hidden.</summary>
public sealed class RoomFriendListVisibleChangedEvent : EventBase
{
    public bool visible;
}
