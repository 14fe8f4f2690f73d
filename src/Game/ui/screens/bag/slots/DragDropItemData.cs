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
public sealed record DragDropItemData(int index, DragDropItemDataType type, IUISlot slot)
{
    /// <summary>The item that the source slot shows; null for slots of other records.</summary>
    public Item? item => (slot as UISlot<Item>)?.getData();

    public static DragDropItemData? of(VRKUIDragDropItem dragged) => dragged.getData() as DragDropItemData;
}
