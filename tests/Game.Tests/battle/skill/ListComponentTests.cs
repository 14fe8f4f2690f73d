/*
 * Runs UnitSorter, UnitBlocker and DataSorter directly on small lists, without waiting for a
 * template to collect them. The constructor builds three units and a running skill, which the
 * components need as context. For units, apply passes a copy of the list to the component and
 * returns what is left and what was released as texts, in which a unit is named by its hit points.
 */
using brav.vrk.battle.logic.skill.components;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.skill;

/// <summary>Components that sort and limit the lists that templates collect.</summary>
public sealed class ListComponentTests : SkillFixture
{
    private readonly List<BattleUnit> m_units;
    private readonly Skill m_skill;

    public ListComponentTests()
    {
        // Hit points name the units and are chosen with the positions so that the orders differ:
        // 50 80 20 as listed, 20 50 80 by hit points, and 50 20 80 by distance from the hero at 5
        // (0, 1 and 4).
        m_units = [hero, monster, spawn(MONSTER)];
        (int hp, int x)[] states = [(50, 5), (80, 9), (20, 6)];
        for (int i = 0; i < states.Length; i++)
        {
            m_units[i].attribute.hp = states[i].hp;
            m_units[i].location.position = new VInt3(states[i].x, 0, 0);
        }
        m_skill = run(probe("any", length: 1000))!;
    }

    [Theory]
    [InlineData(UNIT_SORT_TYPE.UST_HP, true, -1, "80 50 20", "")]
    [InlineData(UNIT_SORT_TYPE.UST_HP, false, -1, "20 50 80", "")]
    [InlineData(UNIT_SORT_TYPE.UST_HP, true, 1, "80", "20 50")]
    [InlineData(UNIT_SORT_TYPE.UST_PERCENTHP, true, 0, "", "20 50 80")]
    [InlineData(UNIT_SORT_TYPE.UST_DISTANCE, false, -1, "50 20 80", "")]
    [InlineData(UNIT_SORT_TYPE.UST_NONE, true, 2, "50 80", "20")]
    public void Units_are_sorted_then_cut(UNIT_SORT_TYPE type, bool larger, int remain, string expected, string released)
    {
        var sorter = new UnitSorter
        {
            type = (byte)type,
            ascOrder = larger,
            remainCount = remain,
            body = { distance = new() { referencer = (byte)SKILL_TARGET.ST_SELF } },
        };
        // With ascOrder set the larger value comes first. A remainCount of -1 keeps the whole list
        // and 0 keeps nothing. Units are released from the end: 80 50 20 cut to one releases 20,
        // then 50.
        Assert.Equal((expected, released), apply(sorter));
    }

    [Fact]
    public void A_random_sort_draws_two_numbers_for_each_comparison()
    {
        var sorter = new UnitSorter { type = (byte)UNIT_SORT_TYPE.UST_RANDOM };
        m_units.RemoveRange(1, 2);
        long before = battle.randomGenerator.randomTime;
        apply(sorter);
        // A single unit needs no comparison, so no number may be drawn. Draws have to be
        // predictable, as they advance the battle's shared generator.
        Assert.Equal(before, battle.randomGenerator.randomTime);

        m_units.Add(monster);
        apply(sorter);
        // Two units may take two to four comparisons, at two draws each, so the count lies between
        // 4 and 8 and is even.
        Assert.InRange(battle.randomGenerator.randomTime - before, 4, 8);
        Assert.Equal(0, (battle.randomGenerator.randomTime - before) % 2);
    }

    [Theory]
    [InlineData(1, 3, -1, true, "50 80 20", "")]
    [InlineData(1, 2, 1, true, "", "")]
    [InlineData(1, 3, 0, true, "none", "20 80 50")]
    [InlineData(1, 3, 0, false, "", "20 80 50")]
    public void A_blocker_passes_or_cuts_the_list_by_its_count(int min, int max, int remain, bool fill, string expected, string released)
    {
        var interval = new Interval { type = (byte)INTERVAL_TYPE.IT_CLOSE_CLOSE, min = min, max = max };
        // Three units fit 1 to 3 but not 1 to 2. Outside the interval the list is emptied with
        // nothing released, and createUnitIfEmpty adds nothing. Inside it, a cut to 0 releases all
        // three, and the flag then leaves one null entry, shown as "none".
        Assert.Equal((expected, released), apply(new UnitBlocker { interval = interval, remainCount = remain, createUnitIfEmpty = fill }));
    }

    [Fact]
    public void Hits_are_sorted_by_damage()
    {
        List<StatisticsInfo> hits = [.. new[] { 3, 9, 5 }.Select(damage => new StatisticsInfo
        {
            type = (byte)STATISTICS_TYPE.ST_DAMAGE,
            body = { damage = new() { damage = damage } },
        })];
        var sorter = new DataSorter { type = (byte)DATA_SORT_TYPE.DST_DAMAGE, ascOrder = true, remainCount = 2 };
        // The release callback is null although the hit of 3 is cut, so doList has to work without
        // one.
        sorter.doList(m_skill, m_skill.templates[0], hero, ref hits, null);
        Assert.Equal([9, 5], hits.Select(hit => hit.convertDamage()));
    }

    private (string list, string released) apply(SkillComponent component)
    {
        List<BattleUnit> list = [.. m_units];
        List<object> released = [];
        component.doUnitList(m_skill, m_skill.templates[0], hero, ref list, released.Add);
        return (text(list), text(released.Cast<BattleUnit>()));
    }

    private static string text(IEnumerable<BattleUnit?> units) => string.Join(' ', units.Select(unit => unit?.attribute.hp.ToString() ?? "none"));
}
