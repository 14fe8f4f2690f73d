namespace brav.vrk.battle.logic.room;

/// <summary>A room as of one of the server's updates. Two values with the same index are equal.</summary>
public readonly record struct RoomData(int index, RoomDetailData? roomDetailData)
{
    public static readonly RoomData INVALID = new(-1, null);

    public bool Equals(RoomData other) => index == other.index;

    public override int GetHashCode() => index;

    public override string ToString() => $"[RoomData] index {index} info {roomDetailData?.ToString() ?? "No Room"}";
}
