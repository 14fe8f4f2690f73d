namespace LocalServer.Game;

/// <summary>The rules for operations on items. The client checks the same before it sends a request.</summary>
public static class ItemRules
{
    /// <summary>Several times the size of any real item.</summary>
    private const int MaxSize = 4000;

    /// <summary>A modified client can send items that no battle has made, and everybody who meets the player has to read them.</summary>
    public static bool IsPossible(this Item item) => item.isSound() && Wire.SizeOf(item) <= MaxSize;

    /// <summary>Cursed and not purified yet.</summary>
    public static bool IsCursed(this Item item) =>
        item.isType(ITEM_TYPE.IT_EQUIP) && item.body.equip.curseType == (byte)EQUIP_CURSE_TYPE.ECT_CURSE;

    public static bool IsBottle(this Item item) => (ITEM_TYPE)item.type is ITEM_TYPE.IT_MAGICBOTTLE or ITEM_TYPE.IT_CURSEBOTTLE;

    /// <summary>Equipment of suit or legendary quality.</summary>
    public static bool IsPrecious(this Item item) =>
        item.isType(ITEM_TYPE.IT_EQUIP) && item.getQuality() >= (byte)ITEM_QUALITY_TYPE.SUIT;

    public static bool IsTwoHanded(this Item item) => ItemReader.getInstance().isTwoHandWeapon(item);

    public static bool CanBeDropped(this Item item) =>
        !item.isLock
        && !item.IsBottle()
        && !item.isType(ITEM_TYPE.IT_FASHION)
        && !(item.isBind && (item.IsCursed() || item.IsPrecious()));

    /// <summary>Returns a worn or carried piece of equipment, or refuses the request.</summary>
    public static Item NeedEquipment(this Inventory inventory, Slot slot, string uuid)
    {
        Refusal.Unless(slot.Type is BAG_TYPE.BT_BAG or BAG_TYPE.BT_EQUIP);
        var item = inventory.Need(slot, uuid ?? "");
        Refusal.Unless(item.isType(ITEM_TYPE.IT_EQUIP));
        return item;
    }

    /// <summary>Like <see cref="NeedEquipment"/>, for a piece that the smith may work on: bound, not cursed and not locked.</summary>
    public static Item NeedWorkpiece(this Inventory inventory, Slot slot, string uuid, bool mayBeLocked = false)
    {
        var item = inventory.NeedEquipment(slot, uuid);
        Refusal.Unless(item.isBind && !item.IsCursed() && (mayBeLocked || !item.isLock));
        return item;
    }

    /// <summary>Consumes one item of a type from the bags and returns its table row, or refuses the request.</summary>
    public static ItemInfo UseUp(this Inventory inventory, Slot slot, ITEM_TYPE type, string? uuid = null)
    {
        Refusal.Unless(slot.Type == BAG_TYPE.BT_BAG && inventory.Need(slot, uuid).isType(type));
        return inventory.Take(slot, 1).getInfo();
    }
}
