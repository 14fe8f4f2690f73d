using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.net;
using brav.vrk.item;
using static ProtoC.TUTORIAL_FLAG;

namespace brav.vrk.battle.logic.framesynchr.command;

// Picking items up, rolling for them in a team, and looting corpses.
public static partial class Cmd_Frame
{
    public static void onPickItem(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        ProtoC.Action.BODY.PickItem pick = action.body.pickItem;
        foreach (Handle handle in pick.itemUnitList)
        {
            if (battle.unitPool.findActiveObject(handle) is not { location.isInMap: true } itemUnit)
                continue;
            if (!itemUnit.isItem() || itemUnit.asItem().item is not { } item)
                return;

            bool isIgnored = pick.isCheckQuality
                && item.isType(ITEM_TYPE.IT_EQUIP)
                && hero.asHero().team.isIgnoreItemQuality(item);
            if (!isIgnored)
                pickUp(hero, itemUnit, item);
        }
    }

    /// <summary>Answers a team roll. A player chooses only for their own hero.</summary>
    public static void onPickChoose(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.PickChoose choice = action.body.pickChoose;
        if (findHero(battle, action.PlayerID) is { } hero && hero.handle == choice.unitHandle)
            hero.asHero().team.getTeam()?.choose(choice.itemUnitHandle, hero, choice.isGiveUp);
    }

    public static void onChangeDemandQuality(Battle battle, uint frame, ProtoC.Action action) =>
        findHero(battle, action.PlayerID)?.asHero().team.setPickOption(
            (ITEM_QUALITY_TYPE)action.body.changeDemandQuality.demandQuality);

    /// <summary>Drops some of a dead player's items for <paramref name="unit"/>, and removes the corpse.</summary>
    public static void onPickCorpse(BattleUnit unit, BattleUnit corpse)
    {
        if (!corpse.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_DEAD))
            return;

        foreach (Item item in collectDropItems(corpse))
        {
            if (corpse.equip.equips.at(item.pos) == item)
            {
                corpse.equip.takeOffEquip((EQUIP_SLOT_TYPE)item.pos);
                corpse.attribute.setDuty();
            }
            dropOnGround(unit, item, corpse.location.position);
        }

        using var _ = Pooled.take(out ActionUseContext deprived);
        deprived.setDeprived(time: -1);
        corpse.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, deprived, byTemplate: false, originator: null);
        corpse.location.leaveMap();
        if (unit.shouldSaveDB())
            BattleSessionModule.getInstance().getSession().doDestoryCorpse();
    }

    /// <summary>Draws which of a unit's unbound items it loses.</summary>
    public static List<Item> collectDropItems(BattleUnit unit)
    {
        List<Item> items = [];
        foreach (Item worn in unit.equip.items)
            items.Add(worn);
        if ((UNIT_TYPE)unit.type == UNIT_TYPE.HT_CORPSE)
            items.AddRange(unit.asCorpse().items.Where(static item => item.isType(ITEM_TYPE.IT_EQUIP)));
        else
            items.AddRange(unit.asHero().bag.fetchItems(static _ => true));
        items.RemoveAll(static item => item.isBind);

        GlobalConfigReader config = GlobalConfigReader.getInstance();
        RandomGenerator random = unit.getBattle().randomGenerator;
        int count = Math.Min(random.getNextRandomNumber((int)config.corpse_item_min, (int)config.corpse_item_max), items.Count);
        List<Item> dropItems = [];
        while (dropItems.Count < count)
        {
            int index = random.getNextRandomNumber(0, items.Count - 1);
            dropItems.Add(items[index]);
            items.RemoveAt(index);
        }
        return dropItems;
    }

    private static void pickUp(BattleUnit hero, BattleUnit itemUnit, Item item)
    {
        if (hero.asHero().team.getTeam() is { } team)
            team.pickItem(itemUnit, hero);
        else
            hero.asHero().bag.pickItem(itemUnit);
        advancePickTutorial(hero, item, isPicked: !itemUnit.location.isInMap);
    }

    /// <summary>The bag's button is shown in any case: a full bag has to be tidied.</summary>
    private static void advancePickTutorial(BattleUnit hero, Item item, bool isPicked)
    {
        TutorialControl tutorial = hero.asHero().tutorialControl;
        if (isPicked && isInNoviceTutorial(hero))
        {
            if (EquipControl.fitsSlot(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, item))
                setFlagOnce(hero, tutorial.hasFlag(TF_PICK_WEAPON_1) ? TF_PICK_WEAPON_2 : TF_PICK_WEAPON_1);
            if (EquipControl.fitsSlot(EQUIP_SLOT_TYPE.EST_SHOES, item))
                setFlagOnce(hero, TF_PICK_SHOES);
        }

        if (!tutorial.hasFlag(TF_PICK_NOVICE_EQUIP)
            && item.isType(ITEM_TYPE.IT_EQUIP)
            && item is { isBind: true, pos: not ItemPlaces.NOWHERE })
        {
            tutorial.setFlag(TF_PICK_NOVICE_EQUIP);
            EventModule.raise<PickNoviceEquipEvent>();
        }
        setFlagOnce(hero, TF_SHOW_BAG);
    }

    private static void dropOnGround(BattleUnit hero, Item item, VInt3 position)
    {
        item.bagIndex = item.pos = ItemPlaces.NOWHERE;
        RewardBagItem.rewardItem(hero, item, position);
    }
}
