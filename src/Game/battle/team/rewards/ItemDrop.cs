using brav.vrk.battle.logic.map.pathfinder;

namespace brav.vrk.battle.logic.core;

/// <summary>Puts items on the ground.</summary>
public static class ItemDrop
{
    /// <summary>The pick-up range of items that fly to their owner at once.</summary>
    private const byte FLIES_AT_ONCE = 255;

    private const int MAX_SCATTER = 40; // cells

    /// <summary>How far a boss's items lie from the middle of its body, so that all of them can be seen.</summary>
    private static readonly VInt BODY_CLEARANCE = VInt.Half * 7;

    /// <summary>Drops an item for a hero, or for the hero nearest to the place if the unit is none.</summary>
    /// <param name="deadUnit">Whose item it was, if it wasn't thrown away.</param>
    public static void dropItem(BattleUnit unit, Item item, VInt3 center, BattleUnit? deadUnit = null)
    {
        BattleUnit owner = unit.isHero() ? unit : findNearestHero(unit.getBattle(), center) ?? unit;
        byte pickUp = item.getInfo().autoPickUp;
        if (spawn(owner, item, center, deadUnit, isScattered: pickUp != FLIES_AT_ONCE) is not { } drop)
            return;
        if (pickUp == FLIES_AT_ONCE)
            flyTo(drop, owner);
        else if (pickUp != 0)
            unit.getBattle().autoPickItem.addItem(drop.handle);
    }

    /// <summary>Drops newly made equipment, which is never picked up automatically.</summary>
    public static void dropEquipment(BattleUnit killer, BattleUnit deadUnit, Item item, VInt3 center)
    {
        if (spawn(killer, item, center, deadUnit, isScattered: true) != null && deadUnit.isBoss())
            killer.getBattle().validate.addBossDrop(item);
    }

    /// <summary>Makes a dropped item fly to a unit, which uses it on arrival.</summary>
    public static void flyTo(BattleUnit drop, BattleUnit target)
    {
        using var _ = Pooled.take(out ActionUseContext context);
        context.setItemMove(target.handle);
        drop.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, context, byTemplate: false, originator: null);
    }

    /// <summary>Lets a hero who is about to leave take along what is still flying to it or to its team.</summary>
    public static void finishFlights(BattleUnit hero)
    {
        using var _ = Pooled.takeList(out List<BattleUnit> drops);
        foreach (BattleUnit unit in hero.getBattle().unitPool)
            if (unit.isItem())
                drops.Add(unit);
        foreach (BattleUnit drop in drops)
            drop.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL)?.deliverBeforeLeave(hero);
    }

    /// <summary>Returns null only if neither the place nor the owner is on the map.</summary>
    private static BattleUnit? spawn(BattleUnit owner, Item item, VInt3 center, BattleUnit? deadUnit, bool isScattered)
    {
        Battle battle = owner.getBattle();
        Map map = battle.mapControl.getMap();
        if (map.getCell(center) == null)
            center = owner.location.position;
        if (map.getCell(center) is not { } start)
            return null;

        BattleUnit drop = battle.unitPool.spawnObject(UnitPool.DROP_ITEM_INFO);
        drop.asItem().item = item;
        drop.open();
        drop.location.bornPosition = findFreeCell(drop, start, deadUnit)?.getCenterPos3() ?? center;
        drop.camp.join((CAMP_TYPE)owner.camp.type, owner.camp.getCharacterID(), notChangeMaterial: false);
        drop.location.enterMap(isScattered ? drop.location.bornPosition : center, minDistance: 0, autoPadding: false);
        return drop;
    }

    private static Cell? findFreeCell(BattleUnit drop, Cell start, BattleUnit? deadUnit)
    {
        using var _ = Pooled.take(out AvailableCellFinder_AStar finder);
        finder.init(drop, start, MAX_SCATTER);
        finder.skipStartCell = true;
        finder.checkNoCollideUnit = true;
        finder.staysInside = true;
        if (deadUnit?.isBoss() == true)
            finder.checkFunc = (cell, location) => finder.check(cell, location) && !isHidden(cell, deadUnit.location);
        return finder.doFindPath();
    }

    /// <summary>Whether a dead boss covers the cell. It falls on its back, so its body lies behind the place where it stood.</summary>
    private static bool isHidden(Cell cell, LocationControl boss) =>
        (cell.getCenterPos3() - (boss.position - boss.forward)).sqrMagnitude < BODY_CLEARANCE * BODY_CLEARANCE;

    private static BattleUnit? findNearestHero(Battle battle, VInt3 place)
    {
        BattleUnit? nearest = null;
        VInt best = VInt.MaxValue;
        foreach (BattleUnit unit in battle.unitPool)
        {
            if (!unit.isHero() || !unit.location.isInMap)
                continue;
            VInt distance = (unit.location.position - place).sqrMagnitude;
            if (distance < best)
                (nearest, best) = (unit, distance);
        }
        return nearest;
    }
}
