/*
 * Lets the game's path finder and a plain A* search solve the same task on a map of 40 by 40
 * cells. Setup scatters walls, merges them into the battle's map and places the hero at (2, 2),
 * with the goal at (37, 30). Both benchmarks then search from that unchanged state and report
 * whether a way was found.
 */
using BenchmarkDotNet.Attributes;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.map.pathfinder;
using lumo.math;
using static ProtoC;

namespace Benchmarks;

/// <summary>A way of 47 steps between scattered walls, against the usual search with .NET's collections.</summary>
[InProcess]
[MemoryDiagnoser]
[HideColumns("Error", "StdDev", "RatioSD", "Gen0", "Gen1", "Median")]
public class PathBenchmarks
{
    private const int Size = 40;

    private BattleUnit hero;
    private Cell start;
    private Cell goal;

    [GlobalSetup]
    public void Setup()
    {
        var battle = new Battle("paths") { battleBuildParam = new BattleBuildParam() };
        battle.start();
        var stage = new Map();
        stage.init(Size, Size, null);
        // The formula scatters walls without a random generator, so the map is the same on each
        // run: (0, 0) gives 0 and becomes a wall, (1, 0) gives 186 % 11 = 10 and stays free. Start
        // and goal are left out, since a wall there would block the search.
        for (var x = 0; x < Size; x++)
            for (var y = 0; y < Size; y++)
                if ((x * 31 + y * 17) * (x + 2 * y + 5) % 11 < 3 && (x, y) is not ((2, 2) or (37, 30)))
                    stage.getCell(x, y)!.enter(Wall.Instance);
        var map = battle.getControl<MapControl>()!.getMap();
        map.mergeMap(stage, 0, 0);
        map.finishMergeMap();

        hero = new BattleUnit(UNIT_TYPE.HT_HERO);
        hero.setBattle(battle);
        hero.start();
        // The hero enters only after the merge is finished. The first and third coordinates select
        // the cell.
        hero.location.enterMap(new VInt3(2, 0, 2), 0, false);
        (start, goal) = (map.getCell(2, 2)!, map.getCell(37, 30)!);
    }

    [Benchmark]
    public bool Path()
    {
        var finder = AStarFinderEx.getInstance();
        // The finder is a shared instance, so the task is set again before each search.
        finder.setParameter(hero, goal, 0, 0);
        return finder.doFindPath();
    }

    [Benchmark(Baseline = true)]
    public bool UsualPath()
    {
        var open = new PriorityQueue<Cell, int>();
        var costs = new Dictionary<Cell, int> { [start] = 0 };
        var parents = new Dictionary<Cell, Cell>();
        var closed = new HashSet<Cell>();
        open.Enqueue(start, 0);
        while (open.TryDequeue(out var cell, out _))
        {
            if (cell == goal)
                return true;
            // PriorityQueue can't lower a priority, so a cell with an improved cost is queued
            // again. Its older entries are dropped here.
            if (!closed.Add(cell))
                continue;
            foreach (var neighbor in cell.getNeighbors())
            {
                if (neighbor == null || closed.Contains(neighbor) || !neighbor.testEnter(hero))
                    continue;
                // A straight step costs 10 and a diagonal one 14, close to 10 times the square
                // root of 2.
                var cost = costs[cell] + (neighbor.getX() == cell.getX() || neighbor.getY() == cell.getY() ? 10 : 14);
                if (costs.TryGetValue(neighbor, out var before) && before <= cost)
                    continue;
                costs[neighbor] = cost;
                parents[neighbor] = cell;
                open.Enqueue(neighbor, cost + Estimate(neighbor));
            }
        }
        return false;
    }

    /// <summary>What the game's own search adds: crowded cells are avoided.</summary>
    private int Estimate(Cell cell)
    {
        var crowd = 0;
        foreach (var neighbor in cell.getNeighbors())
            if (neighbor?.getCellUnit() is { } unit && unit != hero)
                crowd++;
        // Fifteen for each row and column still to go, plus 30 for each neighbouring cell held by
        // another unit. From the start that is 15 * (35 + 28) = 945 without a crowd, more than the
        // 28 * 14 + 7 * 10 = 462 of an open way, so the search presses towards the goal and
        // doesn't guarantee the cheapest way.
        return cell == goal ? 0 : 15 * (Math.Abs(cell.getX() - goal.getX()) + Math.Abs(cell.getY() - goal.getY())) + 30 * crowd;
    }
}
