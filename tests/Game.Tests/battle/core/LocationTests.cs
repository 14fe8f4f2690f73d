/*
 * Checks how units occupy, enter, leave and move between the cells of a battle map, and how
 * height, facing and saving work with that. Each test spawns units from the rows that unitRows
 * adds, puts them on the map, then reads the cells back through held and count. Both of those scan
 * the whole stage for cells whose blocking unit is the given one, so a unit that flies or doesn't
 * block shows up in getNoCollideCount instead.
 */
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.map;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.core;

public class LocationTests : BattleFixture
{
    private const uint OTHER = 900;
    private const uint DOOR = 901;
    private const uint SHADOW = 902;
    private const uint LIMB = 903;

    /// <summary>
    /// Added to a whole coordinate, this gives the middle of a cell: 5 + HALF is the centre of cell
    /// 5.
    /// </summary>
    private static readonly VInt HALF = VInt.Half;

    /// <summary>The id of each blocking monster equals its volume.</summary>
    protected override UnitInfo[] unitRows() =>
    [
        .. base.unitRows(),
        .. new ushort[] { 4, 9, 25, 49, 81, 302 }.Select(volume => solid(volume, UNIT_TYPE.HT_WILDLING, volume)),
        solid(OTHER, UNIT_TYPE.HT_WILDLING, 1),
        solid(DOOR, UNIT_TYPE.HT_DOOR, 1),
        solid(SHADOW, UNIT_TYPE.HT_SHADOW, 1),
        solid(LIMB, UNIT_TYPE.HT_LIMB, 25),
    ];

    /// <summary>
    /// Volume 4 is a square of two by two that grows from the entered cell towards higher x and y.
    /// Volumes 9 and 25 are diamonds around it, with 5 cells up to distance 1 and 13 up to distance
    /// 2. Volume 302 fills two columns of three.
    /// </summary>
    [Theory]
    [InlineData(OTHER, "5,5")]
    [InlineData(4, "5,5 5,6 6,5 6,6")]
    [InlineData(9, "4,5 5,4 5,5 5,6 6,5")]
    [InlineData(25, "3,5 4,4 4,5 4,6 5,3 5,4 5,5 5,6 5,7 6,4 6,5 6,6 7,5")]
    [InlineData(302, "5,5 5,6 5,7 6,5 6,6 6,7")]
    public void Units_take_up_cells_by_their_size(uint id, string cells)
    {
        BattleUnit unit = spawn(id);

        Assert.True(unit.location.enterMap(new VInt3(5, 0, 5), minDistance: 0, autoPadding: true));
        Assert.Equal(cells, held(unit));

        // Closing a unit must release its cells as well, or they would stay blocked by a unit that
        // is gone.
        unit.close();
        Assert.Equal("", held(unit));
        Assert.False(unit.location.isInMap);
    }

    [Fact]
    public void A_unit_enters_on_the_nearest_free_cell()
    {
        BattleUnit first = spawn(OTHER), second = spawn(OTHER), third = spawn(OTHER), big = spawn(4), lost = spawn(OTHER);
        var corner = new VInt3(3, 0, 4);

        Assert.True(first.location.enterMap(corner, 0, autoPadding: true));
        Assert.Equal(new VInt3(3 + HALF, 0, 4 + HALF), first.location.position);
        // A unit that is already on the map can't enter again, even at the same place.
        Assert.False(first.location.enterMap(corner, 0, autoPadding: true));

        // The first unit holds the corner cell, so the second has to be given a neighbour and
        // stands at that cell's own position.
        Assert.True(second.location.enterMap(corner, 0, autoPadding: false));
        Assert.True(second.location.getCell()!.isInNeighbourRange(corner));
        Assert.Equal(second.location.getCell()!.toPos3(), second.location.position);

        // With a minDistance of 2 even the free cell 20,20 is passed over, and the unit lands
        // exactly two cells away.
        Assert.True(third.location.enterMap(new VInt3(20, 0, 20), minDistance: 2, autoPadding: false));
        Assert.Equal(2, Utils.getCellDistance(cell(20, 20), third.location.getCell()!));

        Assert.True(big.location.enterMap(new VInt3(30, 0, 30), 0, autoPadding: true));
        // The square covers cells 30 and 31, so its middle is x = 31. The position stays a
        // fraction below that, which keeps it inside cell 30, the cell the unit is registered in.
        Assert.Equal((cell(30, 30), 31 - VInt.EN3), (big.location.getCell(), big.location.position.x));

        // A failed entry must leave no cell behind, so that the same unit can still enter
        // elsewhere afterwards.
        Assert.False(lost.location.enterMap(new VInt3(-1, 0, 4), 0, autoPadding: false));
        Assert.Null(lost.location.getCell());
        Assert.True(lost.location.enterMap(corner, 0, autoPadding: false));
    }

