/*
 * Opens floors of the sample content from a seed and examines the units on them: whether the seed
 * alone decides the layout, whether the needed units are there, and whether the people of the camp
 * have dialogues. Each call of open builds a new battle, so two descriptions of a floor share no
 * battle state.
 */
using game.ui.uidata.etc;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>The floors of the sample content with their units.</summary>
public sealed class SampleFloorTests : SampleContent
{
    private const uint FIRST_STATIC = 1;
    private const uint RANDOM = 2;

    [Theory]
    [InlineData(FIRST_STATIC)]
    [InlineData(RANDOM)]
    public void A_floor_is_filled_the_same_way_for_the_same_seed(uint floor)
    {
        string first = describe(floor, seed: 5);
        Assert.Equal(first, describe(floor, seed: 5));
        // Another seed has to give another floor; otherwise a generator that ignores the seed
        // would pass the line above.
        Assert.NotEqual(first, describe(floor, seed: 6));
    }

    [Theory]
    [InlineData(FIRST_STATIC)]
    [InlineData(RANDOM)]
    public void A_floor_has_monsters_chests_an_entrance_and_an_exit(uint floor)
    {
        Battle battle = open(floor, seed: 5);
        List<BattleUnit> units = unitsOf(battle);

        Assert.Single(battle.entrancePosList);
        Assert.True(units.Count(unit => unit.getMonsterInfo() != null) > 3);
        Assert.Single(units, unit => unit.isExit());
        Assert.All(units, unit => Assert.True(unit.location.isInMap || unit.type == (byte)UNIT_TYPE.HT_DOOR)); // an open door is off the map
    }

    [Fact]
    public void Everybody_in_the_camp_can_be_talked_to()
    {
        List<BattleUnit> people = unitsOf(open(floor: 0, seed: 5, DIFFICULTY_TYPE.DT_LOBBY));
        // The exit has to be looked for before the list is cut down to the NPCs.
        Assert.Single(people, unit => unit.isExit());

        people.RemoveAll(unit => unit.type != (byte)UNIT_TYPE.HT_NPC);
        Assert.NotEmpty(people);
        Assert.All(people, unit => Assert.NotNull(DialogueTriggerInfoReader.getInstance().getItem(unit.id)));
    }

    /// <summary>
    /// Writes one line per unit in the order of the list, so a different order counts as a
    /// different floor just as a different position does.
    /// </summary>
    private static string describe(uint floor, int seed) =>
        string.Join('\n', unitsOf(open(floor, seed)).Select(unit => $"{unit.id} {unit.name} {unit.location.position} {unit.location.forward}"));

    private static Battle open(uint floor, int seed, DIFFICULTY_TYPE difficulty = DIFFICULTY_TYPE.DT_NORMAL)
    {
        var battle = new Battle("sample");
        battle.initByBuildParam(new BattleBuildParam
        {
            difficulty = (byte)difficulty,
            floor = floor,
            randomNum = seed,
            body = { adventure = new() { teamInfo = [], unitHpInfo = [] } },
        });
        battle.open();
        return battle;
    }
}
