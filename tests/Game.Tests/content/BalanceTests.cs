using Xunit.Abstractions;
using static ProtoC;

/// <summary>A new character plays the first floors, with the real client and the local server.</summary>
public sealed class BalanceTests(ITestOutputHelper output) : ClientFixture
{
    private const int LONGEST_FLOOR = 240; // seconds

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
            playWhile(() =>
            {
                leastLife = Math.Min(leastLife, (double)hero.attribute.hp / hero.attribute.getTotalHp());
                return bot.play() || !bot.approach(stairs);
            });

            // The last monster may have died at the stairs, and its loot takes a moment to drop.
            runSeconds(2);
            playWhile(bot.play);
            output.WriteLine($"floor {floor}: {monsterCount} monsters, {seconds:0} s, level {hero.attribute.getLevel()}, life {hero.attribute.getTotalHp()} " +
                $"(least {leastLife:P0}), damage {hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.PHYSICAL_MAX_DMG)}, " +
                $"{hero.body.hero.charDetailData.gcash} gold");
            Assert.False(hero.isDead(), $"died on floor {floor}");
            Assert.False(isSealed(stairs), "the stairs are still sealed");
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
        playWhile(() => true);
        Assert.True(hero.isDead());
        output.WriteLine($"dead after {seconds:0} s");
    }

    private static bool isSealed(BattleUnit stairs) => stairs.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_SLEEP);

    /// <summary>Calls the bot every third logic frame until it returns false or the hero dies.</summary>
    private void playWhile(Func<bool> think)
    {
        while (!hero.isDead() && think())
        {
            uint next = battle.frame.currentFrame + 3;
            runUntil(() => battle.frame.currentFrame >= next || hero.isDead());
            if (seconds >= LONGEST_FLOOR)
                Assert.Fail($"floor {battle.floor.currentFloor} takes too long: {string.Join(", ", monsters.Prepend(hero).Select(describe))}");
        }
    }

    private static string describe(BattleUnit unit) => $"unit {unit.id} with {unit.attribute.hp} hp at {unit.location.position}";
}
