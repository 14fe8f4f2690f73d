/*
 * Checks how events placed on stages are collected, drawn and spawned, and how the lists of weight
 * changes follow each other. A test passes the objects of one stage to collect, may call
 * rollEvents to settle entrance and exit, and then reads from spawned where units appeared. Units
 * are told apart by their x coordinate, as all objects share the same z. The constructor sets up
 * one event group per kind, and a fixed seed makes the draws repeatable.
 */
using brav.vrk.battle.core;
using brav.vrk.battle.logic.randomEvent;
using brav.vrk.common.etc;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.map;

public class RandomEventTests : BattleFixture
{
    private const uint CHEST = 20;
    private const uint EXIT = 21;
    private const uint STORE = 22;
    private const uint ENTRY = 23;

    private readonly RandomEventControl control;
    private readonly SubtractiveRandom random = new(3);

    public RandomEventTests()
    {
        // Keeps the fixture's floor 0 below the arena floors.
        GlobalConfigReader.getInstance().arena_floor = 10;
        Put(
            group(1, (RANDOM_EVENT_TYPE.RET_ENTRANCE, ENTRY)),
            group(2, (RANDOM_EVENT_TYPE.RET_EXIT, EXIT)),
            group(3, (RANDOM_EVENT_TYPE.RET_STOREHOUSE, STORE)),
            group(4, (RANDOM_EVENT_TYPE.RET_TREATURE, CHEST)));
        RandomEventGroupReader.getInstance().reload();
        control = battle.getControl<RandomEventControl>()!;
        control.stop();
    }

    /// <summary>
    /// The units named by the event groups need rows of their own to be spawned.
    /// </summary>
    protected override UnitInfo[] unitRows() =>
    [
        .. base.unitRows(),
        .. new[] { CHEST, EXIT, STORE, ENTRY }.Select(id => unitRow(id, UNIT_TYPE.HT_EVENT)),
    ];

    [Fact]
    public void A_floor_needs_an_entrance()
    {
        collect(item(CHEST, 4, 1));
        // The 9 is the ID of the stage's map info, and both counts are 0 because only a chest was
        // collected.
        Assert.Equal(
            "该层配置有问题, floor :0, dufficulty :0, option :0 infolist 9 exit_count 0 entrace_count 0",
            Assert.ThrowsAny<Exception>(() => control.rollEvents(random)).Message);
    }

    [Theory]
    [InlineData(new[] { 5, 15, 10 }, 15)] // all are near, so the farthest is chosen
    [InlineData(new[] { 5, 30, 10 }, 30)]
    public void The_exit_lies_far_from_the_entrance(int[] exits, int expected)
    {
        collect(item(ENTRY, 1, 1));
        // Each exit is collected as a stage of its own. In a single call they would share group 2,
        // and only one position would be drawn.
        foreach (int place in exits)
            collect(item(EXIT, 2, 1 + place));
        control.rollEvents(random);
        Assert.Equal([new VInt3(1, 0, 1)], battle.entrancePosList);

        // Exits are given as distances from the entrance at x = 1, so distance 15 is found at x =
        // 16.
        Assert.Equal([expected + 1], spawned(spawnExit: true));
        Assert.Empty(spawned(spawnExit: false));
    }

    [Fact]
    public void Only_adventures_have_a_storehouse_and_only_one()
    {
        collect(item(STORE, 3, 5));
        Assert.Empty(spawned(spawnExit: true));

        // The battle type must be set before the storehouses are collected again. Of the two that
        // follow, only the first, at x = 5, is spawned.
        battle.battleBuildParam.type = (byte)BATTLEFIELD_TYPE.BFT_ADVENTURE;
        collect(item(STORE, 3, 5));
        collect(item(STORE, 3, 8));
        Assert.Equal([5], spawned(spawnExit: true));
    }

