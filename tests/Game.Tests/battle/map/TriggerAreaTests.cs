/*
 * Checks trigger areas: which units they track, when their conditions fire, what their operations
 * do to doors, and which cells they cover. Most tests register one area through place or add, move
 * units with the fixture's helpers and call runAreas, which advances the control by one logic
 * frame and reports whether the first rule fired. The field area keeps the registered instance, so
 * its counters and units can still be read after the control has dropped it. The rotation test
 * spawns its area directly instead.
 */
using brav.core;
using brav.vrk.battle.logic.map;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.map;

public class TriggerAreaTests : BattleFixture
{
    private const uint DOOR = 3;
    private const byte AREA = 9;

    private readonly Map ground;
    private TriggerArea? area;

    public TriggerAreaTests()
    {
        EventModule.getInstance().start();
        ground = battle.getControl<MapControl>()!.getMap();
        monster.camp.type = (byte)CAMP_TYPE.CT_MONSTER;
        hero.attribute.hp = monster.attribute.hp = 100;
    }

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(DOOR, UNIT_TYPE.HT_DOOR)];

    /// <summary>
    /// Each character of the expected string is one frame: empty area, monster entered, monster
    /// staying, monster moved within the area, monster gone, still gone. The camp count fires in
    /// the first frame after the monster left, one frame longer than the unit count. The stay
    /// condition needs two frames, so it first fires in the second frame of the stay.
    /// </summary>
    [Theory]
    [InlineData(MAP_TRIGGER_CONDITION_TYPE.MTCT_ENTER, ".1....")]
    [InlineData(MAP_TRIGGER_CONDITION_TYPE.MTCT_EXIT, "....1.")]
    [InlineData(MAP_TRIGGER_CONDITION_TYPE.MTCT_UNIT_CNT, ".111..")]
    [InlineData(MAP_TRIGGER_CONDITION_TYPE.MTCT_CAMPUNIT, ".1111.")]
    [InlineData(MAP_TRIGGER_CONDITION_TYPE.MTCT_RACESTAY, "..11..")]
    [InlineData(MAP_TRIGGER_CONDITION_TYPE.MTCT_PLACEHOLDER, "......")]
    public void Conditions_fire_as_units_enter_stay_and_leave(MAP_TRIGGER_CONDITION_TYPE type, string expected)
    {
        cell(7, 7).enter(Wall.Instance); // listed in the area, but without a camp
        // Every body is filled in at once and type alone decides which one counts, so all cases
        // share this rule.
        place(new MapTriggerCondition
        {
            type = (byte)type,
            body =
            {
                enter = new() { type = (byte)UNIT_TYPE.HT_WILDLING },
                exit = new() { type = (byte)UNIT_TYPE.HT_WILDLING },
                unitCount = new() { type = (byte)UNIT_TYPE.HT_WILDLING, opCode = 2, count = 0 },
                campUnitCount = new() { camp = (byte)CAMP_TYPE.CT_MONSTER, opCode = 0, count = 1 },
                raceStay = new() { type = (byte)UNIT_TYPE.HT_WILDLING, stayTime = 2 * LOGIC_FRAME },
            },
        });

        string fired = runAreas();
        put(monster, 5, 5);
        fired += runAreas() + runAreas();
        // Leaving and entering again between two frames goes unnoticed: neither the exit nor the
        // enter condition fires for it.
        monster.location.leaveMap();
        put(monster, 6, 6); // still inside
        fired += runAreas();
        monster.location.leaveMap();
        fired += runAreas() + runAreas();

        Assert.Equal(expected, fired);
    }

    /// <summary>
    /// An empty list follows the usual logic: AND over nothing holds, OR over nothing does not.
    /// With both conditions, AND fails because of the placeholder, and OR holds thanks to the
    /// missing door.
    /// </summary>
    [Theory]
    [InlineData(CONDITION_LOGIC_OP.CLO_AND, 0, "1")]
    [InlineData(CONDITION_LOGIC_OP.CLO_OR, 0, ".")]
    [InlineData(CONDITION_LOGIC_OP.CLO_AND, 2, ".")]
    [InlineData(CONDITION_LOGIC_OP.CLO_OR, 2, "1")]
    public void Conditions_are_combined(CONDITION_LOGIC_OP op, int count, string expected)
    {
        // No door has this tag, yet with the status left at 0 the condition holds. The OR case
        // with two conditions depends on that.
        MapTriggerCondition missingDoor = new() { type = (byte)MAP_TRIGGER_CONDITION_TYPE.MTCT_DOORSTATUS, body = { doorStatus = new() { doorTag = "none" } } };
        MapTriggerCondition never = new() { type = (byte)MAP_TRIGGER_CONDITION_TYPE.MTCT_PLACEHOLDER };
        place(new MapTriggerCondition
        {
            type = (byte)MAP_TRIGGER_CONDITION_TYPE.MTCT_MULTICOND,
            body = { multiCondition = new() { logicOp = (byte)op, conditionList = [.. new[] { never, missingDoor }.Take(count)] } },
        });

        Assert.Equal(expected, runAreas());
    }

    /// <summary>
    /// The camp decides, not just the unit type: with the player camp the monster is left out,
    /// while the hero beside it is tracked.
    /// </summary>
    [Fact]
    public void Tamed_monsters_are_not_tracked()
    {
        monster.camp.type = (byte)CAMP_TYPE.CT_PLAYER;
        place(new MapTriggerCondition { type = (byte)MAP_TRIGGER_CONDITION_TYPE.MTCT_PLACEHOLDER });
        put(monster, 5, 5);
        put(hero, 6, 5);
        runAreas();

        Assert.Equal(hero.handle, Assert.Single(area!.areaUnitData).handle);
    }

    [Fact]
    public void Units_that_are_already_inside_do_not_fire_the_enter_condition()
    {
        // The monster must be put down before the area is created. The area then lists it from the
        // start, so its first frame sees no arrival.
        put(monster, 5, 5);
        place(new MapTriggerCondition { body = { enter = new() { type = (byte)UNIT_TYPE.HT_WILDLING } } });

        Assert.Equal(".", runAreas());
        Assert.Single(area!.areaUnitData);
    }

    [Fact]
    public void Triggers_open_and_close_doors_and_an_exhausted_area_is_removed()
    {
        BattleUnit door = spawn(DOOR);
        // Doors are found by the area's name, an underscore and the tag: "0_stage" and "gate" give
        // this name.
        door.name = "0_stage_gate";
        // Closing puts the door on this cell, which lies outside the area's cells 4 to 7.
        door.location.bornPosition = new VInt3(8, 0, 8);

        fireOnce(doorStatus: 0, new() { type = (byte)MAP_TRIGGER_OP_TYPE.MTOT_CLOSE_DOOR, body = { closeDoor = new() { doorList = ["gate"] } } });
        Assert.Same(cell(8, 8), door.location.getCell());

        // Status 1 holds only because the first call closed the door, so the two calls can't be
        // swapped. The unknown tag "none" is passed over without an error.
        fireOnce(doorStatus: 1, new() { type = (byte)MAP_TRIGGER_OP_TYPE.MTOT_OPEN_DOOR, body = { openDoor = new() { doorList = ["gate", "none"] } } });
        Assert.Equal((false, VInt3.MaxValue_XZ), (door.location.isInMap, door.location.position));
        put(hero, 5, 5); // the removed areas must not react

        void fireOnce(byte doorStatus, MapTriggerOperation operation)
        {
            var condition = new MapTriggerCondition { type = (byte)MAP_TRIGGER_CONDITION_TYPE.MTCT_DOORSTATUS };
            condition.body.doorStatus = new() { doorTag = "gate", status = doorStatus };
            add(new MapTriggerDetail { condition = condition, operation = operation, triggerTimes = 1 });
            Assert.Equal("1", runAreas());
            // The rule has used its single trigger, and after one more frame the area is gone, so
            // the next call can register the same id again.
            battle.trrigerAreaControl.routine(LOGIC_FRAME);
            Assert.Null(battle.trrigerAreaControl.findTriggerArea(AREA));
        }
    }

    [Fact]
    public void An_area_follows_the_offset_and_rotation_of_its_stage()
    {
        area = TriggerArea.spawn(
            new TriggerAreaInfo { name = "", xOffset = 10, zOffset = 20, rotateOffset = 1 },
            new MapConfigArea { centerPos = new VInt3(1, 0, 4), width = 2, height = 3, type = (byte)MAP_AREA_TYPE.MA_TRIGGER, body = { trigger = new() { triggerList = [] } } },
            battle);

        // The turn swaps the sides: width 2 and height 3 cover three cells in x and two in z. The
        // order of the cells is checked too, higher z first and then rising x.
        Assert.Equal("[11,23] [12,23] [13,23] [11,22] [12,22] [13,22]", string.Join<Cell?>(' ', area.getCheckCells()));
        Assert.Same(ground.getCell(12, 22), area.getCenterCell());
        Assert.Contains(area.getRandomCell(battle.randomGenerator), area.getCheckCells());
        // An area without rules has nothing left to trigger and counts as finished at once.
        Assert.True(area.isFinished());
    }

    /// <summary>
    /// Registers a rule that is only watched through its counter. The limit of 100 lies far above
    /// the six frames of the longest test, so the area isn't removed halfway.
    /// </summary>
    private void place(MapTriggerCondition condition) =>
        add(new MapTriggerDetail { condition = condition, operation = new() { type = byte.MaxValue }, triggerTimes = 100 });

    private void add(params List<MapTriggerDetail> rules)
    {
        battle.trrigerAreaControl.addTriggerArea(
            new TriggerAreaInfo { name = "0_stage" },
            new MapConfigArea { areaID = AREA, centerPos = new VInt3(4, 0, 4), width = 4, height = 4, type = (byte)MAP_AREA_TYPE.MA_TRIGGER, body = { trigger = new() { triggerList = rules } } });
        area = battle.trrigerAreaControl.findTriggerArea(AREA);
    }

    /// <summary>"1" when the first rule fires in this frame.</summary>
    private string runAreas()
    {
        // Read before the frame, because the counter only grows and a rule may fire in several
        // frames in a row.
        byte before = area!.triggerCounter[0];
        battle.trrigerAreaControl.routine(LOGIC_FRAME);
        return area.triggerCounter[0] > before ? "1" : ".";
    }
}
