/*
 * Checks the stages as data and as parts of whole floors. The first tests load the collision grid
 * of a stage with MapGenerator.fillMapCollideData and compare it with its scene, its declared open
 * sides and the units placed on it; others open a floor and look at the joined map. In a grid the
 * cell (x, y) has the index x * size + y, and 0 means that it is free.
 */
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.map.etc;
using brav.vrk.battle.logic.randomEvent;
using brav.vrk.common.etc;
using Engine;
using lumo.math;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>The game's own stages.</summary>
public sealed class SampleMapTests : SampleContent
{
    private Battle battle;

    [Fact]
    public void Every_stage_has_a_grid_a_scene_and_the_declared_open_sides()
    {
        foreach (MapInfo stage in MapInfoReader.getInstance().getAllItem().Values)
        {
            MapConfigInfo? ground = null;
            MapGenerator.fillMapCollideData(stage.assetPath, ref ground);
            int size = LandformInfoReader.getInstance().getItem(stage.type)!.size;
            // The grid must be a square of the size that its landform declares, because the index
            // computed below relies on it.
            Assert.Equal((size, size), (ground!.width, ground.height));
            Assert.NotNull(AssetStore.Load<Node>($"Prefab/Stage/{stage.assetPath}"));
            // No cell that a placed unit occupies may be a wall. This is checked before the grid
            // is rotated below.
            foreach (MapConfigObject item in ground.mapItems)
                foreach (VInt3 cell in MapGenerator.getOccupiedCells(UnitReader.getInstance().getItem(item.unitID)!, item))
                    Assert.True(ground.cellData[cell.x.AsInt() * size + cell.z.AsInt()] == 0, $"{item.tag} stands in a wall of {stage.assetPath}");

            ground.rotate(stage.rotAngle);
            int middle = size / 2;
            // Looks at the middle of each side in the order of connectCode: highest x, lowest y,
            // lowest x, highest y. With a size of 16 these are (15, 8), (8, 0), (0, 8) and (8,
            // 15).
            int[] sides = [cellAt(size - 1, middle), cellAt(middle, 0), cellAt(0, middle), cellAt(middle, size - 1)];
            // An open side is 1 in the code but 0 in the grid, so the code 1, 0, 0, 1 expects the
            // cells 0, 1, 1, 0.
            Assert.Equal(stage.connectCode.Select(open => open == 0 ? 1 : 0), sides);

            int cellAt(int x, int y) => ground.cellData[x * size + y];
        }
    }

