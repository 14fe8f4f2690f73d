namespace brav.vrk.account.e;

/// <summary>The server has sent a balance, changed or not.</summary>
public sealed class ChangeMoneyEvent : EventBase;

public sealed class GetMoneyEvent : EventBase
{
    public int count;
    public byte type; // CHARACTER_CASH_TYPE
}

public sealed class SpendMoneyEvent : EventBase
{
    public int count; // positive
    public byte type; // CHARACTER_CASH_TYPE
}

/// <summary>A daily counter has changed, or a new day has started.</summary>
public sealed class CheckDailyRecordEvent : EventBase;

/// <summary>Follows every <see cref="EnterBattleEvent"/>.</summary>
public sealed class ClearKillUnitDataEvent : EventBase;

/// <summary>The hero of any player was put into the battle.</summary>
public sealed class ComeAcrossEvent : EventBase;

/// <summary>The local player's hero was put into a battle.</summary>
public sealed class EnterBattleEvent : EventBase
{
    public byte difficulty; // DIFFICULTY_TYPE
    public byte battleFieldType; // BATTLEFIELD_TYPE
    public int floor;
    public Handle handle;
}

/// <summary>The local player's hero has passed a floor.</summary>
public sealed class PassInstanceEvent : EventBase
{
    public byte difficulty; // DIFFICULTY_TYPE
    public byte battleFieldType; // BATTLEFIELD_TYPE
    public int floor;
    public byte team; // 1 in a team
    public bool sameGuild;
}

public sealed class FriendCountChangeEvent : EventBase;

public sealed class OpenTreasureEvent : EventBase
{
    public uint id; // the treasure's type
    public Handle unitHandle; // who opened it
}

public sealed class SignEvent : EventBase
{
    public bool isGuild;
}

/// <summary>A unit has finished teleporting to a friend.</summary>
public sealed class TeleportFriendEvent : EventBase;

/// <summary>The local player's hero has used an item in a battle.</summary>
public sealed class UseItemsEvent : EventBase
{
    public uint itemID;
    public byte difficulty = byte.MaxValue; // DIFFICULTY_TYPE
    public int floor;
}

/// <summary>The server has changed a daily counter.</summary>
public sealed class DailyRecordUpdatedEvent : EventBase
{
    public DAILY_TYPE type;

    public static void fireEvent(DAILY_TYPE type) => EventModule.raise<DailyRecordUpdatedEvent>(e => e.type = type);
}
