namespace LocalServer.Game.Conversations;

// Rolling a new affix or new curse entries with a stone.
public static partial class EquipConversation
{
    private const int RandomAffix = 0;
    private const byte AnyEquipType = byte.MaxValue;

    /// <summary>A stone with a fixed affix works at once; a random one leads to an offer.</summary>
    public static P_SC_ReplaceAffix_Ack ReplaceAffix(Player player, P_CS_ReplaceAffix_Req request)
    {
        var (inventory, slot) = (player.InventoryInCamp(), new Slot(request.equipBagType, request.equipBagIndex, request.equipPos));
        var item = inventory.NeedWorkpiece(slot, request.equipUuid);
        var stoneSlot = new Slot(request.itemBagType, request.itemBagIndex, request.itemPos);
        var stone = inventory.UseUp(stoneSlot, ITEM_TYPE.IT_AFFIXSTONE, request.itemUuid).body.affixStone;
        Refusal.Unless(item.IsPrecious() && Fits(stone, item));

        var choices = RowOf(AffixGroupReader.getInstance().getItem(item.getGenerateInfo().affixGroupID)).items
            .FindAll(choice =>
                choice.affixID != item.getAffix()?.affixID && (stone.affixID == RandomAffix || choice.affixID == stone.affixID));
        var affixID = RowOf(player.Game.Random.PickByWeight(choices, choice => choice.weight)).affixID;
        Offer.Withdraw(player);
        if (player.Game.Random.Next(FullRate) >= stone.rate)
            return new() { itemVersion = inventory.Version };

        var rolled = WithAffix(player, item, affixID);
        if (stone.affixID == RandomAffix)
        {
            Offer.Make(player, OfferKind.Affix, rolled);
            player.Send(new P_SC_ReplaceAffix_Ntf { affixID = (int)affixID, data = rolled.getAffix()!.data });
        }
        else
        {
            Offer.Apply(OfferKind.Affix, rolled, item);
            inventory.Put(slot, item);
        }
        return new() { isSuccess = true, itemVersion = inventory.Version };
    }

    public static P_SC_ReplaceAffixConfirm_Ack ConfirmAffix(Player player, P_CS_ReplaceAffixConfirm_Req request) =>
        new() { itemVersion = Offer.Answer(player, OfferKind.Affix, request.isReplace) };

    public static P_SC_ReplaceCurseAttr_Ack ReplaceCurse(Player player, P_CS_ReplaceCurseAttr_Req request)
    {
        var inventory = player.InventoryInCamp();
        var slot = new Slot(request.equipBagType, request.equipBagIndex, request.equipPos);
        var rolled = ProtoTypeClone(inventory.NeedWorkpiece(slot, request.equipUuid));
        var stoneSlot = new Slot(request.itemBagType, request.itemBagIndex, request.itemPos);
        var stone = inventory.UseUp(stoneSlot, ITEM_TYPE.IT_NETHERSTONE, request.itemUuid).body.netherStone;
        var entries = rolled.body.equip.curseEquipEntryList;
        Refusal.Unless(rolled.IsPrecious() && entries.Count > 0 && stone.curseClass == rolled.body.equip.curseClass);

        List<int> positions = stone.slotPos is [0, ..] ? [.. Enumerable.Range(1, entries.Count)] : stone.slotPos;
        Refusal.Unless(positions.Count > 0 && positions.TrueForAll(position => position <= entries.Count));
        foreach (var position in positions)
            entries[position - 1] = DrawCurseEntry(player, rolled, position - 1);

        Offer.Make(player, OfferKind.Curse, rolled);
        player.Send(new P_SC_ReplaceCurseAttr_Ntf { entries = [.. positions.Select(position => entries[position - 1])] });
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_ReplaceCurseAttrConfirm_Ack ConfirmCurse(Player player, P_CS_ReplaceCurseAttrConfirm_Req request) =>
        new() { itemVersion = Offer.Answer(player, OfferKind.Curse, request.isReplace) };

    private static bool Fits(ItemInfo.BODY.AffixStone stone, Item item)
    {
        var level = item.body.equip.level;
        var fitsLevel = stone.needEquipLevels switch
        {
            [var lowest, var highest, ..] => level >= lowest && level <= highest,
            [var lowest] => level >= lowest,
            _ => true,
        };
        var fitsType = stone.affixID != RandomAffix || stone.equipType == AnyEquipType || stone.equipType == item.getInfo().body.equip.type;
        return fitsLevel && fitsType;
    }

    /// <summary>Returns a copy whose only affix is the given one at level 1.</summary>
    private static Item WithAffix(Player player, Item item, uint affixID)
    {
        var (copy, entry) = (ProtoTypeClone(item), new EquipEntry());
        entry.gen(
            copy, RowOf(ItemGenerateAttrReader.getInstance().getItem(affixID)).detailList[0], player.Game.Items.Generator);
        var exp = AffixLevelUpReader.getInstance().getExpByLevel(1);
        copy.body.equip.randomAffixList = [new EquipAffix { affixID = affixID, level = 1, exp = exp, data = entry }];
        return copy;
    }

    /// <summary>Each entry comes from the curse group at the same position in the piece's rule.</summary>
    private static EquipEntry DrawCurseEntry(Player player, Item item, int index)
    {
        var groupID = (uint)item.getGenerateInfo().curseAttrList.ElementAtOrDefault(index);
        var details = RowOf(ItemGenerateAttrReader.getInstance().getItem(groupID)).detailList;
        var flashPercent = item.body.equip.isFlash ? Settings.flash_up_attr : 0;
        var entry = new EquipEntry();
        entry.gen(
            item, RowOf(player.Game.Random.PickByWeight(details, detail => detail.weight)), player.Game.Items.Generator, flashPercent);
        return entry;
    }
}