    /// <summary>A stage names the units that a place can turn into. One that no stage names would never appear.</summary>
    [Fact]
    public void Every_random_event_has_a_place_on_some_stage()
    {
        HashSet<(ushort, uint)> placed = [];
        foreach (MapInfo stage in MapInfoReader.getInstance().getAllItem().Values)
        {
            MapConfigInfo? ground = null;
            MapGenerator.fillMapCollideData(stage.assetPath, ref ground);
            // A place counts only if the stage also lists its group among its random events. The
            // pair keeps the group, so a unit placed for one group doesn't stand in for another.
            placed.UnionWith(ground!.mapItems.Where(item => stage.randomEvents.Contains(item.randomGrpID)).Select(item => (item.randomGrpID, item.unitID)));
        }
        foreach (RandomEventGroup group in RandomEventGroupReader.getInstance().getAllItem().Values)
            foreach (RandomEventGroupItem entry in group.eventList.Where(entry => (RANDOM_EVENT_TYPE)entry.eventType != RANDOM_EVENT_TYPE.RET_NONE))
                Assert.Contains(((ushort)group.id, entry.eventID), placed);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Every_combination_of_open_sides_has_a_stage(byte kit)
    {
        // Starts at 1 because 0 would be a stage without any open side. A stage of weight 0
        // doesn't satisfy the check.
        for (int sides = 1; sides < MapInfoReader.CONNECT_CODE_MAX_VALUE; sides++)
            Assert.Contains(MapInfoReader.getInstance().getMapInfoByTypeAndCode(kit, sides)!, stage => stage.weight > 0);
    }

    [Fact]
    public void Every_floor_can_be_walked_from_end_to_end()
    {
        foreach (FloorInfo difficulty in FloorInfoReader.getInstance().getAllItem().Values)
        {
            foreach (FloorDetailInfo floor in difficulty.details)
            {
                for (int seed = 0; seed < 3; seed++)
                {
                    MapControl map = open(difficulty.id, floor.level, seed);
                    Assert.NotEmpty(map.getMapTileList());
                    Assert.Equal(0, countUnreachable(map.getMap()));
                }
            }
        }
    }

    [Fact]
    public void The_door_before_the_throne_fills_its_passage()
    {
        const uint throneFloor = 3;
        Map map = open(difficulty: 0, throneFloor, seed: 1).getMap();
        MapConfigInfo? ground = null;
        MapGenerator.fillMapCollideData("crypt/throne", ref ground);
        MapConfigObject item = ground!.mapItems.Single(item => item.tag == "door");
        UnitInfo kind = UnitReader.getInstance().getItem(item.unitID)!;
        // The door's position is relative to its own stage, and this offset moves it to where the
        // throne stage begins on the floor's map.
        VInt3 corner = new(48, 0, 0);

        BattleUnit door = battle.unitPool.spawnObject(kind);
        door.open();
        Assert.True(door.location.enterMap(item.centerPos + corner, 0, false));

        // At x = 48 the passage has walls at y = 8 and y = 15, and the door must fill 9 to 14.
        // These are the 6 cells that the last line expects.
        for (int y = 8; y <= 15; y++)
            Assert.Same(y is 8 or 15 ? Wall.Instance : door, map.getCell(48, y)!.getCellUnit());
        Assert.Equal(6, MapGenerator.getOccupiedCells(kind, item).Count);
    }

    /// <summary>The door opens once the area is empty, so it would open for whoever stands in a corner outside it.</summary>
    /// <param name="count">How many stages the area covers.</param>
    [Theory]
    [InlineData("crypt/throne", 9, 1)]
    [InlineData("crypt/trial", 1, 2)]
    [InlineData("crypt/trial", 2, 3)]
    [InlineData("crypt/trial", 3, 4)]
    public void The_area_that_opens_a_door_reaches_every_corner(string stage, byte areaID, int count)
    {
        MapConfigInfo? ground = null;
        MapGenerator.fillMapCollideData(stage, ref ground);
        MapConfigArea area = ground!.mapAreas.Single(area => area.areaID == areaID);
        // Despite its name, centerPos is used as the lowest corner: the area covers x from left to
        // left + width - 1, and y likewise.
        int left = area.centerPos.x.AsInt(), bottom = area.centerPos.z.AsInt();
        // Leaves out the outermost cells. With stages 16 wide and a count of 3, x runs from 1 to
        // 46. Only the first stage has its grid at hand, so walls excuse a cell there, while
        // beyond it the area must cover each cell.
        for (int x = 1; x < (ground.width * count) - 1; x++)
            for (int y = 1; y < ground.height - 1; y++)
                Assert.True((x < ground.width && ground.cellData[x * ground.width + y] != 0)
                    || (x >= left && x < left + area.width && y >= bottom && y < bottom + area.height), $"{x},{y}");
    }

    /// <summary>
    /// Opens only the map control and not the whole battle, so units that a test needs have to be
    /// spawned by it. The battle stays in the field for that purpose.
    /// </summary>
    private MapControl open(uint difficulty, uint level, int seed)
    {
        battle = new Battle("sample");
        battle.initByBuildParam(new BattleBuildParam
        {
            type = (byte)BATTLEFIELD_TYPE.BFT_LOBBY,
            difficulty = (byte)difficulty,
            floor = level,
            randomNum = seed,
            body = { lobby = new() },
        });
        var map = battle.getControl<MapControl>()!;
        map.open();
        return map;
    }

    /// <summary>
    /// Fills the map from one free cell and returns how many free cells were not reached, so 0
    /// means that the floor is one connected space. Only walls and low walls block the way.
    /// </summary>
    private static int countUnreachable(Map map)
    {
        var free = new HashSet<Cell>();
        for (int x = 0; x < map.getXLimit(); x++)
            for (int y = 0; y < map.getYLimit(); y++)
                if (map.getCell(x, y)!.getCellUnit() is not (Wall or LowWall))
                    free.Add(map.getCell(x, y)!);

        var next = new Stack<Cell>([free.First()]);
        // The set of free cells also remembers the visits: Remove fails for walls and for cells
        // already visited, so a cell pushed twice is expanded once and the loop ends.
        while (next.TryPop(out Cell? cell))
            if (free.Remove(cell))
                foreach (Cell? neighbor in cell.getNeighbors())
                    if (neighbor != null)
                        next.Push(neighbor);
        return free.Count;
    }
}