    [Fact]
    public void Entering_a_cell_depends_on_the_unit_and_on_the_occupant()
    {
        BattleUnit monsterInTheWay = place(OTHER, 5, 5), door = place(DOOR, 6, 5);
        cell(7, 5).enter(LowWall.Instance);
        BattleUnit solid = spawn(OTHER), big = spawn(4), bird = spawn(OTHER), limb = spawn(LIMB);
        bird.location.fly = true;
        limb.location.blockCell = false;

        // Gives one letter for each of five cells in a row: free, monster, door, low wall, and one
        // past the last column of the stage.
        string mayEnter(BattleUnit unit) =>
            string.Concat(new[] { cell(4, 5), cell(5, 5), cell(6, 5), cell(7, 5), cell(STAGE_SIZE, 5) }
                .Select(place => unit.location.testEnterCell(place) ? 'y' : 'n'));

        Assert.Equal("ynnnn", mayEnter(solid));
        // Even the free cell 4,5 is refused, since a unit of volume 4 would also need 5,5, where
        // the monster stands.
        Assert.Equal("nnnnn", mayEnter(big));
        Assert.Equal("yyyyn", mayEnter(bird));
        Assert.Equal("yynnn", mayEnter(hero)); // non-blocking units pass monsters, but not doors
        Assert.Equal("yyyyy", mayEnter(limb));
        // A limb of volume 25 that doesn't block may hang over the edge of the map. The blocking
        // unit of the same volume is refused at 1,1, because it reaches two cells out, to -1.
        Assert.True(limb.location.testEnterCell(cell(0, 0)));
        Assert.False(spawn(25).location.testEnterCell(cell(1, 1)));
        // testEnterCell only asks: after all these calls the occupants are unchanged.
        Assert.Same(door, cell(6, 5).getCellUnit());
        Assert.Same(monsterInTheWay, cell(5, 5).getCellUnit());
    }

    [Fact]
    public void The_largest_units_push_others_out_of_their_cells()
    {
        BattleUnit first = place(OTHER, 10, 10), second = place(4, 12 + HALF, 10 + HALF), door = place(DOOR, 11, 11);
        BattleUnit giant = place(49, 10, 10);

        Assert.Same(giant, cell(10, 10).getCellUnit());
        Assert.Same(door, cell(11, 11).getCellUnit());
        Assert.All([first, second], unit => Assert.True(unit.location.isInMap));
        // A volume of 49 reaches three cells out and covers 1 + 4 + 8 + 12 = 25 cells. The door at
        // 11,11 can't be pushed and keeps its own, which leaves 24. The two pushed units must
        // still hold their full 1 and 4 cells elsewhere.
        Assert.Equal((24, 1, 4), (count(giant), count(first), count(second)));

        // The largest units don't push each other, which would never end.
        BattleUnit larger = place(81, 10, 12);
        Assert.Equal((24, true), (count(giant), giant.location.isInMap));
        // A volume of 81 would cover 41 cells on open ground. The giant keeps its 24, so the
        // newcomer gets fewer than 41 but at least one.
        Assert.InRange(count(larger), 1, 40);

        giant.location.leaveMap();
        larger.location.leaveMap();
        Assert.Equal((0, 0), (count(giant), count(larger)));

        // A unit that doesn't block is listed in its cells apart from the blocking one, so leaving
        // has to clear that list too.
        giant.location.blockCell = false;
        giant.location.enterMap(new VInt3(30, 0, 30), 0, autoPadding: false);
        giant.location.leaveMap();
        Assert.Equal(0, cell(30, 30).getNoCollideCount());
    }

