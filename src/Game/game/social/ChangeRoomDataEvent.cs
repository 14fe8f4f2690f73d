namespace brav.vrk.battle.logic.room.e;

/// <summary>The room has announced its difficulty and floor.</summary>
public sealed class ChangeRoomDataEvent : EventBase
{
    public byte difficult;
    public int floor;
}