    [Fact]
    public void Each_group_spawns_at_one_of_its_positions_and_is_counted()
    {
        int before = battle.randomEventCount;
        // The two chests of group 4 compete for one spawn, and the chest of group 0 appears where
        // it was placed without being counted. The exit in group 4 is not a candidate, and group 7
        // is not among the stage's groups.
        collect(item(CHEST, 4, 5), item(CHEST, 4, 8), item(CHEST, 0, 12), item(EXIT, 4, 14), item(CHEST, 7, 16));
        Assert.Equal(before + 1, battle.randomEventCount);
        int[] places = spawned(spawnExit: true);
        Assert.Equal((2, 12), (places.Length, places[0]));
        Assert.Contains(places[1], new[] { 5, 8 });
    }

    [Fact]
    public void Weight_changes_run_through_the_newbie_opening_and_global_lists()
    {
        Put(new NewbieWeightChangeInfo { id = 1, changeInfos = [] }, new NewbieWeightChangeInfo { id = 2, changeInfos = [] });
        Put(new OpeningWeightChangeInfo { id = 1, changeInfos = [] });
        Put(new GlobalWeightChangeInfo { id = 1, changeInfos = [] }, new GlobalWeightChangeInfo { id = 2, changeInfos = [] });
        NewbieWeightChangeInfoReader.getInstance().reload();
        OpeningWeightChangeInfoReader.getInstance().reload();
        GlobalWeightChangeInfoReader.getInstance().reload();
        BattleBuildParam param = newParam();
        // The opening index is left at 0 to show that the control starts it at 1 by itself.
        param.createrData.newbieWeightChangeIndex = param.createrData.globalWeightChangeIndex = 1;
        var weights = new RandomEventWeightChangeControl(param);

        var steps = new List<string>();
        for (int i = 0; i < 6; i++)
        {
            Assert.NotNull(weights.getCurrentWeightChangeInfo());
            steps.Add($"{weights.indexType}:{weights.newbieWeightChangeIndex}{weights.openingWeightChangeIndex}{weights.globalWeightChangeIndex}");
            weights.updateSpawnCount(1);
        }

        // The digits are the newbie, opening and global index. Newbie rows 1 and 2 are used first,
        // index 3 has no row, so the opening list follows with its single row. The global list
        // comes last and starts over after row 2.
        Assert.Equal(["0:111", "0:211", "1:311", "2:321", "2:322", "2:321"], steps);
        // The control advances its own counters and does not write them back to the parameter.
        Assert.Equal((1, 0), (param.createrData.newbieWeightChangeIndex, param.createrData.openingWeightChangeIndex));
    }

    /// <returns>The x coordinates of the spawned units.</returns>
    private int[] spawned(bool spawnExit)
    {
        // New units take the slots after those in use, so the range from the old count to the new
        // one holds just what this call spawned.
        int before = battle.unitPool.Count;
        control.spawn(spawnExit);
        return [.. Enumerable.Range(before, battle.unitPool.Count - before).Select(slot => battle.unitPool.getObject(slot)!.location.position.x.AsInt())];
    }

    /// <summary>
    /// Collects the objects of one stage, with groups 1 to 4 allowed on it.
    /// </summary>
    private void collect(params List<MapConfigObject> items) => control.preSpawnRandomEvent(
        0, "stage", new MapInfo { id = 9, randomEvents = [1, 2, 3, 4] }, new MapConfigInfo { mapItems = items }, 0, 0, random);

    private static MapConfigObject item(uint unit, ushort group, int x) =>
        new() { unitID = unit, tag = "", randomGrpID = group, centerPos = new VInt3(x, 0, 1) };

    /// <summary>
    /// Makes a group with a single event, so the draw within the group can only end one way.
    /// </summary>
    private static RandomEventGroup group(uint id, (RANDOM_EVENT_TYPE type, uint unit) entry) => new()
    {
        id = id,
        groupName = "",
        eventList = [new() { eventType = (ushort)entry.type, eventID = entry.unit, eventWeight = 10, triggerRadius = 1500 }],
    };
}
