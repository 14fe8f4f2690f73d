using Assets.Scripts.game.ui.uidata.battle;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.item;
using game.ui.common;
using game.ui.uidata.battle;
using ui.uidata.setting;
using static brav.vrk.item.ItemPlaces;
using static ProtoC.BAG_TYPE;
using static ProtoC.BagControl;
using static ProtoC.TUTORIAL_FLAG;

namespace game.ui.uidata.bag;

/// <summary>Sends the player's item moves: as a batch of requests in the camp, as a frame action on any other floor.</summary>
public static class ItemGestures
{
    public static bool isInLobby(this BattleUnit hero) => hero.getBattle().floor.isLobby();

    public static bool hasFlag(this BattleUnit hero, TUTORIAL_FLAG flag) => hero.asHero().tutorialControl.hasFlag(flag);

    /// <summary>Whether the hero is on the novice floor and hasn't reached that tutorial step yet.</summary>
    public static bool isNoviceWithout(this BattleUnit hero, TUTORIAL_FLAG flag) =>
        hero.getBattle().floor.isNoviceLevel() && !hero.hasFlag(flag);

    /// <summary>
    /// Whether the hero carries the first floor's weapon and is being taught to wear it. It may have been worn in the camp,
    /// which doesn't count as a lesson, or been given away.
    /// </summary>
    public static bool checkWearNoivceEquip(this BattleUnit hero) =>
        hero.getBattle().floor.isNormalFirstLevel() && hero.hasFlag(TF_PICK_NOVICE_EQUIP) && !hero.hasFlag(TF_WEAR_NOVICE_EQUIP)
        && hero.asHero().bag.findItemByGenerator(GlobalConfigReader.getInstance().novice_equip_generator) != null;

    /// <param name="chooseSlot">Runs when the request is sent, because an earlier one may have taken a free slot.</param>
    public static void wear(BattleUnit hero, Item item, Func<EQUIP_SLOT_TYPE> chooseSlot)
    {
        ChosenItem chosen = new(item, BT_BAG);
        if (hero.isInLobby())
            MoveItemCommandUtils.send(chosen, hero =>
                MoveItemCommandUtils.bagToEquip(hero, chosen.bagIndex, chosen.pos, NOWHERE, (int)chooseSlot()));
        else
            ItemActions.send(chosen, item => BagCommand.sendWearEquipCommand(item.pos, (byte)chooseSlot(), item.bagIndex));
    }

    /// <param name="pos">Honoured only in the camp; the frame action takes the first free position.</param>
    public static void takeOff(BattleUnit hero, Item worn, int bagIndex, int pos)
    {
        ChosenItem chosen = new(worn, BT_EQUIP);
        if (hero.isInLobby())
            MoveItemCommandUtils.send(chosen, hero => MoveItemCommandUtils.equipToBag(hero, NOWHERE, chosen.pos, bagIndex, pos));
        else if (hero.isNoviceWithout(TF_NOVICE))
            Toast.low(BagStringTable.BagItem_NewPlayerGuidanceStageNotDownEquip);
        else
            ItemActions.send(chosen, worn => BagCommand.sendTakeoffEquipCommand(bagIndex, worn.pos));
    }

    /// <summary>Takes a piece off into the first free bag position, or shows a toast if there is none.</summary>
    public static void takeOff(BattleUnit hero, Item worn)
    {
        if (!hero.asHero().bag.getSparePos(out var bagIndex, out _))
            BagUIUtils.toast(BagErrorCode.ErrorFullBag);
        else if (hero.isInLobby())
            takeOff(hero, worn, NOWHERE, NOWHERE);
        else
            takeOff(hero, worn, bagIndex, NOWHERE);
    }

    public static void exchangeEquip(BattleUnit hero, Item worn, int toSlot)
    {
        if (!hero.equip.checkExchangeEquipSlotsEnable((EQUIP_SLOT_TYPE)worn.pos, (EQUIP_SLOT_TYPE)toSlot))
            return;
        ChosenItem chosen = new(worn, BT_EQUIP);
        if (hero.isInLobby())
            MoveItemCommandUtils.send(chosen, hero => MoveItemCommandUtils.equipToEquip(hero, NOWHERE, chosen.pos, NOWHERE, toSlot));
        else
            ItemActions.send(chosen, worn => BagCommand.sendExchangeEquipCommand((byte)worn.pos, (byte)toSlot));
    }

    /// <param name="bagIndex">The bag that is shown.</param>
    public static void moveInsideBag(BattleUnit hero, Item item, int bagIndex, int toPos)
    {
        ChosenItem chosen = new(item, BT_BAG);
        if (hero.isInLobby())
            MoveItemCommandUtils.send(chosen, hero =>
                MoveItemCommandUtils.bagToBag(hero, chosen.bagIndex, chosen.pos, bagIndex, toPos));
        else if (hero.isNoviceWithout(TF_NOVICE))
            Toast.low(BagStringTable.BagItem_NewPlayerGuidanceStageNotMoveItem);
        else if (hero.checkWearNoivceEquip())
            Toast.low(StringTable.getText("引导阶段无法移动道具位置"));
        else if (item.bagIndex != bagIndex)
            moveToBag(hero, item, bagIndex);
        else if (item.pos != toPos)
            ItemActions.send(chosen, item => BagCommand.sendExchangeItemCommand(item.bagIndex, item.pos, toPos));
        else
            raiseExchangeInPlace(hero, bagIndex, toPos);
    }