    /// <summary>
    /// Volume 4 at 5,5 also covers 6,6. Towards 9,9 its nearest cell is therefore 6,6, and it can
    /// stop at 8,8, from where its square includes 9,9. Towards 1,5 it gains nothing, as it doesn't
    /// extend to lower x. For volume 25 the nearest cell is one step out, but the goal lies two
    /// cells short of the target.
    /// </summary>
    [Theory]
    [InlineData(OTHER, 9, 1, "5,5", "9,1")]
    [InlineData(4, 1, 5, "5,5", "1,5")]
    [InlineData(4, 9, 9, "6,6", "8,8")]
    [InlineData(9, 1, 9, "4,6", "2,8")]
    [InlineData(25, 9, 5, "6,5", "7,5")]
    [InlineData(81, 5, 0, "5,4", "5,2")]
    public void Big_units_reach_further(uint id, int x, int y, string nearest, string goal)
    {
        var rule = Utils.getLocationHandler(spawn(id));
        Assert.Equal($"[{nearest}]", rule.getNearCell(cell(5, 5), cell(x, y)).ToString());
        Assert.Equal($"[{goal}]", rule.getTargetNearCell(cell(5, 5), cell(x, y)).ToString());
    }

    [Fact]
    public void A_hero_slides_along_the_middle_of_its_cell()
    {
        hero.location.blockCell = true;
        Assert.True(hero.location.enterMap(new VInt3(5 + HALF, 0, 5 + HALF), 0, autoPadding: false));
        cell(7, 5).enter(LowWall.Instance);

        Assert.True(hero.location.setPosition(hero.location.position, new VInt3(9, 0, 5 + HALF)));
        // The wall in cell 7 stops the hero in the middle of cell 6, not at the border between
        // them. From there the smallest step towards the wall is refused and one away from it is
        // allowed.
        Assert.Equal(new VInt3(6 + HALF, 0, 5 + HALF), hero.location.position);
        Assert.False(hero.location.testMove(new VInt3(6 + HALF + VInt.EN1, 0, 5 + HALF)));
        Assert.True(hero.location.testMove(new VInt3(6 + HALF - VInt.EN1, 0, 5 + HALF)));

        BattleUnit beast = place(OTHER, 5 + HALF, 8 + HALF);
        cell(7, 8).enter(LowWall.Instance);
        Assert.False(beast.location.setPosition(cell(7, 8).getCenterPos3()));
        Assert.False(beast.location.setPosition(beast.location.position, new VInt3(9, 0, 8 + HALF)));
        // A result of false doesn't mean that the unit stayed where it was: the beast started in
        // cell 5 and has advanced to cell 6, the last one before the wall.
        Assert.Same(cell(6, 8), beast.location.getCell());
    }

    [Fact]
    public void Blocking_and_flying_change_how_a_unit_occupies_its_cell()
    {
        BattleUnit unit = place(OTHER, 5 + HALF, 5 + HALF), other = spawn(OTHER);
        unit.location.setBlockCell(false);
        // Without blocking, the unit still stands in the cell but moves from its single blocking
        // place to the list of the others. That frees the cell for the next unit.
        Assert.Equal((null, 1), (cell(5, 5).getCellUnit(), cell(5, 5).getNoCollideCount()));

        other.location.enterMap(new VInt3(5, 0, 5), 0, autoPadding: true);
        unit.location.setBlockCell(true);
        Assert.Equal((other, 0), (cell(5, 5).getCellUnit(), cell(5, 5).getNoCollideCount()));
        // The cell was taken in the meantime, so a unit that starts to block again must move to
        // another one instead of sharing it or driving the occupant out.
        Assert.NotSame(cell(5, 5), unit.location.getCell());
        Assert.Same(unit, unit.location.getCell()!.getCellUnit());

        unit.location.setFly(true);
        Assert.Equal((null, 1), (unit.location.getCell()!.getCellUnit(), unit.location.getCell()!.getNoCollideCount()));
    }

    [Fact]
    public void A_unit_that_is_knocked_up_rises_hovers_and_lands()
    {
        LocationControl location = hero.location;
        location.upSpeed = 160;
        location.upStayFrame = 2;
        List<int> heights = [];
        // The height is still zero before the first call, so the condition can only be tested
        // after it.
        do
        {
            location.freshHeight();
            // Converts to thousandths and adds a half, so that cutting off the fraction rounds to
            // the nearest number.
            heights.Add((location.height * 1000 + HALF).AsInt());
        }
        while (location.height > VInt.Zero);
        // The rise halves each frame: 160 + 80 + 40 + 20 = 300. After the hover the same steps
        // come back in reverse order, ending exactly on the ground.
        Assert.Equal([160, 240, 280, 300, 300, 300, 300, 280, 240, 160, 0], heights);
        Assert.Equal((0, 0), (location.upSpeed, location.upStayFrame));

        // Several limits can be held at once; removing one leaves the others in force. At the
        // scale used above, a speed of 4000 would lift the unit to 4, so the remaining limit of 3
        // must cut it off.
        location.addMaxHeight(3);
        location.addMaxHeight(5);
        location.removeMaxHeight(5);
        Assert.Equal(3, location.MaxHeight);
        location.upSpeed = 4000;
        location.freshHeight();
        Assert.Equal(3, location.height);
        location.removeMaxHeight(3);
        Assert.Equal(VInt.Zero, location.MaxHeight);
    }

