using brav.vrk.account;

namespace brav.vrk.battle.logic.room;

/// <summary>The room that the character waits in.</summary>
[Pending]
public sealed class RoomControl(Character owner)
{
    public Character owner { get; } = owner;

    /// <summary>Null outside a room.</summary>
    public RoomDetailData? getCurrent() => null;

    public void updateRoomData(uint operationIndex, RoomDetailData room) { }
}
