/*
 * Turns the configuration of a stage into pending spawns without creating a unit. preSpawnMonster
 * rolls the trigger areas first, then draws monster areas by weight and hands each one to
 * deployMonster with a budget. For each monster, deployMonster refills m_monsterRandomPool through
 * fillPool and then calls pick, which relies on that fresh content. The plans of successive stages
 * add up in m_triggerAreaSpawnList and m_monsterSpawnList until spawn() uses and clears them.
 */
namespace brav.vrk.battle.logic.map;

// Every peer builds the same floor from the same seed, so the number and order of the draws must not change.
public sealed partial class SpawnMonsterControl
{
    private const string NO_AREA = "没有编辑与areaID相对应的地图数据,areaId: ";
    private const string NO_RACE = "没有配置怪物种族 ";
    private const string NOTHING_FITS = "随机组内 没有符合花费的怪物组了,当前剩余cost ";

    /// <summary>The monsters that still fit the budget.</summary>
    private readonly List<MonsterGroupWeightInfo> m_monsterRandomPool = [];

    /// <summary>Plans the monsters of one stage.</summary>
    public void preSpawnMonster(
        int tileIndex, string stageName, FloorConfigInfo floor, MapInfo stage, MapConfigInfo data, int xOffset, int yOffset, SubtractiveRandom random)
    {
        // This must stay ahead of the loop, because it takes its draws from the same random. The
        // name becomes areaInfo.name, the prefix by which a trigger area later finds its doors.
        planTriggerAreas($"{tileIndex}_{stageName}", stage, data, xOffset, yOffset, random);

        // Once true, it blocks further rare rolls, so a stage gets at most one rare deployment.
        bool hasRareGroup = false;
        foreach (DistributedInfo entry in drawAreas(stage, random))
        {
            // The budget is a sum of costs, not a head count: 5 can buy one monster of cost 3 and
            // one of cost 2.
            int budget = random.next((int)entry.monsterMinNum, (int)entry.monsterMaxNum);
            MapConfigArea? area = findMonsterArea(data, entry.areaID);
            debuger.assert(area != null, $"{NO_AREA}{entry.areaID} mapInfo id {stage.id}");
            debuger.assert(entry.raceList.Count > 0, $"{NO_RACE}{entry.areaID} mapInfo id {stage.id}");
            byte race = entry.raceList[random.next(0, entry.raceList.Count)];
            MonsterGroupDetail? group = MonsterGroupInfoReader.getInstance().getGroupDetailInfo(floor.monsterGroup, race);
            debuger.assert(group != null, $"monster group {floor.monsterGroup} has no race {race}");
            if (group.monsterGroupRareInfo.Count == 0)
                continue;

            MonsterGroupRareInfo? normal = group.getMonsterGroupRareInfo(MONSTER_RARE_TYPE.MRT_NORMAL);
            debuger.assert(normal != null, $"race {race} of monster group {floor.monsterGroup} has no normal monsters");
            deployMonster(normal.monsterInfoList, area, stage, xOffset, yOffset, random, budget);

            if (hasRareGroup || group.getMonsterGroupRareInfo(MONSTER_RARE_TYPE.MRT_RARE) is not { } rare)
                continue;
            // The draw is made only if no rare group came before and this race has one. A rareRate
            // of 30 wins on 0 to 29.
            hasRareGroup = random.next(0, 100) < floor.rareRate;
            if (hasRareGroup)
                deployMonster(rare.monsterInfoList, area, stage, xOffset, yOffset, random, budget: 1);
        }
    }