    /// <summary>
    /// Angles outside the circle are wrapped into it: -90 becomes 270 and 721 becomes 1. One degree
    /// of tolerance covers rounding in the direction vector.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, 30)]
    [InlineData(-90, 270)]
    [InlineData(135, 135)]
    [InlineData(721, 1)]
    [InlineData(359, 359)]
    public void Angles_become_directions_and_back(int angle, int expected) => Assert.InRange(
        LocationControl.getDegreeFromDir(LocationControl.getDirFromAngle(angle)), expected - 1, expected + 1);

    [Fact]
    public void A_unit_turns_the_short_way()
    {
        LocationControl location = spawn(OTHER).location;
        location.moveDirection = LocationControl.getDirFromAngle(270);
        location.forward = LocationControl.getDirFromAngle(10);
        // From 10 to 270 degrees it is 100 back through zero or 260 forward. Turning the long way
        // would first widen the angle between the two, so a smaller one proves the direction.
        VInt before = VInt3.Angle(location.forward, location.moveDirection);
        location.routine(1);
        Assert.True(VInt3.Angle(location.forward, location.moveDirection) < before);
        location.routine(1000);
        // A long step has to end exactly on the wanted direction, without turning past it.
        Assert.Equal(location.moveDirection, location.forward);
    }

    [Fact]
    public void A_loaded_battle_has_its_units_in_their_cells()
    {
        BattleUnit unit = place(4, 8 + HALF, 8 + HALF);
        Battle copy = load(save(battle));
        BattleUnit twin = copy.unitPool.findActiveUnit(unit.handle)!;
        Assert.Same(twin, copy.getControl<MapControl>()!.getMap().getCell(8, 8)!.getCellUnit());
        Assert.Equal(unit.location.position, twin.location.position);
        // The hero never entered the map, so loading must not give it a cell.
        Assert.Null(copy.unitPool.findActiveUnit(hero.handle)!.location.getCell());
        copy.close();
    }

    [Fact]
    public void A_load_puts_units_back_where_nothing_could_enter_now()
    {
        place(OTHER, 12, 11);
        BattleUnit door = spawn(DOOR), big = place(4, 10 + HALF, 10 + HALF), guest = spawn(OTHER);
        Assert.True(big.location.setPosition(new VInt3(11, 0, 11)));
        guest.location.blockCell = false;
        // The guest has to be there before the door. A unit that doesn't block may not enter a
        // door's cell, so a load that asked for permission again would move or lose the guest.
        put(guest, 20, 20);
        put(door, 20, 20);

        Battle copy = load(save(battle));
        foreach (BattleUnit unit in new[] { big, guest })
        {
            LocationControl location = copy.unitPool.findActiveObject(unit.handle)!.location;
            // The cells belong to two different maps, so they are compared by their text and not
            // as objects.
            Assert.Equal((unit.location.position, unit.location.getCell()!.ToString()), (location.position, location.getCell()!.ToString()));
        }
    }

    private string held(BattleUnit unit) => string.Join(' ', cellsOf(unit).Select(cell => $"{cell.getX()},{cell.getY()}"));

    private int count(BattleUnit unit) => cellsOf(unit).Count();

    private IEnumerable<Cell> cellsOf(BattleUnit unit) =>
        from x in Enumerable.Range(0, STAGE_SIZE)
        from y in Enumerable.Range(0, STAGE_SIZE)
        where cell(x, y).getCellUnit() == unit
        select cell(x, y);

    private static UnitInfo solid(uint id, UNIT_TYPE type, ushort volume)
    {
        UnitInfo row = unitRow(id, type);
        row.volume = volume;
        row.blockCell = 1;
        // Gives these units a known turning speed, which the test of turning depends on.
        row.baseAttribute.rotateSpeed = 1000;
        return row;
    }
}
