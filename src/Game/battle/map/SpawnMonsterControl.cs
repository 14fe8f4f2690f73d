/*
 * Carries out the plans that preSpawnMonster has gathered in the two lists. spawn() registers the
 * trigger areas, then creates the monsters, and clears each list after use so that another call
 * doesn't repeat them. For each monster, spawnMonster takes a unit from the pool, opens it, and
 * puts it on its cell with a random facing.
 */
namespace brav.vrk.battle.logic.map;

/// <summary>Fills a floor with monsters and trigger areas. They are planned while the map is built, and spawned afterwards.</summary>
[RegisterControl(typeof(Battle))]
public sealed partial class SpawnMonsterControl : BattleControlBase
{
    private const int FULL_CIRCLE = 360;

    private readonly List<TriggerAreaSpawnInfo> m_triggerAreaSpawnList = [];
    private readonly List<MonsterSpawnInfo> m_monsterSpawnList = [];

    /// <summary>Spawns everything that was planned.</summary>
    public void spawn()
    {
        Battle battle = getOwner();
        // Areas link their cells as they are added, so monsters placed afterwards reach them as
        // enter events.
        foreach (TriggerAreaSpawnInfo planned in m_triggerAreaSpawnList)
            battle.trrigerAreaControl.addTriggerArea(planned.areaInfo, planned.configInfo);
        m_triggerAreaSpawnList.Clear();

        foreach (MonsterSpawnInfo planned in m_monsterSpawnList)
            spawnMonster(battle, planned);
        m_monsterSpawnList.Clear();
    }

    private static void spawnMonster(Battle battle, MonsterSpawnInfo planned)
    {
        UnitInfo? info = UnitReader.getInstance().getItem(planned.monsterID);
        debuger.assert(info != null, $"no monster {planned.monsterID}");
        // A plan without a cell is dropped before a unit is taken or a facing drawn.
        if (battle.mapControl.getMap().getCell(planned.spawnPosition.x.AsInt(), planned.spawnPosition.y.AsInt()) is not { } cell)
            return;

        BattleUnit monster = battle.unitPool.spawnObject(info);
        monster.open();
        LocationControl location = monster.location;
        location.bornPosition = cell.toPos3();
        // The facing comes from the battle's own generator, not from the one used for planning.
        VInt angle = battle.randomGenerator.getNextRandomNumber(0, FULL_CIRCLE) * VInt.Deg2Rad;
        location.forward = MathUtils.Mul(new Rot(angle), VInt3.forward);
        location.enterMap(location.bornPosition, minDistance: 0, autoPadding: true);
        // Boss buffs need a hunting level, a configured buff list and a boss, and come after the
        // monster has entered the map.
        if (battle.floor.isHuntingLevel() && battle.floor.bossBuff is { } buffs && MonsterInfoReader.getInstance().isBoss(monster.id))
            foreach (uint buff in buffs)
                monster.buff.tryAdd(buff, level: 1);
    }

    private readonly record struct TriggerAreaSpawnInfo(TriggerAreaInfo areaInfo, MapConfigArea configInfo);

    /// <param name="spawnPosition">A cell of the floor.</param>
    private readonly record struct MonsterSpawnInfo(VInt2 spawnPosition, uint monsterID);
}
