/*
 * Checks the search for a path to a cell or unit and the search for the nearest acceptable cell.
 * Both run on the fixture's map, where the constructor makes hero and monster block the cells they
 * stand in. A path search takes setParameter, optionally saveNearPath, then doFindPath, and leaves
 * its result in pathReturn. The cell search takes init, then its options, then doFindPath, which
 * returns the cell or null.
 */
using brav.vrk.battle.core;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.map.pathfinder;

namespace Game.Tests.battle.map;

public class PathTests : BattleFixture
{
    /// <summary>
    /// One shared instance serves all searches, so its parameters are set anew before each one.
    /// </summary>
    private static AStarFinderEx finder => AStarFinderEx.getInstance();
    private readonly Map ground;

    public PathTests()
    {
        ground = battle.getControl<MapControl>()!.getMap();
        hero.location.blockCell = monster.location.blockCell = true;
    }

    /// <summary>
    /// Paths leave out the start cell, and a diagonal step counts as one, so 5,5 is three steps
    /// from 2,2. With a maximum of 2 the path to 6,2 stops at 4,2.
    /// </summary>
    [Theory]
    [InlineData(5, 2, 0, 0, "3,2 4,2 5,2")]
    [InlineData(5, 5, 0, 0, "3,3 4,4 5,5")]
    [InlineData(6, 2, 0, 2, "3,2 4,2")]
    [InlineData(4, 2, 0, 5, "")] // near enough already
    [InlineData(2, 2, 2, 2, "2,1 2,0")] // too near
    public void A_path_ends_within_the_given_distances(int x, int y, int min, int max, string expected)
    {
        put(hero, 2, 2);

        finder.setParameter(hero, ground.getCell(x, y)!, min, max);

        Assert.True(finder.doFindPath());
        Assert.Equal(expected, string.Join(' ', finder.pathReturn.Select(name)));
    }

    /// <summary>There are many shortest paths, and every client has to find the same one.</summary>
    [Fact]
    public void A_path_leads_around_walls()
    {
        put(hero, 2, 2);
        // Scatters walls by a fixed formula, so the map is the same in each run. Remainders 0 to 2
        // become walls: 0,0 gives 0 and is blocked, while 3,3 gives 144 * 14 = 2016, remainder 3,
        // and stays free. Start and goal are spared, and both kinds of wall must block.
        for (int x = 0; x < STAGE_SIZE; x++)
            for (int y = 0; y < STAGE_SIZE; y++)
                if ((x * 31 + y * 17) * (x + 2 * y + 5) % 11 < 3 && (x, y) is not ((2, 2) or (37, 30)))
                    ground.getCell(x, y)!.enter(x % 2 == 0 ? Wall.Instance : LowWall.Instance);

        finder.setParameter(hero, ground.getCell(37, 30)!, 0, 0);

        Assert.True(finder.doFindPath());
        Assert.Equal(
            "3,3 4,4 3,5 2,6 2,7 3,8 4,9 5,10 6,10 7,11 8,12 9,12 10,11 11,12 12,12 13,12 14,13 15,14 15,15 14,16 13,17 13,18 14,19 15,20 " +
            "16,21 17,21 18,22 19,23 20,23 21,22 22,23 23,23 24,23 25,24 26,25 27,25 28,25 29,25 30,26 30,27 31,28 32,27 33,28 34,28 35,29 36,30 37,30",
            string.Join(' ', finder.pathReturn.Select(name)));
    }

    [Fact]
    public void A_unit_is_reached_when_it_is_next_to_the_walker()
    {
        put(hero, 2, 2);
        put(monster, 7, 2);

        // The monster blocks its own cell, so even with distances of 0 the path ends beside it at
        // 6,2.
        finder.setParameter(hero, monster, 0, 0);

        Assert.True(finder.doFindPath());
        Assert.Equal("3,2 4,2 5,2 6,2", string.Join(' ', finder.pathReturn.Select(name)));
    }

    [Fact]
    public void An_enclosed_goal_yields_only_a_partial_path()
    {
        put(hero, 10, 10);
        Cell goal = ground.getCell(15, 10)!;
        foreach (Cell? cell in goal.getNeighbors())
            cell!.enter(Wall.Instance);

        finder.setParameter(hero, goal, 0, 0);
        // Must be requested between setParameter and doFindPath. The search still fails and leaves
        // pathReturn empty, but the near path leads up to the wall at 14,10.
        finder.saveNearPath();

        Assert.False(finder.doFindPath());
        Assert.Empty(finder.pathReturn);
        Assert.Equal("11,10 12,10 13,10", string.Join(' ', finder.getNearPath().Select(name)));
    }

    [Fact]
    public void Goals_beyond_the_search_range_fail()
    {
        put(hero, 0, 0);
        // This cell is made by hand, 81 columns from the hero. In contrast to an enclosed goal, it
        // gives no partial path either.
        var far = new Cell(ground, 81, 0);

        finder.setParameter(hero, far, 0, 0);
        Assert.False(finder.doFindPath());

        finder.setParameter(hero, far, 0, 0);
        finder.saveNearPath();
        finder.doFindPath();
        Assert.Empty(finder.getNearPath());
    }

    [Fact]
    public void The_nearest_acceptable_cell_is_found()
    {
        AvailableCellFinder_AStar free = ClassObjectPool<AvailableCellFinder_AStar>.getInstance().get();
        put(monster, 5, 5);
        // The hero does not block 5,6, so that cell is refused only when checkNoCollideUnit is
        // set.
        ground.getCell(5, 6)!.enterNoCollide(hero);

        Assert.Equal("20,20", find(20, 20));
        Assert.NotEqual("5,5", find(5, 5));
        Assert.Equal(1, Utils.getCellDistance(ground.getCell(5, 5)!, ground.getCell(find(5, 5))!));
        // A checkFunc that accepts everything replaces the usual test, so even the monster's cell
        // is returned.
        Assert.Equal("5,5", find(5, 5, () => free.checkFunc = (_, _) => true));
        Assert.DoesNotContain(find(5, 5, () => (free.skipStartCell, free.checkNoCollideUnit) = (true, true)), new[] { "5,5", "5,6" });
        Assert.Equal(5, Utils.getCellDistance(ground.getCell(20, 20)!, ground.getCell(find(20, 20, () => free.minDistance = 5))!));
        // The search reaches 40 cells, so a minimum of 41 leaves no candidate.
        Assert.Equal("", find(20, 20, () => free.minDistance = 41));

        string find(int x, int y, System.Action? setOptions = null)
        {
            // The options are set after init and before the search starts.
            free.init(hero, ground.getCell(x, y)!, 40);
            setOptions?.Invoke();
            return free.doFindPath() is { } cell ? name(cell) : "";
        }
    }

    [Fact]
    public void Searches_allocate_nothing()
    {
        put(hero, 2, 2);
        var free = new AvailableCellFinder_AStar();
        // The first run makes the one-time allocations, so that only a repeated search is
        // measured. The finder is created outside search for the same reason.
        search();
        Assert.Equal(0, Allocation.Of(search));

        void search()
        {
            finder.setParameter(hero, ground.getCell(35, 30)!, 0, 0);
            Assert.True(finder.doFindPath());
            free.init(hero, ground.getCell(20, 20)!, 40);
            free.minDistance = 10;
            free.doFindPath();
        }
    }

    /// <summary>
    /// Gives the "x,y" form that the map's getCell also accepts, so a found cell can be looked up
    /// by its name.
    /// </summary>
    private static string name(Cell cell) => $"{cell.getX()},{cell.getY()}";
}
