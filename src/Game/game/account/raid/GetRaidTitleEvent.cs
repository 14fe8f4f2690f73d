namespace brav.vrk.account.e;

/// <summary>A hero has earned a title in the rating of a raid.</summary>
public sealed class GetRaidTitleEvent : EventBase
{
    public byte title;
    public byte battleFieldType; // BATTLEFIELD_TYPE
    public int floor;
    public byte level;
    public Handle handle;
}
