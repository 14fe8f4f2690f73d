namespace brav.vrk.battle.logic.team.e;

/// <summary>The local player's hero has been invited.</summary>
public sealed class NewInviteRequest : EventBase
{
    public Handle owner;
    public FriendInvitation invitation;
    public InviteType type;
}

public sealed class InviteTimeout : EventBase
{
    public Handle owner;
    public FriendInvitation invitation;
}

public sealed class RemoveAllInvitation : EventBase
{
    public Handle owner;
    public InviteType type;
}

/// <summary>A teammate asks the local player to follow into another battle.</summary>
public sealed class NewGoBattleInvite : EventBase
{
    public GoNextBattleInvite nextBattleInvite;
}

public sealed class GoBattleInviteTimeOut : EventBase
{
    public GoNextBattleInvite nextBattleInvite;
}

public sealed class RemoveAllGoBattleInvite : EventBase;

public sealed class NewTeamExit : EventBase;

/// <summary>The local player can roll for an item.</summary>
public sealed class NewTeamRollItem : EventBase
{
    public PickItemInfo pickItemInfo;
}

public sealed class FinishTeamRollItem : EventBase
{
    public PickItemInfo pickItemInfo;
}

/// <summary>The local player has joined a team.</summary>
public sealed class JointeamEvent : EventBase
{
    public byte difficulty = byte.MaxValue; // DIFFICULTY_TYPE
    public byte battleFieldType = byte.MaxValue; // BATTLEFIELD_TYPE
    public bool isFromRoom; // rather than from an invitation on the floor
}

public sealed class DeadAgreeInviteNextFloor : EventBase;

/// <summary>The local player's hero can't leave the floor now.</summary>
public sealed class NoticeExitFailedEvent : EventBase
{
    public string text;
}

public sealed class ExitHasDeadTeammateEvent : EventBase;
