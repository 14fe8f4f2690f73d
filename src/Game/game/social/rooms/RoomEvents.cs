namespace brav.vrk.battle.logic.room.e;

/// <summary>The server's answer to a room request.</summary>
public abstract class RoomAnswerEvent : EventBase
{
    public int code; // 0 for success
}

/// <summary>An answer that also names the hero whose player asked.</summary>
public abstract class HeroRoomAnswerEvent : RoomAnswerEvent
{
    public Handle handle;
}

public sealed class CreateRoomEvent : HeroRoomAnswerEvent;

public sealed class LeaveRoomEvent : HeroRoomAnswerEvent;

public sealed class DoKickUserEvent : HeroRoomAnswerEvent;

/// <summary>Raised only when the start is refused.</summary>
public sealed class StartBattleEvent : HeroRoomAnswerEvent;

public sealed class QuickStartEvent : RoomAnswerEvent;

/// <summary>The answer to a join request, raised before the room becomes the current one.</summary>
public sealed class OpenTeamRoomEvent : RoomAnswerEvent
{
    public int difficult; // -1 on failure
}

/// <summary>The answer to a join request, raised after the room has become the current one.</summary>
public sealed class JoinRoomEvent : RoomAnswerEvent;

/// <summary>The search for a room has failed.</summary>
public sealed class SearchRoomEvent : RoomAnswerEvent
{
    /// <summary>The room exists, but the character doesn't meet the conditions of its raid.</summary>
    public const int NOT_OPEN = 99;
}

/// <summary>A room update has brought a new password.</summary>
public sealed class ChangePasswordEvent : RoomAnswerEvent;

/// <summary>The room has announced its difficulty and floor.</summary>
public sealed class ChangeRoomDataEvent : EventBase
{
    public byte difficult;
    public int floor;
}

/// <summary>A room update has been applied. Screens wait for <see cref="AfterUpdateRoomEvent"/>, which follows.</summary>
public sealed class UpdateRoomEvent : EventBase;

public sealed class AfterUpdateRoomEvent : EventBase;

/// <summary>The room's owner has removed the player.</summary>
public sealed class BeKickedEvent : EventBase;

/// <summary>The room has been dissolved.</summary>
public sealed class RoomBrokenEvent : EventBase;

/// <summary>The stored chat lines of the room have changed.</summary>
public sealed class RoomChatEvent : EventBase
{
    public bool isAdd;
    public int chatContentIndex;
}

/// <summary>The player has accepted an invitation to a room.</summary>
public sealed class ReceiveInviteEvent : EventBase
{
    public byte instanceType; // DIFFICULTY_TYPE
    public int roomID;
    public string password;
}
