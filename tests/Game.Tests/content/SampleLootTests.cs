/*
 * Checks what the content pays out, partly by playing and partly by reading its tables. The played
 * tests call open, which replaces the shared battle and returns a hero, then kill monsters, open
 * chests or buy goods directly through the battle logic, without walking or fighting. The others
 * walk from monsters to reward groups to entries, which covers each possible drop without
 * depending on luck.
 */
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.map.etc;
using brav.vrk.battle.logic.randomEvent;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.common.etc;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>The game's own floors, drops and merchants together.</summary>
public sealed class SampleLootTests : SampleContent
{
    private const uint HERO = 1;
    private const int BOSS_FLOOR = 3;

    private Battle battle;

    /// <summary>
    /// Asks the current battle at each use, so it follows when open replaces the battle. It can't
    /// be used before the first open.
    /// </summary>
    private List<BattleUnit> units => unitsOf(battle);

    [Fact]
    public void On_every_floor_kills_and_chests_drop_and_merchants_offer_goods()
    {
        // Both sums run over all floors, because a single floor may well have no merchant or drop
        // nothing.
        var (dropped, offered) = (0, 0);
        foreach (FloorDetailInfo floor in FloorInfoReader.getInstance().getAllItem()[(uint)DIFFICULTY_TYPE.DT_NORMAL].details)
        {
            BattleUnit hero = open(floor.level);
            killAll(hero);
            foreach (BattleUnit chest in units.Where(unit => unit.isTreasure()))
                RewardVel.doTreatureReward(chest, hero);
            offered += battle.battleShopControl.unitShopObjects.Sum(merchant => buyEverything(hero, merchant));
            // Gives what was dropped and bought some frames to reach the map before its place is
            // checked.
            step(battle, 8);

            List<BattleUnit> drops = units.FindAll(unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_ITEM);
            Assert.All(drops, drop => Assert.True(drop.location.isInMap));
            dropped += drops.Count;
            battle.close();
        }
        Assert.True(dropped > 0 && offered > 0, $"{dropped} dropped, {offered} offered");
    }

