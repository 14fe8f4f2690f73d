/*
 * Checks how battle conditions are evaluated, alone and in groups, and how a unit's exit control
 * answers floor questions. The tests reach the battle's condition control through holds, which
 * wraps a single condition built by condition. The group test calls the same control directly,
 * with one operator after another.
 */
using static ProtoC;

namespace Game.Tests.battle.core;

public class ConditionTests : BattleFixture
{
    [Fact]
    public void Dead_and_converted_monsters_count_as_killed()
    {
        BattleUnit second = spawn(MONSTER);
        // Nothing has died yet, so all three fail. Id 77 fails to the end because no unit has it:
        // an absent unit is not a killed one.
        Assert.Equal((false, false, false), (holds(DRAWING_CONDITION_TYPE.DCT_KILLALL), kills(MONSTER), kills(77)));

        monster.attribute.hp = 0;
        // One dead monster is not enough while the second with the same id still lives in an enemy
        // camp.
        Assert.False(kills(MONSTER));
        second.camp.type = (byte)CAMP_TYPE.CT_PLAYER;
        Assert.Equal((true, true, false), (holds(DRAWING_CONDITION_TYPE.DCT_KILLALL), kills(MONSTER), kills(77)));

        bool kills(uint id) => holds(DRAWING_CONDITION_TYPE.DCT_KILL_UNIT, (int)id);
    }

    [Theory]
    [InlineData(DRAWING_CONDITION_TYPE.DCT_NONE, false, true)]
    [InlineData(DRAWING_CONDITION_TYPE.DCT_GUILD_LEVEL, true, false)]
    [InlineData((DRAWING_CONDITION_TYPE)99, false, false)]
    [InlineData(DRAWING_CONDITION_TYPE.DCT_KILL_UNIT, false, true)]
    public void Some_condition_types_ignore_the_validate_flag(DRAWING_CONDITION_TYPE type, bool validate, bool expected) =>
        Assert.Equal(expected, holds(type, 77, validate));

    [Fact]
    public void Groups_combine_conditions_by_their_operator()
    {
        ConditionDetail yes = condition(DRAWING_CONDITION_TYPE.DCT_NONE), no = condition(DRAWING_CONDITION_TYPE.DCT_GUILD_LEVEL);
        string results(params ConditionDetail[] conditions) => string.Concat(Enumerable.Range(0, 3).Select(op =>
            battle.conditionCheckControl.checkConditionGroup(new ConditionGroupInfo { logicOp = (byte)op, conditions = [.. conditions] }) ? 'y' : 'n'));
        // Each letter is the result for operator 0, 1 or 2. An empty group passes for 0 and 1;
        // with one false and one true condition only 1 passes; 2 fails in all three groups.
        Assert.Equal(("yyn", "nyn", "nnn"), (results(), results(no, yes), results(no)));
    }

    [Fact]
    public void The_exit_control_tracks_reached_floors_and_readiness()
    {
        UnitExitControl exit = hero.getControl<UnitExitControl>()!;
        exit.setMaxFloor([new() { type = 1, floor = 12 }, new() { type = 2, floor = 5 }, new() { type = 1, floor = 99 }]);
        // The floor asked for must lie below the stored one: 11 passes against 12, but 12 does
        // not. The second entry of type 1, with 99, must not replace the first, and type 3 has no
        // entry, so even floor 0 fails.
        Assert.Equal(
            (true, false, true, false),
            (exit.checkMaxFloor(1, 11), exit.checkMaxFloor(1, 12), exit.checkMaxFloor(2, 4), exit.checkMaxFloor(3, 0)));
        exit.setPrepareExit();
        Assert.True(exit.isPrepareExit());
        exit.cancelPrepareExit();
        Assert.False(exit.isPrepareExit());
        Assert.Null(monster.getControl<UnitExitControl>());
    }

    private bool holds(DRAWING_CONDITION_TYPE type, int value = 0, bool validate = true) =>
        battle.conditionCheckControl.checkCondition([condition(type, value, validate)]);

    private static ConditionDetail condition(DRAWING_CONDITION_TYPE type, int value = 0, bool validate = true) =>
        new() { conditionType = (int)type, conditionValue = value, validate = validate };
}