    /// <summary>Tops up the item's stacks in the other bag, and puts the rest into its first free position.</summary>
    public static void moveToBag(BattleUnit hero, Item item, int bagIndex)
    {
        ChosenItem chosen = new(item, BT_BAG);
        if (!hero.isInLobby())
        {
            ItemActions.send(chosen, item => BagCommand.sendItemChangeBagCommand(item.pos, item.bagIndex, bagIndex));
            return;
        }
        MoveItemCommandUtils.send(chosen, hero =>
        {
            if (chosen.bagIndex == bagIndex || hero.asHero().bag.getBagByIndex(bagIndex)?.findValidPosList(chosen.found) is not { } positions)
                return;
            if (positions.Count == 0)
                BagUIUtils.toast(BagErrorCode.ErrorFullBag);
            foreach (var pos in positions)
                MoveItemCommandUtils.bagToBag(hero, chosen.bagIndex, chosen.pos, bagIndex, pos);
        });
    }

    /// <summary>Puts a bag item into the bag list.</summary>
    /// <param name="chooseSlot">Runs when the request is sent, like that of <see cref="wear"/>.</param>
    public static void equipBag(BattleUnit hero, Item bag, Func<int> chooseSlot)
    {
        ChosenItem chosen = new(bag, BT_BAG);
        if (hero.isInLobby())
            MoveItemCommandUtils.send(chosen, hero =>
                MoveItemCommandUtils.bagToBagList(hero, chosen.bagIndex, chosen.pos, NOWHERE, chooseSlot()));
        else
            ItemActions.send(chosen, bag => BagCommand.sendEquipbagCommand(bag.pos, bag.bagIndex, chooseSlot()));
    }

    public static void exchangeBags(BattleUnit hero, Item bag, int toSlot)
    {
        ChosenItem chosen = new(bag, BT_BAGLIST);
        if (bag.pos == toSlot || hero.asHero().bag.getBagByIndex(toSlot) == null)
            return;
        if (bag.pos == 0 || toSlot == 0)
            BagUIUtils.toast(BagErrorCode.ErrorInvalidBagSlot);
        else if (hero.isInLobby())
            MoveItemCommandUtils.send(chosen, hero =>
                MoveItemCommandUtils.bagListToBagList(hero, NOWHERE, chosen.pos, NOWHERE, toSlot));
        else
            ItemActions.send(chosen, bag => BagCommand.sendExchangeBagCommand(bag.pos, toSlot));
    }

    /// <summary>Outside the camp an unbound bag item lands on the ground; everything else is destroyed.</summary>
    public static void dropItem(BattleUnit hero, Item item, uint count)
    {
        debuger.assert(count >= 1 && count <= item.count);
        if (hero.isInLobby())
            BagCommand.sendDropItemCommand(item, (int)count);
        else if (item.bagIndex == NOWHERE)
            ItemActions.send(new(item, BT_EQUIP), item => BagCommand.sendDiscardEquipCommand(item.pos));
        else if (item.isBind)
            ItemActions.send(new(item, BT_BAG), item => BagCommand.sendDiscardItemCommand(item.bagIndex, item.pos));
        else
            ItemActions.send(new(item, BT_BAG), item => BagCommand.sendThrowItemCommand(item.bagIndex, item.pos, count));
    }

    /// <summary>Asks first if the item ends the run before the player could notice.</summary>
    public static void use(Item item)
    {
        ChosenItem chosen = new(item, BT_BAG);
        var isCovered = UIModule.getInstance().getTop() is not BattleUIdata;
        if (LocalPlayer.hero is { } hero && FrameCommandUtils.endsRunUnnoticed(item, hero, isCovered))
            CommitTip.confirmByTouch($"{BattleEndStringTable.ItemNoBind}\n{SettingStringTable.SettingGoHome}", send);
        else
            send();

        void send() => ItemActions.send(chosen, static item => BagCommand.sendUseItemCommand(item.bagIndex, item.pos));
    }

    public static void putOnQuickUseBar(Item item, int slot) =>
        ItemActions.send(new(item, BT_BAG), item => BagCommand.sendEquipSkillItemCommand(item.pos, item.bagIndex, slot));

    /// <param name="bagIndex">-1 for the equipment.</param>
    public static void takeFromWarehouse(Item item, int bagIndex, int pos) =>
        EventModule.raise<WarehouseToBagEvent>(e => (e.item, e.dstBagIndex, e.dstPos) = (item, bagIndex, pos));

    // Nothing moves, but the screens redraw as after a move.
    private static void raiseExchangeInPlace(BattleUnit hero, int bagIndex, int pos) => EventModule.raise<ExchangeItemEvent>(e =>
        (e.context.bagIndex, e.context.srcItemPos, e.context.dstItemPos, e.context.handle) = (bagIndex, pos, pos, hero.handle));
}
