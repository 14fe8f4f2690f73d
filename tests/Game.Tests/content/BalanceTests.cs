using brav.resource;
using brav.vrk.battle.logic.floor;
using brav.vrk.common.etc;
using lumo.math;
using lumo.pyxo;
using Xunit.Abstractions;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>A new character plays the first floors, with the real client and the local server.</summary>
public sealed class BalanceTests(ITestOutputHelper output) : ClientFixture
{
    private const int LONGEST_FLOOR = 240; // seconds
    private const int TURN = 3; // logic frames
    private const uint GREY_WOLF = 1001;

    private static double seconds => battle.frame.currentFrame * LOGIC_FRAME / 1000.0;

    [Fact]
    public void A_beginner_who_wears_what_drops_clears_five_floors()
    {
        enterCamp();
        reportedErrors.Clear();
        goToFloor(1);
        var hasDrunk = false;
        for (var floor = 1; floor <= 5; floor++)
        {
            runSeconds(1);
            var bot = new HeroBot(battle, hero);
            BattleUnit stairs = bot.units.First(unit => unit.isExit());
            Assert.True(isSealed(stairs) || !bot.monsters.Any(monster => monster.isBoss()), "the stairs are open while the boss lives");
            int monsterCount = monsters.Count;
            double leastLife = 1;
            double bossFight = 0;
            playWhile(() =>
            {
                if (bot.monsters.Any(static monster => monster.isBoss() && monster.attribute.getHpPercent() < 100))
                    bossFight += TURN * LOGIC_FRAME / 1000.0;
                leastLife = Math.Min(leastLife, (double)hero.attribute.hp / hero.attribute.getTotalHp());
                return bot.play() || !bot.approach(stairs);
            });

            // The last monster may have died at the stairs, and its loot takes a moment to drop.
            runSeconds(2);
            playWhile(bot.play);
            output.WriteLine($"floor {floor}: {monsterCount} monsters, {seconds:0} s ({bossFight:0} with the boss), level {hero.attribute.getLevel()}, life {hero.attribute.getTotalHp()} " +
                $"(least {leastLife:P0}), damage {hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.PHYSICAL_MAX_DMG)}, " +
                $"{hero.asHero().charDetailData.gcash} gold");
            Assert.False(hero.isDead(), $"died on floor {floor}");
            Assert.False(isSealed(stairs), "the stairs are still sealed");
            if (bossFight > 0)
                Assert.InRange(bossFight, 25, 90);
            hasDrunk |= bot.hasDrunk;
            goToFloor(floor + 1);
        }
        Assert.True(hasDrunk);
        Assert.True(hero.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)!.getGenerateInfo().level > 1);
        Assert.Empty(reportedErrors);
    }

    [Fact]
    public void Wolves_find_and_kill_a_hero_who_stands_still()
    {
        enterCamp();
        goToFloor(1);
        // Out of sight, but close enough to scent the hero.
        for (var row = 0; row < 2; row++)
            spawn(GREY_WOLF, new VInt3(10, 0, row), CAMP_TYPE.CT_MONSTER);
        playWhile(() => true);
        Assert.True(hero.isDead());
        output.WriteLine($"dead after {seconds:0} s");
    }

    [Theory]
    [InlineData(DIFFICULTY_TYPE.DT_NORMAL)]
    [InlineData(DIFFICULTY_TYPE.DT_HARD)]
    [InlineData(DIFFICULTY_TYPE.DT_HELL)]
    public void Each_floor_is_a_bit_harder_than_the_one_before(DIFFICULTY_TYPE difficulty)
    {
        const double LARGEST_STEP = 1.6;
        FloorConfigInfo[] floors = [.. Enumerable.Range(1, 20).Select(floor => FloorInfoReader.getInstance().getFloorConfig((uint)difficulty, (uint)floor, option: 0)!)];
        foreach (var (before, floor) in floors.Zip(floors.Skip(1)))
        {
            Assert.InRange(floor.monsterLevel, before.monsterLevel, before.monsterLevel + 2);
            Assert.InRange(floor.monsterDefStrength, before.monsterDefStrength + 1, before.monsterDefStrength * LARGEST_STEP);
        }

        // Kinds of monsters differ in how much their attacks hurt, so these can only be compared within a group.
        foreach (var area in floors.GroupBy(static floor => floor.monsterGroup))
            Assert.Equal(area.Select(static floor => floor.monsterAtkStrength).Order(), area.Select(static floor => floor.monsterAtkStrength));
    }

    /// <summary>A path may end further away than an attack reaches, and the monster would stand there for ever.</summary>
    [Fact]
    public void Every_monster_comes_close_enough_to_attack()
    {
        enterCamp();
        goToFloor(3);
        VInt3 post = hero.location.position;
        foreach (uint id in MonsterInfoReader.getInstance().getAllItem().Keys)
        {
            foreach (BattleUnit other in monsters)
                other.action.forceDead(0, Handle.INVALID);
            if (UnitReader.getInstance().getItem(id)! is { monsterAI: "" } or { neutralAI.Length: > 0 } or { baseAttribute.physicalMaxDmg: 0 })
                continue; // stands still, waits for a hero, or is a training dummy
            BattleUnit monster = spawn(id, new VInt3(4, 0, 5), CAMP_TYPE.CT_MONSTER);
            hero.attribute.hp = hero.attribute.getTotalHp();
            runUntil(() =>
            {
                hero.location.doSetPosition(post);
                return hero.attribute.hp < hero.attribute.getTotalHp() || monster.isDead(); // spores die of their attack
            }, $"an attack of unit {id} at {monster.location.position - post}");
        }
    }

    private static bool isSealed(BattleUnit stairs) => stairs.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_SLEEP);

    /// <summary>Calls the bot once a turn until it returns false or the hero dies.</summary>
    private void playWhile(Func<bool> think)
    {
        while (!hero.isDead() && think())
        {
            uint next = battle.frame.currentFrame + TURN;
            runUntil(() => battle.frame.currentFrame >= next || hero.isDead());
            if (seconds >= LONGEST_FLOOR)
                Assert.Fail($"floor {battle.floor.currentFloor} takes too long: {string.Join(", ", monsters.Prepend(hero).Select(describe))}");
        }
    }

    private static string describe(BattleUnit unit) => $"unit {unit.id} with {unit.attribute.hp} hp at {unit.location.position}";
}
