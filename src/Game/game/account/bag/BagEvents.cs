namespace brav.vrk.battle.logic.bags.e;

public sealed class ArrageBagEvent : EventBase
{
    public Handle handle;
}

/// <summary>Items were destroyed or thrown out of a bag.</summary>
public sealed class DiscardItemEvent : EventBase
{
    public readonly DiscardItemEventContext context = new();
}

public sealed class DiscardItemEventContext
{
    public int bagIndex;
    public uint itemID;
    public Handle handle;
}

public sealed class EquipBagEvent : EventBase
{
    public readonly EquipBagEventContext context = new();
}

public sealed class EquipBagEventContext
{
    public int srcBagIndex;
    public int dstBagIndex;
    public BagControl.BagErrorCode code;
    public Handle handle;
}

public sealed class ExchangeBagEvent : EventBase
{
    public readonly ExchangeBagEventContext context = new();
}

public sealed class ExchangeBagEventContext
{
    public int srcBagIndex;
    public int dstBagIndex;
    public Handle handle;
}

public sealed class ExchangeItemEvent : EventBase
{
    public readonly ExchangeItemEventContext context = new();
}

public sealed class ExchangeItemEventContext
{
    public int srcItemPos;
    public int bagIndex;
    public int dstItemPos;
    public Handle handle;
}

public sealed class ItemChangeBagEvent : EventBase
{
    public Handle handle;
    public int srcBagIndex;
    public int dstBagIndex;
    public int code; // BagErrorCode
}

/// <summary>A quick-use slot was set or cleared.</summary>
public sealed class EquipSkillItemEvent : EventBase
{
    public readonly EquipSkillItemEventContext context = new();
}

public sealed class EquipSkillItemEventContext
{
    public int slotIndex;
    public uint itemID;
    public Handle handle;
}

/// <summary>Two quick-use slots were swapped.</summary>
public sealed class ExchangeSkillItemEvent : EventBase
{
    public readonly ExchangeSkillItemEventContext context = new();
}

public sealed class ExchangeSkillItemEventContext
{
    public int srcSlotIndex;
    public int dstSlotIndex;
    public Handle handle;
}

public sealed class UseItemEvent : EventBase
{
    public readonly UseItemEventContext context = new();
}

public sealed class UseItemEventContext
{
    public int bagIndex;
    public int itemPos;
    public byte code; // UseItemErrorCode
    public Handle handle;
}

public sealed class UseGiftEvent : EventBase
{
    public Handle handle;
    public uint itemID;
    public int code;
}

public sealed class UpdateTreasureMapEvent : EventBase;

/// <summary>A change from the server has reached the hero's bags or equipment.</summary>
public sealed class ServerUpdateItemEvent : EventBase
{
    public int unitVersion;
}

public sealed class PassRewardEvent : EventBase
{
    public int reward1_Cash;
    public bool reward2_hasSoul;
    public int reward3_gCash;
    public Handle handle;
}
