namespace brav.vrk.battle.logic.room.e;

/// <summary>The server has answered the request to join a room.</summary>
public sealed class OpenTeamRoomEvent : EventBase
{
    public int code;
    public int difficult; // -1 on failure
}

/// <summary>The search for a room has failed.</summary>
public sealed class SearchRoomEvent : EventBase
{
    public int code; // 99 when the player may not enter the room
}

/// <summary>The player has accepted an invitation to a room.</summary>
public sealed class ReceiveInviteEvent : EventBase
{
    public byte instanceType; // DIFFICULTY_TYPE
    public int roomID;
    public string password;
}
