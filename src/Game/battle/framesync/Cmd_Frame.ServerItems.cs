using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.warehouse;
using static ProtoC.BAG_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// The server's changes to a hero's items. The warehouse is the account's, so only the owner's client changes it.
public static partial class Cmd_Frame
{
    private const int ALL_BAGS = -1;

    public static void onServerUpdateUnitItem(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;

        var update = action.body.serverUpdateUnitItem;
        unit.itemVersion = update.itemVersion;
        var item = update.item;
        if (item.pos >= 0)
            setServerItem(unit, (BAG_TYPE)update.bagType, item.bagIndex, item.pos, item.count == 0 ? null : ProtoTypeClone(item));
        unit.setServerUpdateItem(true);
        if (unit.shouldSaveDB())
            EventModule.raise<ServerUpdateItemEvent>(e => e.unitVersion = unit.itemVersion);
    }

    /// <summary>Drops an item beside the hero, or takes one off the ground if its count is 0.</summary>
    public static void onServerUpdateBattleItem(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        var item = action.body.serverUpdateBattleItem.item;
        if (item.count != 0)
        {
            RewardBagItem.rewardItem(hero, ProtoTypeClone(item), hero.location.position);
        }
        else if (getItemUnitByUuid(battle, item.getUuid()) is { } lying)
        {
            lying.close();
            battle.unitPool.release(lying);
        }
    }

    public static void onServerClearBag(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;

        var clear = action.body.serverClearBag;
        if (clear.bagType == (byte)BT_WAREHOUSEBAG)
            findOwnWarehouse(unit)?.clearWarehouse();
        else if (clear.bagType == (byte)BT_BAGLIST && clear.bagIndex == ALL_BAGS)
            unit.asHero().bag.clearAllBags();
        else if (clear.bagType == (byte)BT_BAGLIST)
            unit.asHero().bag.clearBag(clear.bagIndex);
    }

    /// <summary>The first item on the ground with this uuid, or null.</summary>
    public static BattleUnit? getItemUnitByUuid(Battle battle, string uuid)
    {
        foreach (var unit in battle.unitPool)
        {
            if (unit.isItem() && unit.asItem().item.getUuid() == uuid)
                return unit;
        }
        return null;
    }

    /// <param name="item">Null empties the place.</param>
    private static void setServerItem(BattleUnit unit, BAG_TYPE type, int bagIndex, int pos, Item? item)
    {
        var hero = unit.asHero();
        switch (type)
        {
            // An item beyond the capacity is one that stayed behind when a smaller bag took this slot.
            case BT_BAG when hero.bag.getBagByIndex(bagIndex) is { } bag && (bag.hasPos(pos) || bag.getItem(pos) != null):
                bag.setItem(bagIndex, pos, item);
                hero.tutorialControl.setFlag(TUTORIAL_FLAG.TF_SHOW_BAG);
                unit.attribute.setDuty();
                break;
            case BT_EQUIP when pos < (int)EQUIP_SLOT_TYPE.EST_COUNT:
                setServerEquip(unit, (EQUIP_SLOT_TYPE)pos, item);
                break;
            case BT_BAGLIST when pos < BagControl.BAG_CNT:
                setServerBag(hero.bag, pos, item);
                break;
            case BT_WAREHOUSE or BT_WAREHOUSEBAG when findOwnWarehouse(unit) is { } warehouse:
                setWarehouseItem(warehouse, type, pos, item);
                break;
            case BT_AMULET:
                hero.amulet.updateSingleAmulet(pos, item);
                hero.amulet.startDuty();
                break;
            case BT_CHIP:
                hero.chip.updateSingleChip(pos, item);
                hero.chip.startDuty();
                break;
        }
    }

    private static void setServerEquip(BattleUnit unit, EQUIP_SLOT_TYPE slot, Item? item)
    {
        unit.equip.setItem(slot, item);
        if (item != null)
            noteFirstEquip(unit);
        onOutfitChanged(unit);
    }

    /// <summary>The attributes come first: a piece can give what another one requires, and only valid pieces count.</summary>
    private static void onOutfitChanged(BattleUnit hero)
    {
        hero.attribute.setDuty();
        hero.attribute.settle();
        EventModule.raise<EquipItemEvent>(e => e.caster = hero);
    }

    private static void noteFirstEquip(BattleUnit unit)
    {
        var tutorial = unit.asHero().tutorialControl;
        if (tutorial.hasFlag(TUTORIAL_FLAG.TF_LOBBY_EQUIP_WEAPON))
            return;
        tutorial.setFlag(TUTORIAL_FLAG.TF_LOBBY_EQUIP_WEAPON);
        var frame = (int)unit.getBattle().frame.currentFrame;
        if (unit.shouldSaveDB())
            BattleSessionModule.getInstance().getSession().sendRecordTutorialStepCommand(frame, "lobby equip weapon");
    }

    private static void setServerBag(BagControl bags, int slot, Item? bagItem)
    {
        if (bagItem == null)
            bags.bags[slot] = null;
        else if (bags.getBagByIndex(slot) is { } bag)
            bag.replace(bagItem, out _);
        else
            bags.initBag(slot, bagItem);
    }

    private static void setWarehouseItem(WareHouseControl warehouse, BAG_TYPE type, int pos, Item? item)
    {
        if (type == BT_WAREHOUSE)
            warehouse.setItem(pos, item);
        else
            warehouse.setBag(pos, item);
    }

    private static WareHouseControl? findOwnWarehouse(BattleUnit unit) =>
        unit.shouldSaveDB() ? GameDataCenter.getInstance().currentAccount!.warehouseControl : null;
}
