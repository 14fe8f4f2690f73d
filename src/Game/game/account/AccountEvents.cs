namespace brav.vrk.account.e;

/// <summary>The local player's hero has used an item in a battle.</summary>
public sealed class UseItemsEvent : EventBase
{
    public uint itemID;
    public byte difficulty = byte.MaxValue; // DIFFICULTY_TYPE
    public int floor;
}
