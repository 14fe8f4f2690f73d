/*
 * Handles requests about the items in a player's bags and warehouse, and keeps the skill bar. The
 * handlers that change items take the inventory through InventoryInCamp, leave the placing to
 * ItemMover or the inventory itself, and answer with the item version that results. RenewStacks
 * and NoteArrangedSkill answer no request: they react to a selected character and to an action
 * taken in battle.
 */
using static ProtoC.BAG_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Moving, dropping, arranging and opening items in the camp, and the skill bar.</summary>
[Conversation]
public static class BagConversation
{
    /// <summary>
    /// As the bag index of an arrange request, this stands for all bags together.
    /// </summary>
    private const int EveryBag = -1;
    private const int SkillBarSize = 5;

    /// <summary>Makes a stack anew if an update has given its kind another type, so that it can be used as what it is now.</summary>
    public static void RenewStacks(CharacterSelected selected)
    {
        var inventory = selected.Player.Inventory;
        foreach (var type in (BAG_TYPE[])[BT_BAG, BT_WAREHOUSE])
            foreach (var old in inventory.In(type))
                if (ItemReader.getInstance().getItem(old.id) is { isPile: not 0 } kind && kind.type != old.type)
                    inventory.Store(
                        new Slot(type, old.bagIndex, old.pos),
                        new Item(kind, generaterID: 0) { uuid = old.uuid, count = old.count, isBind = old.isBind, isLock = old.isLock });
    }

    public static void GetBagData(Player player, P_CS_GetBagData_Req _)
    {
        var items = player.Inventory.In(BT_BAG);
        player.Send(new P_SC_GetBagData_Ack { bags = player.Inventory.In(BT_BAGLIST), itemCount = (uint)items.Count });
        player.User.SendInBatches(items, batch => new P_SC_GetBagData_Ntf { items = batch });
    }

    public static P_SC_MoveItem_Ack MoveItem(Player player, P_CS_MoveItem_Req request)
    {
        var inventory = player.InventoryInCamp();
        new ItemMover(inventory).Move(
            new Slot(request.fromBagType, request.fromBagIndex, request.fromPos),
            new Slot(request.toBagType, request.toBagIndex, request.toPos));
        return new() { itemVersion = inventory.Version };
    }

    /// <summary>What is dropped in the camp is destroyed.</summary>
    public static P_SC_DropItem_Ack DropItem(Player player, P_CS_DropItem_Req request)
    {
        var (inventory, slot) = (player.InventoryInCamp(), new Slot(request.bagType, request.bagIndex, request.pos));
        // The "or" belongs to the type pattern, so CanBeDropped is asked for bag and equipment
        // slots alike, and other places are refused without looking into them.
        Refusal.Unless(slot.Type is BT_BAG or BT_EQUIP && inventory.Need(slot).CanBeDropped());
        inventory.Take(slot, request.count);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_ArrangeBag_Ack Arrange(Player player, P_CS_ArrangeBag_Req request)
    {
        var inventory = player.InventoryInCamp();
        // The case for every bag must stand before the one for a single bag, which would match any
        // index. The warehouse ignores the index.
        var places = ((BAG_TYPE)request.bagType, request.bagIndex) switch
        {
            (BT_BAGLIST, EveryBag) => inventory.PlacesInBags(),
            (BT_BAGLIST, var bagIndex) => inventory.PlacesInBag(bagIndex),
            (BT_WAREHOUSEBAG, _) => inventory.PlacesInWarehouse(),
            _ => throw new Refusal(),
        };
        new ItemMover(inventory).Arrange([.. places]);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_UserGiftItem_Ack OpenGift(Player player, P_CS_UserGiftItem_Req request)
    {
        var inventory = player.InventoryInCamp();
        // Counted before the gift is used up, so the place that the gift itself may free doesn't
        // help: a gift that needs 3 places is refused with 2 free, even if it is the last of its
        // stack.
        var freePlaces = inventory.FreeSlots().Count();
        var gift = inventory.UseUp(Slot.InBag(request.bagIndex, request.pos), ITEM_TYPE.IT_GIFT).body.gift;
        Refusal.If(freePlaces < gift.emptySlotCount);
        player.Rewards.Grant(gift.rewards);
        return new() { itemVersion = inventory.Version };
    }

    /// <summary>The hero checks the skills against its equipment whenever it joins a battle.</summary>
    public static P_SC_SetEquipedSkill_Ack SetSkills(Player player, P_CS_SetEquipedSkill_Req request)
    {
        Refusal.If(request.skills.Count > SkillBarSize);
        player.Progress.skills = request.skills;
        return new();
    }

    /// <summary>
    /// Carries skill changes made during a battle over to the player's inventory, so that they
    /// aren't known to the battle alone. Other actions are ignored.
    /// </summary>
    public static void NoteArrangedSkill(ActionTaken taken)
    {
        var (inventory, body) = (taken.Seat.Player.Inventory, taken.Action.body);
        switch ((ActionType)taken.Action.type)
        {
            case ActionType.AT_EQUIP_SKILL:
                inventory.NoteSkill(body.equipSkill);
                break;
            case ActionType.AT_EXCHANGE_SKILL:
                inventory.NoteExchange(body.exchangeSkill.srcSlotIndex, body.exchangeSkill.dstSlotIndex);
                break;
        }
    }
}
