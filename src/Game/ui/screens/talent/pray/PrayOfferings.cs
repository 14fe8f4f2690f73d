using brav.vrk.handbook;
using brav.vrk.talent;

namespace game.ui.uidata.talent;

/// <summary>An item that can be offered, and the kind of bag that holds it.</summary>
internal sealed record PrayItemData(Item item, byte bagType)
{
    public const byte IN_NO_BAG = 255;

    public bool isEquip => item.isType(ITEM_TYPE.IT_EQUIP);

    public uint talentTree => PrayControl.getTalentTree(item.getInfo());
}

/// <summary>Finds what the player can pray with.</summary>
internal static class PrayOfferings
{
    /// <summary>Returns the offerings in the order in which they are shown.</summary>
    /// <param name="withTreeStones">Special prayer lists its stones too.</param>
    public static List<PrayItemData> list(bool withTreeStones)
    {
        if (LocalPlayer.account is not { } account || LocalPlayer.character is not { } character)
            return [];
        return
        [
            .. getOwned().Where(entry => checkPrayItem(entry.item))
                .OrderByDescending(static entry => entry.item.type)
                .ThenBy(entry => entry.isEquip ? character.prayControl.getCountByID(entry.item.id) : 0)
                .ThenBy(static entry => entry.item.id)
                .ThenBy(static entry => entry.item.getAffix()?.exp ?? -1L)
                .ThenBy(static entry => entry.isEquip ? entry.item.body.equip.level : 0),
        ];

        bool checkPrayItem(Item item) => (withTreeStones && PrayControl.isStone(item, PRAY_ITEM_TYPE.PIT_SPECIAL))
            || (HandBookControl.filterItem(item) && account.handbookControl.checkIsUnlockByItemID(item.id));
    }

    /// <summary>Returns the first stone that can stand in for a piece of equipment.</summary>
    public static PrayItemData? getPrayItem(ItemInfo equipment) =>
        getOwned().FirstOrDefault(entry => PrayControl.isStone(entry.item, PrayControl.getStoneType(equipment)));

    /// <summary>Makes up the item that the tutorial prays with.</summary>
    public static PrayItemData createGuideItem()
    {
        var ruleID = (int)GlobalConfigReader.getInstance().guide_pray_item_generate_id;
        EquipGenerateRuleInfo? rule = EquipGeneraterRuleReader.getInstance().getItem((uint)ruleID);
        debuger.assert(rule != null, $"generateID error:{ruleID}");
        ItemInfo? info = ItemReader.getInstance().getItem((uint)rule.itemID);
        debuger.assert(info != null, $"itemID error:{rule.itemID}");
        return new PrayItemData(new Item(info, ruleID) { isBind = true }, PrayItemData.IN_NO_BAG);
    }

    /// <summary>The warehouse first, then the bags.</summary>
    private static List<PrayItemData> getOwned()
    {
        List<PrayItemData> owned = [];
        if (LocalPlayer.account is not { } account || LocalPlayer.hero is not { } hero)
            return owned;
        foreach (Item item in account.warehouseControl.items.present())
            owned.Add(new PrayItemData(item, (byte)BAG_TYPE.BT_WAREHOUSE));
        foreach (Item item in hero.asHero().bag.items)
            owned.Add(new PrayItemData(item, (byte)BAG_TYPE.BT_BAG));
        return owned;
    }
}
