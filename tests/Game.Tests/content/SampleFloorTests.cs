using game.ui.uidata.etc;
using static ProtoC;

/// <summary>The game's own floors, with all that lives on them.</summary>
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
        Assert.NotEqual(first, describe(floor, seed: 6));
    }

    [Theory]
    [InlineData(FIRST_STATIC)]
    [InlineData(RANDOM)]
    public void A_floor_has_monsters_chests_an_entrance_and_an_exit(uint floor)
    {
        var units = new List<BattleUnit>();
        Battle battle = open(floor, seed: 5);
        battle.unitPool.forEach((BattleUnit unit) => units.Add(unit));

        Assert.Single(battle.entrancePosList);
        Assert.True(units.Count(unit => unit.getMonsterInfo() != null) > 3);
        Assert.Single(units, unit => unit.isExit());
        Assert.All(units, unit => Assert.True(unit.location.isInMap));
    }

    [Fact]
    public void Everybody_in_the_camp_can_be_talked_to()
    {
        var people = new List<BattleUnit>();
        open(floor: 0, seed: 5, DIFFICULTY_TYPE.DT_LOBBY).unitPool.forEach((BattleUnit unit) => people.Add(unit));
        Assert.Single(people, unit => unit.isExit());

        people.RemoveAll(unit => unit.type != (byte)UNIT_TYPE.HT_NPC);
        Assert.NotEmpty(people);
        Assert.All(people, unit => Assert.NotNull(DialogueTriggerInfoReader.getInstance().getItem(unit.id)));
    }

    private static string describe(uint floor, int seed)
    {
        var units = new List<string>();
        open(floor, seed).unitPool.forEach((BattleUnit unit) => units.Add($"{unit.id} {unit.name} {unit.location.position} {unit.location.forward}"));
        return string.Join('\n', units);
    }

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
