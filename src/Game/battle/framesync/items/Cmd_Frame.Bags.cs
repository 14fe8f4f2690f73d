using brav.vrk.battle.logic.bags.e;

namespace brav.vrk.battle.logic.framesynchr.command;

// Moving, using and throwing away the items in the bags. The bag control checks the positions.
public static partial class Cmd_Frame
{
    public static void onEquipBag(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { body.hero.bag: var bag } hero)
            return;

        ProtoC.Action.BODY.EquipBag equip = action.body.equipBag;
        BagControl.BagErrorCode code = bag.equipBag(
            equip.dstBagIndex, bag.findItem(equip.srcBagIndex, equip.itemPos), equip.srcBagIndex);
        EventModule.raise<EquipBagEvent>(e =>
        {
            (e.context.srcBagIndex, e.context.dstBagIndex) = (equip.srcBagIndex, equip.dstBagIndex);
            (e.context.code, e.context.handle) = (code, hero.handle);
        });
    }

    public static void onExchangeBag(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        (int from, int to) = (action.body.exchangeBag.srcBagIndex, action.body.exchangeBag.dstBagIndex);
        hero.asHero().bag.exchangeBag(from, to);
        EventModule.raise<ExchangeBagEvent>(e =>
            (e.context.srcBagIndex, e.context.dstBagIndex, e.context.handle) = (from, to, hero.handle));
    }

    public static void onExchangeItem(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        ProtoC.Action.BODY.ExchangeItem move = action.body.exchangeItem;
        hero.asHero().bag.exchangeItemInBag(move.bagIndex, move.srcItemPos, move.bagIndex, move.dstItemPos);
        EventModule.raise<ExchangeItemEvent>(e =>
        {
            (e.context.bagIndex, e.context.handle) = (move.bagIndex, hero.handle);
            (e.context.srcItemPos, e.context.dstItemPos) = (move.srcItemPos, move.dstItemPos);
        });
    }

    public static void onItemChangeBag(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.ItemChangeBag move = action.body.itemChangeBag;
        if (findHero(battle, action.PlayerID) is not { body.hero.bag: var bag } hero
            || bag.findItem(move.srcBagIndex, move.pos) is not { } item
            || move.dstBagIndex == move.srcBagIndex)
            return;

        BagControl.BagErrorCode code = bag.putItemIntoBagEx(item, move.dstBagIndex);
        if (code is BagControl.BagErrorCode.OK or BagControl.BagErrorCode.PileOK)
            bag.deleteItem(move.srcBagIndex, move.pos);
        EventModule.raise<ItemChangeBagEvent>(e =>
            (e.handle, e.srcBagIndex, e.dstBagIndex, e.code) = (hero.handle, move.srcBagIndex, move.dstBagIndex, (int)code));
    }

    public static void onUseItem(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        (int bagIndex, int pos) = (action.body.useItem.bagIndex, action.body.useItem.pos);
        var code = (byte)hero.asHero().bag.useItem(bagIndex, pos);
        EventModule.raise<UseItemEvent>(e =>
            (e.context.bagIndex, e.context.itemPos, e.context.code, e.context.handle) = (bagIndex, pos, code, hero.handle));
    }

    public static void onDiscardItem(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.DiscardItem discard = action.body.discardItem;
        if (findHero(battle, action.PlayerID) is { } hero && hero.asHero().bag.discardItem(discard.bagIndex, discard.pos))
            raiseDiscarded(hero, discard.bagIndex);
    }

    public static void onThrowItem(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.ThrowItem thrown = action.body.throwItem;
        if (battle.validate.isLocked(action.PlayerID))
            showItemsLocked(battle, action.PlayerID);
        else if (findHero(battle, action.PlayerID) is { } hero
            && hero.asHero().bag.throwItem(thrown.bagIndex, thrown.pos, (int)thrown.count))
            raiseDiscarded(hero, thrown.bagIndex);
    }

    /// <summary>Sets a quick-use slot, or clears it when the position is negative.</summary>
    public static void onEquipSkillItem(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.EquipSkillItem equip = action.body.equipSkillItem;
        if (findHero(battle, action.PlayerID) is not { body.hero.bag: var bag } hero
            || bag.getItemQuickUseSlot(equip.slotIndex) is not { } slot)
            return;

        Item? item = bag.getBagByIndex(equip.bagIndex)?.getItem(equip.pos);
        if (equip.pos < 0)
            slot.clear();
        else if (item == null)
            return;
        else if (item.canQuickUse())
            slot.setSlot(item.id);
        EventModule.raise<EquipSkillItemEvent>(e =>
            (e.context.slotIndex, e.context.itemID, e.context.handle) = (equip.slotIndex, item?.id ?? 0, hero.handle));
    }

    public static void onExchangeSkillItem(Battle battle, uint frame, ProtoC.Action action)
    {
        (int from, int to) = (action.body.exchangeSkillItem.srcSlotIndex, action.body.exchangeSkillItem.dstSlotIndex);
        if (findHero(battle, action.PlayerID) is not { body.hero.bag: var bag } hero
            || bag.getItemQuickUseSlot(from) is not { } source
            || bag.getItemQuickUseSlot(to) is not { } target)
            return;

        uint displaced = target.itemID;
        target.setSlot(source.itemID);
        source.setSlot(displaced);
        EventModule.raise<ExchangeSkillItemEvent>(e =>
            (e.context.srcSlotIndex, e.context.dstSlotIndex, e.context.handle) = (from, to, hero.handle));
    }

    private static void raiseDiscarded(BattleUnit hero, int bagIndex) =>
        EventModule.raise<DiscardItemEvent>(e => (e.context.bagIndex, e.context.handle) = (bagIndex, hero.handle));

    private static void showItemsLocked(Battle battle, uint playerID)
    {
        if (playerID == battle.localPlayerID)
            ToastModule.getInstance().show(StringTable.getText("数据校验中,无法丢弃道具"), ToastLocation.Mid, ToastLength.Short);
    }
}
