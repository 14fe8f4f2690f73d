namespace brav.vrk.account.e;

/// <summary>The hero has finished an activity instance in this place.</summary>
public sealed class GetRaidRankEvent : EventBase
{
    public byte rank;
    public byte battleFieldType;
    public int floor;
}