    /// <summary>Plans monsters for an area until the budget is spent.</summary>
    public void deployMonster(
        List<MonsterGroupWeightInfo> monsters, MapConfigArea area, MapInfo stage, int xOffset, int yOffset, SubtractiveRandom random, int budget)
    {
        // The pool holds only monsters that cost no more than what is left, so the budget can't
        // drop below zero. A budget of 0 plans nothing and draws nothing.
        while (budget >= 1)
        {
            int total = fillPool(monsters, budget);
            debuger.assert(total > 0, $"{NOTHING_FITS}{budget}");
            // Each monster takes its draws in the order x, y, pick.
            VInt x = random.next(0, area.width);
            VInt y = random.next(0, area.height);
            // The offset is turned with the stage, and centerPos serves as the corner it starts
            // from.
            VInt2 offset = MapGenerator.getRotatedOffset(new VInt2(x, y), stage.rotAngle);
            MonsterGroupWeightInfo monster = pick(random.next(0, total));
            var cell = new VInt2((area.centerPos.x + offset.x).AsInt() + xOffset, (area.centerPos.z + offset.y).AsInt() + yOffset);
            m_monsterSpawnList.Add(new MonsterSpawnInfo(cell, monster.monsterId));
            budget -= monster.cost;
        }
    }

    private void planTriggerAreas(string name, MapInfo stage, MapConfigInfo data, int xOffset, int yOffset, SubtractiveRandom random)
    {
        // A set, since several entries may switch on the same area.
        var active = new HashSet<byte>();
        // One draw falls to each entry, whether or not the map data has its areas.
        foreach (TriggerAreaRandomInfo chance in stage.triggerAreaRandomInfo)
            if (random.next(0, 100) <= chance.possibility)
                active.UnionWith(chance.areaList);

        foreach (MapConfigArea area in data.mapAreas)
        {
            if ((MAP_AREA_TYPE)area.type != MAP_AREA_TYPE.MA_TRIGGER || !active.Contains(area.areaID))
                continue;
            // An angle of 270 is stored as 3, and getCheckCells multiplies it by 90 again.
            var place = new TriggerAreaInfo { name = name, xOffset = xOffset, zOffset = yOffset, rotateOffset = (byte)(stage.rotAngle / 90) };
            m_triggerAreaSpawnList.Add(new TriggerAreaSpawnInfo(place, area));
        }
    }

    private static List<DistributedInfo> drawAreas(MapInfo stage, SubtractiveRandom random)
    {
        int count = random.next((int)stage.areaMinNum, (int)stage.areaMaxNum);
        var candidates = new List<RandomItem<DistributedInfo>>();
        foreach (DistributedInfo entry in stage.MonsterDistributedInfo)
            candidates.Add(new RandomItem<DistributedInfo>(entry, (int)entry.monsterWeight));
        var drawn = new List<DistributedInfo>();
        RandomHelper.getItemsByWeight_Random(candidates, count, random, repeat: false, drawn);
        return drawn;
    }

    /// <summary>
    /// A trigger area with the same id is passed over. The id is passed as an argument so that the
    /// static lambda captures nothing.
    /// </summary>
    private static MapConfigArea? findMonsterArea(MapConfigInfo data, uint id) => data.mapAreas.findFirst(
        id, static (area, id) => (MAP_AREA_TYPE)area.type == MAP_AREA_TYPE.MA_MONSTER && area.areaID == id);

    /// <returns>The total weight of the monsters that fit.</returns>
    private int fillPool(List<MonsterGroupWeightInfo> monsters, int budget)
    {
        m_monsterRandomPool.Clear();
        int total = 0;
        foreach (MonsterGroupWeightInfo monster in monsters)
        {
            if (monster.cost > budget)
                continue;
            m_monsterRandomPool.Add(monster);
            total += monster.monsterWeight;
        }
        return total;
    }

    /// <summary>The first entry wins one outcome more than its weight, and the last entry one less.</summary>
    private MonsterGroupWeightInfo pick(int drawn)
    {
        // With weights 3 and 2 the draws run from 0 to 4: 0 to 3 leave zero or less at once and
        // give the first entry, while 4 leaves 1 and moves on to the second. A draw above the
        // total weight would run past the end.
        int index = 0;
        while ((drawn -= m_monsterRandomPool[index].monsterWeight) > 0)
            index++;
        return m_monsterRandomPool[index];
    }
}
