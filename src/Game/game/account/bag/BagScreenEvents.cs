using game.ui.uidata.bag;

namespace brav.vrk.battle.logic.bags.e;

public sealed class BagEquipSlotDoubleClickEvent : EventBase
{
    public IUISlot selectedSlot;
    public Handle handle;
}

public sealed class BagItemSlotDoubleClickEvent : EventBase
{
    public IUISlot selectedSlot;
    public Handle handle;
}

public sealed class BagSlotDoubleClickEvent : EventBase
{
    public IUISlot selectedSlot;
    public Handle handle;
}

public sealed class SelectSlotEvent : EventBase
{
    public readonly SelectSlotEventContext context = new();
}

public sealed class SelectSlotEventContext
{
    public IUISlot? selectedSlot;
    public byte showTip;
    public Item? item;
    public Handle handle;
}

/// <summary>The selected item is to be shared in the chat.</summary>
public sealed class ShareItemEvent : EventBase
{
    public Handle handle;
}

public sealed class TabSkillChangePageEvent : EventBase;

/// <summary>A warehouse item was dropped on a bag or on the equipment.</summary>
public sealed class WarehouseToBagEvent : EventBase
{
    public Item item;
    public int dstBagIndex; // -1 for the equipment
    public int dstPos;
}
