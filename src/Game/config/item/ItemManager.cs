using brav.vrk.battle.logic.floor;

namespace brav.vrk.item;

/// <summary>
/// Creates the items of a battle. Their rolls come from the battle's random generator, so that
/// all its clients create the same ones.
/// </summary>
public static class ItemManager
{
    /// <summary>Returns null for an unknown item.</summary>
    public static Item? createItem(int itemID, RandomGenerator generator)
    {
        if (ItemReader.getInstance().getItem((uint)itemID) is not { } info)
            return null;

        var item = new Item(info, info.type == (byte)ITEM_TYPE.IT_EQUIP ? findRule(info.id) : 0);
        item.isBind = item.isPrebindType();
        item.init(generator, flashIncreaseRate: 0);
        return item;
    }

    /// <summary>Returns null for an unknown rule.</summary>
    public static Item? createItemByGenerater(int generaterID, RandomGenerator generator) =>
        createItemByGenerater(generaterID, generator, flashIncreaseRate: 0);

    /// <summary>Flash items are more frequent on higher difficulties. Returns null for an unknown rule.</summary>
    public static Item? createItemByGeneraterAndDifficulty(int generaterID, RandomGenerator generator, byte difficulty)
    {
        var flashIncreaseRate = (byte)(DifficultyConfigInfoReader.getInstance().getItem(difficulty)?.flashIncreaseRate ?? 0);
        return createItemByGenerater(generaterID, generator, flashIncreaseRate);
    }

    /// <summary>Returns null for an unknown item.</summary>
    public static Item? createAmuletChipItem(int itemID, byte level, RandomGenerator generator)
    {
        if (ItemReader.getInstance().getItem((uint)itemID) is not { } info)
            return null;

        var item = new Item(info, generaterID: 0) { isBind = true };
        if (item.type == (byte)ITEM_TYPE.IT_CHIP)
            item.init_chip(generator, level);
        else if (item.type == (byte)ITEM_TYPE.IT_AMULET)
            item.init_amulet(generator, level);
        return item;
    }

    /// <summary>Reads what <see cref="Item.convertToJsonEx"/> wrote.</summary>
    public static Item convertToItem(string itemStr) => JsonUtils.loadObject<Item>(itemStr);

    private static Item? createItemByGenerater(int generaterID, RandomGenerator generator, int flashIncreaseRate)
    {
        if (EquipGeneraterRuleReader.getInstance().getItem((uint)generaterID) is not { } rule
            || ItemReader.getInstance().getItem(rule.itemID) is not { } info)
            return null;

        var item = new Item(info, generaterID) { isBind = info.type == (byte)ITEM_TYPE.IT_BAG };
        item.init(generator, flashIncreaseRate);
        return item;
    }

    /// <summary>The last rule in the table that makes the item; 0 when there is none.</summary>
    private static int findRule(uint itemID)
    {
        var rules = EquipGeneraterRuleReader.getInstance().getAllItem();
        for (var i = rules.Count - 1; i >= 0; i--)
            if (rules.GetAt(i).Value.itemID == itemID)
                return (int)rules.GetAt(i).Value.id;
        return 0;
    }
}
