/*
 * Checks the grid of cells: joining stages into a map, finding cells by position, walking to
 * neighbours, and entering and leaving. Stages are merged one by one with their offsets, and
 * finishMergeMap then builds the cells and surrounds them with walls. A cell holds at most one
 * blocking unit and, apart from it, a list of handles of units that do not collide. Entering and
 * leaving are announced through the shared event module.
 */
using brav.core;
using brav.vrk.battle.logic.map;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.map;

public class MapTests : GameFixture
{
    [Fact]
    public void Stages_lie_side_by_side_between_walls()
    {
        var low = tile(10);
        low.getCell(2, 3)!.enter(LowWall.Instance);
        var map = new Map();

        map.mergeMap(low, 0, 0);
        map.mergeMap(tile(10), 10, 0);
        map.finishMergeMap();

        // Two stages of 10 by 10 side by side give 20 by 10, plus 40 in each direction. Walls
        // inside a stage are kept, its empty cells stay free, and the first cells beyond the edge
        // are walls.
        Assert.Equal((60, 50), (map.getXLimit(), map.getYLimit()));
        Assert.Same(LowWall.Instance, map.getCell(2, 3)!.getCellUnit());
        Assert.Null(map.getCell(19, 9)!.getCellUnit());
        Assert.Same(Wall.Instance, map.getCell(20, 9)!.getCellUnit());
        Assert.Same(Wall.Instance, map.getCell(19, 10)!.getCellUnit());
    }

    [Fact]
    public void Merging_a_stage_with_a_unit_other_than_a_wall_throws()
    {
        var stage = tile(2);
        stage.getCell(0, 0)!.enter(new BattleUnit());
        var map = new Map();
        // Merging only accepts the stage; the foreign unit is found when the merge is finished.
        map.mergeMap(stage, 0, 0);

        Assert.ThrowsAny<Exception>(map.finishMergeMap);
    }

    [Fact]
    public void Positions_map_to_cells()
    {
        Map map = tile(3);

        // Coordinates are rounded down, so -0.5 lies outside instead of in cell 0. Just below 1 is
        // still cell 0, and the height of 7 is ignored.
        Assert.Null(map.getCell(new VInt3(-VInt.Half, 0, 0)));
        Assert.Same(map.getCell(0, 2), map.getCell(new VInt3(VInt.One - VInt.FromRaw(1), 7, 2)));
        Assert.Null(map.getCell(0, 3));
        Assert.Same(map.getCell(2, 1), map.getCell("2,1"));

        Cell cell = map.getCell(1, 2)!;
        Assert.Equal((new VInt3(1, 0, 2), new VInt3(1 + VInt.Half, 0, 2 + VInt.Half)), (cell.toPos3(), cell.getCenterPos3()));
        Assert.True(cell.isInCell(cell.getCenterPos3()));
        // The range covers the cell and those around it: from 1,2 the position 2,3 is inside,
        // while x = 3 is two cells away. The largest position must count as outside too.
        Assert.True(cell.isInNeighbourRange(new VInt3(2, 0, 3)));
        Assert.False(cell.isInNeighbourRange(new VInt3(3, 0, 3)));
        Assert.False(cell.isInNeighbourRange(VInt3.MaxValue_XZ));
    }

    [Fact]
    public void Neighbours_go_round_counter_clockwise()
    {
        Map map = tile(5);
        Cell cell = map.getCell(2, 2)!;

        for (var direction = DIRECTION.DIR_RIGHT; direction < DIRECTION.DIR_COUNT; direction++)
            Assert.Equal(direction, cell.getDirection(cell.getNeighbor(direction)!));
        // The directions form a ring: the next after RIGHT_BOTTOM is RIGHT, and the one before
        // RIGHT is RIGHT_BOTTOM.
        Assert.Same(map.getCell(3, 2), cell.getNextNeighbor(DIRECTION.DIR_RIGHT_BOTTOM));
        Assert.Same(map.getCell(3, 1), cell.getPreNeighbor(DIRECTION.DIR_RIGHT));
        // Two rings make a 5 by 5 square without its centre, 24 cells. In the corner only 3 by 3
        // minus one remain, and the rest are null.
        Assert.Equal(24, cell.getNeighbors2().Distinct().Count(other => other != null && other != cell));
        Assert.Equal(DIRECTION.DIR_RIGHT_BOTTOM, Cell.getDirection(5, -3));
        // DIR_COUNT stands for no direction, as a cell has none to itself.
        Assert.Equal(DIRECTION.DIR_COUNT, cell.getDirection(cell));
        Assert.Equal(8, map.getCell(0, 0)!.getNeighbors2().Count(other => other != null));
    }

    [Fact]
    public void One_unit_blocks_a_cell_and_others_stand_in_it()
    {
        List<(bool enter, BattleUnit? unit)> steps = [];
        // The cast expects nothing but cell events, so any other event dispatched here would fail
        // the test.
        EventModule.getInstance().dispatchCenter += e => steps.Add((((CellEvent)e).enter, ((CellEvent)e).unit));
        Cell cell = tile(1).getCell(0, 0)!;
        BattleUnit first = new() { handle = new(0, 0) }, second = new() { handle = new(1, 1) };

        Assert.True(cell.enter(first));
        Assert.False(cell.enter(second));
        Assert.True(cell.enter(first));
        cell.leave();
        cell.leave();
        // The refused second unit raises no event, whereas entering again does. Leaving an empty
        // cell is announced too, with a null unit.
        Assert.Equal([(true, first), (true, first), (false, first), (false, null)], steps);

        steps.Clear();
        cell.leaveNoCollide(second);
        cell.enterNoCollide(second);
        cell.enterNoCollide(second);
        cell.leaveNoCollide(first);
        cell.leaveNoCollide(second);
        Assert.Equal([(true, second), (true, second), (false, second)], steps);
        // The list counts entries: the second unit entered twice and left once, so one handle
        // remains. Leaving without having entered raises no event.
        Assert.Equal([second.handle], cell.getNoCollideList()!);
    }

    /// <summary>
    /// Makes a bare square map; unlike a merged one it has no walls around it, so cells beyond its
    /// size are null.
    /// </summary>
    private static Map tile(int size)
    {
        var map = new Map();
        map.init(size, size, null);
        return map;
    }
}