    [Fact]
    public void The_stairs_open_when_the_boss_is_dead()
    {
        BattleUnit hero = open(BOSS_FLOOR);
        BattleUnit stairs = units.First(unit => unit.isExit());
        // The stairs must be asleep after the same 8 frames that follow the kills below, so that
        // only the deaths can explain their waking.
        step(battle, 8);
        Assert.True(isAsleep());

        killAll(hero);
        step(battle, 8);
        Assert.False(isAsleep());

        bool isAsleep() => stairs.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_SLEEP);
    }

    [Fact]
    public void Each_difficulty_pays_more_for_a_kill_than_the_one_before()
    {
        const uint WOLF = 1001;
        // Gives 60 rows, floors 1 to 20 for each of three difficulties in rising order. The first
        // reward group of the wolf holds experience, the second gold.
        var earnings = (
            from difficulty in new[] { DIFFICULTY_TYPE.DT_NORMAL, DIFFICULTY_TYPE.DT_HARD, DIFFICULTY_TYPE.DT_HELL }
            from floor in Enumerable.Range(1, 20)
            let rewards = UnitReader.getInstance().getItem(WOLF)!.rewards
            select (difficulty, floor, experience: average(rewards[0], difficulty, floor, static entry => entry.count.max),
                gold: average(rewards[1], difficulty, floor, getGold))).ToArray();
        // Pairs each row with the next one, so the last floor of a difficulty is also compared
        // with floor 1 of the following difficulty.
        foreach (var (before, after) in earnings.Zip(earnings.Skip(1)))
        {
            // Within a difficulty the pay only must not fall. A step to the next difficulty has to
            // add 3 percent: after an average of 100 on floor 20, floor 1 must give at least 103.
            double least = after.difficulty == before.difficulty ? 1 : 1.03;
            Assert.True(after.experience >= before.experience * least && after.gold >= before.gold * least, $"{before} is followed by {after}");
        }

        // A coin item has its worth in the one ChangeMoneyLogic of its skill. The sum of the
        // bounds is twice the mean, 40 for 10 to 30, which does no harm because only ratios are
        // compared.
        static int getGold(RewardBagItem coins)
        {
            var item = ItemReader.getInstance().getItem((uint)coins.body.item.itemID)!;
            var taking = SkillReader.getInstance().getItem(item.body.skill.skillID)!.getTemplates()!.OfType<ChangeMoneyLogic>().Single();
            return taking.lowerBound + taking.upperBound;
        }
    }

    /// <summary>The victory screen opens with the last kill and only leads home.</summary>
    [Theory]
    [InlineData(DIFFICULTY_TYPE.DT_HUNT)]
    [InlineData(DIFFICULTY_TYPE.DT_CHALLENGE)]
    [InlineData(DIFFICULTY_TYPE.DT_TEAMRAID)]
    [InlineData(DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE)]
    public void Nothing_is_out_of_reach_when_a_floor_ends_with_its_last_kill(DIFFICULTY_TYPE mode)
    {
        // Collects what wildlings can drop in this mode over all level bands, rare entries
        // included.
        var drops = from monster in UnitReader.getInstance().getAllItem().Values
                    where (UNIT_TYPE)monster.heroType == UNIT_TYPE.HT_WILDLING
                    from id in monster.rewards
                    from entry in RewardGroupReader.getInstance().getItem(id)!.difficultyList
                    where entry.difficulty == (byte)mode
                    from item in entry.levels.SelectMany(static band => band.rewards).SelectMany(static rate => rate.getEntries())
                    select (monster.name, item);
        // Experience, magic gas and items that are picked up by themselves need no walk after the
        // last kill; anything else would be left on the ground.
        Assert.All(drops, static drop => Assert.True((REWARD_TYPE)drop.item.type is REWARD_TYPE.RT_EXP or REWARD_TYPE.RT_MAGICGAS
            || ItemReader.getInstance().getItem((uint)(drop.item.body.item?.itemID ?? 0)) is { autoPickUp: > 0 }, $"{drop.name}"));

        // The last entry of a floor's list of stages is taken as the place of the last kill. A
        // chest there might still be closed when the floor ends, so no random event of that stage
        // may be a chest.
        var lastStages = FloorInfoReader.getInstance().getAllItem()[(uint)mode].details.SelectMany(static floor => floor.configs)
            .Select(static config => MapInfoReader.getInstance().getItem(config.body.staticLevel.mapInfoList[^1].mapInfoID)!);
        Assert.All(lastStages, static stage => Assert.DoesNotContain(
            stage.randomEvents.SelectMany(static id => RandomEventGroupReader.getInstance().getItem(id)!.eventList),
            static entry => (RANDOM_EVENT_TYPE)entry.eventType == RANDOM_EVENT_TYPE.RET_TREATURE));
    }

    /// <summary>These floors don't end with a summation that binds, or only if they are won.</summary>
    [Theory]
    [InlineData(DIFFICULTY_TYPE.DT_HUNT)]
    [InlineData(DIFFICULTY_TYPE.DT_CHALLENGE)]
    [InlineData(DIFFICULTY_TYPE.DT_TEAMRAID)]
    [InlineData(DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE)]
    public void One_find_can_be_bound_before_the_last_kill(DIFFICULTY_TYPE mode)
    {
        foreach (FloorDetailInfo floor in FloorInfoReader.getInstance().getAllItem()[(uint)mode].details)
        {
            open(floor.level, mode);
            // Exactly one altar: none would leave the player without a binding, and a second would
            // allow two.
            Assert.Single(units, static unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_ALTAR_SOUL);
            battle.close();
        }
    }

    /// <summary>Monsters leave no items there, so the chests have to make up for them.</summary>
    [Theory]
    [InlineData(DIFFICULTY_TYPE.DT_TEAMRAID, 1, 4, ITEM_QUALITY_TYPE.LGD)]
    [InlineData(DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE, 1, 5, ITEM_QUALITY_TYPE.RARE)]
    [InlineData(DIFFICULTY_TYPE.DT_HUNT, 1, 2.5, ITEM_QUALITY_TYPE.RARE)]
    [InlineData(DIFFICULTY_TYPE.DT_HUNT, 11, 2.5, ITEM_QUALITY_TYPE.RARE)]
    public void Chests_hold_enough_where_a_floor_ends_with_its_last_kill(DIFFICULTY_TYPE mode, uint level, double leastPieces, ITEM_QUALITY_TYPE best)
    {
        const int RUNS = 40;
        List<byte> qualities = [];
        for (var run = 0; run < RUNS; run++)
        {
            // The seeds 0, 1000 and so on up to 39000 are fixed, so each test run examines the
            // same 40 floors.
            BattleUnit hero = open(level, mode, seed: run * 1000);
            foreach (BattleUnit chest in units.Where(unit => unit.isTreasure()))
                RewardVel.doTreatureReward(chest, hero);
            qualities.AddRange(units.Where(unit => unit.isItem() && unit.asItem().item.isType(ITEM_TYPE.IT_EQUIP)).Select(unit => unit.asItem().item.getQuality()));
            battle.close();
        }
        // The bound is a total over all runs: 2.5 pieces per floor mean at least 100 pieces in 40
        // runs.
        Assert.InRange(qualities.Count, leastPieces * RUNS, double.MaxValue);
        // The best quality must be met exactly, so the test fails both when it isn't reached and
        // when something better turns up.
        Assert.Equal((byte)best, qualities.Max());
    }

    /// <summary>Averages what a reward group's only draw on a floor gives.</summary>
    private static double average(uint group, DIFFICULTY_TYPE difficulty, int floor, Func<RewardBagItem, int> getWorth)
    {
        // Single and First throw if the group has no entry for the difficulty, no band for the
        // floor or more than one draw, so a change of the tables can't slip through as a wrong
        // average.
        var bands = RewardGroupReader.getInstance().getItem(group)!.difficultyList.Single(entry => entry.difficulty == (byte)difficulty).levels;
        RewardBagItem[] entries = [.. bands.First(band => band.level.check(floor)).rewards.Single().getEntries()];
        // A mean by weight: worths of 10 and 50 with weights 3 and 1 give (30 + 50) / 4 = 20. The
        // cast comes before the division, which keeps the fraction.
        return (double)entries.Sum(entry => entry.weight * getWorth(entry)) / entries.Sum(static entry => entry.weight);
    }

    /// <summary>
    /// Without a seed the level is used, so a floor looks the same on each test run. The hero is
    /// spawned after battle.open, and enters at the first entrance of the floor.
    /// </summary>
    private BattleUnit open(uint level, DIFFICULTY_TYPE mode = DIFFICULTY_TYPE.DT_NORMAL, int? seed = null)
    {
        battle = new Battle("sample");
        battle.initByBuildParam(new BattleBuildParam
        {
            difficulty = (byte)mode,
            floor = level,
            randomNum = seed ?? (int)level,
            body = { adventure = new() { teamInfo = [] } },
        });
        battle.open();
        BattleUnit hero = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(HERO)!);
        hero.open();
        hero.location.enterMap(battle.entrancePosList[0], minDistance: 0, autoPadding: true);
        return hero;
    }

    private void killAll(BattleUnit hero)
    {
        // The hero is passed as the killer, so that the deaths count as his.
        foreach (BattleUnit monster in units.Where(WarningControl.shouldTreatAsMonster))
        {
            monster.attribute.hp = 0;
            monster.attribute.dead(hero, skill: null);
        }
    }

    /// <summary>The hero has no bag, so only goods that land on the ground are really sold; all are rolled.</summary>
    private int buyEverything(BattleUnit hero, UnitShopComplex merchant)
    {
        hero.asHero().charDetailData.gcash = int.MaxValue;
        // Shops without random goods add nothing. ToList fixes the offers before the purchases,
        // which could otherwise change the shops during the loop.
        var offers = merchant.shopObjects.SelectMany(shop => shop.body.random?.comodities ?? []).ToList();
        foreach (RandomShopCommodity goods in offers)
            battle.battleShopControl.purchase(hero, merchant.unitID, (int)goods.shopID, goods.randomShopItem.id, count: 1);
        // This is the number of goods offered, whether or not a purchase succeeded.
        return offers.Count;
    }
}
