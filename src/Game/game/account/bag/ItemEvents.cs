namespace brav.vrk.item.e;

public sealed class SellItemEvent : EventBase
{
    public Item item;
}

public sealed class DigTreasureEvent : EventBase;

/// <summary>An attribute or a skill of a piece of equipment was replaced.</summary>
public sealed class ReplaceEvent : EventBase
{
    public byte replaceType;
}

public sealed class TakeCurseBottleEvent : EventBase
{
    public int code;
}
