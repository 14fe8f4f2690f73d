using brav.vrk.item;

namespace game.ui.uidata.bag;

/// <summary>The kind of slot that a drag started from.</summary>
public enum DragDropItemDataType
{
    EquipSlot,
    BagItemSlot,
    BagSlot,
    UISkillSlot,
    EquipSKillSlot,
    ItemQuickUseSlot,
    SoulBindSlot,
    WareHouseBagSlot,
    WareHouseItemSlot,
    ReplaceEquipSlot,
    RecoverySlot,
    IntensifyEquipSlot,
    InheritEquipSlot,
    ImproveAttrSlot,
    ReAffixEquipSlot,
    PraySlot,
    AmuletSlot,
    CrystalSlot,
}

/// <summary>The payload of a dragged slot.</summary>
/// <param name="index">The source slot's position in its grid.</param>
/// <param name="chosen">What lay in the slot when it was touched; null for slots of other records.</param>
public sealed record DragDropItemData(int index, DragDropItemDataType type, IUISlot slot, ChosenItem? chosen = null)
{
    /// <summary>The dragged item, which can have another place by now; null if it has left the container that it was dragged from.</summary>
    public Item? item => chosen?.find();

    public static DragDropItemData? of(VRKUIDragDropItem dragged) => dragged.getData() as DragDropItemData;

    /// <summary>Returns a payload for a drag that begins at this item.</summary>
    public DragDropItemData choose(Item item) => this with
    {
        chosen = type switch
        {
            DragDropItemDataType.BagItemSlot => new(item, BAG_TYPE.BT_BAG),
            DragDropItemDataType.BagSlot => new(item, BAG_TYPE.BT_BAGLIST),
            DragDropItemDataType.EquipSlot => new(item, BAG_TYPE.BT_EQUIP),
            DragDropItemDataType.WareHouseItemSlot => new(item, BAG_TYPE.BT_WAREHOUSE),
            _ => new(item),
        },
    };
}
