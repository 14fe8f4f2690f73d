/*
 * Tests the way from a reward table to what the heroes get: drops on the map, gas, corpses and
 * skinned carcasses. Most tests write a group with putReward, call RewardVel.doReward for a killer
 * and a victim, and inspect drops or the heroes. Others lay an orb down and run the automatic
 * pick-up, or pass a hero's belongings through text into a corpse. Walls, positions and counts are
 * chosen so that one rule decides each result.
 */
using brav.resource;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.team;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.team;

public class RewardTests : PartyFixture
{
    private const uint CARCASS = 5;
    private const uint CORPSE = 6;

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(CARCASS, UNIT_TYPE.HT_ZONGZI), unitRow(CORPSE, UNIT_TYPE.HT_CORPSE)];

    /// <summary>
    /// The team results fit a bonus of 30 % in whole draws: 10 becomes 13, while 3 stays 3 because
    /// 0.9 is cut off.
    /// </summary>
    [Theory]
    [InlineData(10, false, 10)]
    [InlineData(10, true, 13)]
    [InlineData(3, true, 3)]
    public void Each_draw_drops_on_a_cell_of_its_own_and_a_team_gets_more_draws(int count, bool isTeam, int expected)
    {
        putReward(itemEntry(ORE), count);
        if (isTeam)
            formTeam();

        Assert.True(RewardVel.doReward(1, level: 0, hero, monster));

        // Counting distinct cells checks two things at once: the number of drops, and that no two
        // of them share a cell.
        Assert.Equal(expected, drops.Select(unit => unit.location.getCell()).Distinct().Count());
        Assert.All(drops, unit => Assert.InRange(Utils.getDistance(unit, monster), 1, 3));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    [InlineData(0, -1)]
    [InlineData(-1, 0)]
    public void The_items_of_a_boss_lie_around_its_body_and_on_its_side_of_a_wall(int x, int z)
    {
        Put(new MonsterInfo { id = MONSTER, type = (byte)MONSTER_RARE_TYPE.MRT_BOSS });
        // The reader has to load its table again, or it would not know the boss row just written.
        MonsterInfoReader.getInstance().reload();
        Map map = battle.mapControl.getMap();
        BattleUnit boss = place(MONSTER, 30, 30);
        boss.location.forward = new VInt3(x, 0, z);
        // Walls off the whole column next to the boss, so an item with x above 30 would lie on or
        // behind the wall.
        for (var y = 0; y < STAGE_SIZE; y++)
            map.getCell(31, y)!.enter(Wall.Instance);
        putReward(itemEntry(ORE), count: 20);

        Assert.True(RewardVel.doReward(1, level: 0, hero, boss));

        Assert.Equal(20, drops.Count);
        Assert.All(drops, drop =>
        {
            Assert.InRange(drop.location.position.x.AsInt(), 0, 30);
            // Adding the facing measures from a point one cell behind the boss. For a boss at (30,
            // 30) facing +x the ring of 3 to 8 cells lies around (29, 30).
            Assert.InRange((drop.location.position - boss.location.position + boss.location.forward).magnitude.AsInt(), 3, 8);
        });
    }

    /// <summary>
    /// The first case asks for a group that has no row, the second for a level above the band's
    /// maximum of 9.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(1, 10)]
    public void An_unknown_group_or_level_gives_nothing(uint group, int level)
    {
        putReward(itemEntry(ORE));

        Assert.False(RewardVel.doReward(group, level, hero, monster));
    }

    [Theory]
    [InlineData(REWARD_TYPE.RT_AMULET_CREATE)]
    [InlineData(REWARD_TYPE.RT_MCASH)]
    public void What_a_floor_cannot_hold_is_neither_dropped_nor_sold(REWARD_TYPE type)
    {
        // Both bodies are filled and the type alone decides which counts. doReward still reports
        // success, so only the empty map and the null pick show that nothing was given.
        putReward(new RewardBagItem { weight = 1, type = (int)type, count = new(), body = { amuletCreate = new(), mcash = new() } });

        Assert.True(RewardVel.doReward(1, level: 0, hero, monster));

        Assert.Empty(drops);
        Assert.Null(RewardVel.pickRewardItem(1, battle));
    }

    [Theory]
    [InlineData(0, 3000)]
    [InlineData(50, 4500)]
    public void Luck_raises_the_rates(int lucky, int expected)
    {
        putReward(itemEntry(ORE), count: 10_000, rate: 3000);

        // A luck of 50 raises the rate by half: 3000 × 1.5 = 4500 of 10,000 draws. The margin of
        // 200 is about four standard deviations, so chance alone hardly breaks the test.
        Assert.InRange(RewardVel.getRewardBagRateItemList(1, 0, hero, lucky)!.Count, expected - 200, expected + 200);
    }

    [Fact]
    public void A_kill_by_a_summoned_unit_gives_gas_to_the_whole_team()
    {
        putReward(new RewardBagItem { weight = 1, type = (int)REWARD_TYPE.RT_MAGICGAS, count = new() { max = 30 }, body = { magicGas = new() } });
        formTeam();
        BattleUnit summon = place(MONSTER, 5, 5);
        // At this point the summon has no tie to a player, so the kill must give nothing. Were it
        // counted, each hero would end with 60 instead of 30.
        RewardVel.doReward(1, 0, summon, monster);
        summon.camp.join(CAMP_TYPE.CT_PLAYER, LOCAL_PLAYER, false);
        summon.camp.setCreater(hero);

        RewardVel.doReward(1, 0, summon, monster);

        Assert.Equal((30, 30), (hero.asHero().magicGas.gas, friend.asHero().magicGas.gas));
    }

    [Fact]
    public void An_item_without_a_free_cell_lies_at_the_centre()
    {
        Map map = battle.mapControl.getMap();
        for (var x = 0; x < STAGE_SIZE; x++)
            for (var y = 0; y < STAGE_SIZE; y++)
                if (x != 30 || y != 30)
                    map.getCell(x, y)!.enter(Wall.Instance);

        // All cells but the centre are walled, so there is no other place to move the item to, and
        // it must stay exactly where it was dropped.
        Assert.Equal(new VInt3(30, 0, 30), drop(ORE, 30, 30).location.position);
    }

    /// <summary>
    /// The orb reaches 3 cells: a hero at 2.9 draws it and one at 3.1 does not. At 1.0 the distance
    /// is no obstacle, so only death stops the flight.
    /// </summary>
    [Theory]
    [InlineData(29, false, true)]
    [InlineData(31, false, false)]
    [InlineData(10, true, false)]
    public void An_orb_flies_to_a_living_hero_in_its_range(int tenths, bool isDead, bool flies)
    {
        BattleUnit orb = drop(ORB, 30, 30);
        hero.location.setPosition(orb.location.position + VInt3.right * tenths / 10);
        hero.attribute.hp = isDead ? 0 : 1;

        // Runs only the automatic pick-up and not a full step, so the orb is seen just as its
        // flight begins.
        battle.autoPickItem.routine(LOGIC_FRAME);

        Assert.Equal(flies, orb.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_ITEM_MOVE));
        // An orb leaves the waiting list once it flies; otherwise it stays there for a later
        // frame.
        Assert.Equal(flies, battle.autoPickItem.waitingItemList.Count == 0);
    }

    [Fact]
    public void A_removed_drop_leaves_the_auto_pick_list()
    {
        BattleUnit orb = drop(ORB, 30, 30);
        remove(orb);

        step();

        // The list still held the orb when the unit was removed, so the next step has to drop the
        // stale entry without failing.
        Assert.Empty(battle.autoPickItem.waitingItemList);
    }

    [Fact]
    public void A_corpse_holds_the_worn_and_the_unbound_items()
    {
        hero.asHero().charDetailData.nickname = "安";
        hero.equip.setItem(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, createSword());
        hero.asHero().bag.pickItemEx(item(BREAD));
        hero.asHero().bag.pickItemEx(item(ORE)); // bound
        BattleUnit corpse = spawn(CORPSE);

        // heroToCorpse turns the belongings of the hero into text, and corpseToHero reads such
        // text into the corpse.
        CorpseControl.corpseToHero(corpse, CorpseControl.heroToCorpse(hero));

        Assert.Equal(("安", BREAD), (corpse.asCorpse().nickname.ToString(), Assert.Single(corpse.asCorpse().items).id));
        Assert.NotNull(corpse.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON));
    }

    [Fact]
    public void A_corpse_lacks_the_belongings_that_cannot_exist()
    {
        hero.equip.setItem(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, createSword());
        hero.asHero().bag.pickItemEx(createSword());
        hero.asHero().bag.pickItemEx(item(BREAD));
        BattleUnit corpse = spawn(CORPSE);

        // Swaps the sword's id for 999, which has no item row. Both the worn sword and the one in
        // the bag must vanish, while the bread beside them is still read.
        CorpseControl.corpseToHero(corpse, CorpseControl.heroToCorpse(hero).Replace($"\"{SWORD}\"", "\"999\""));

        Assert.Null(corpse.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON));
        Assert.Equal(BREAD, Assert.Single(corpse.asCorpse().items).id);
    }

    /// <summary>
    /// The cases are an unclosed object, a wrong outer type, a number in place of a list, a
    /// repeated key and entries with wrong or missing fields. None may throw or leave an item
    /// behind.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("[1]")]
    [InlineData("""{"bags":7}""")]
    [InlineData("""{"name":"a","name":"b"}""")]
    [InlineData("""{"equips":[{"index":"x"}],"bags":[{}]}""")]
    public void A_malformed_corpse_is_empty(string text)
    {
        BattleUnit corpse = spawn(CORPSE);

        CorpseControl.corpseToHero(corpse, text);

        Assert.Empty(corpse.asCorpse().items);
    }

    /// <summary>
    /// Three tries are made with a limit of 2 per carcass. Five knives allow two strips and leave
    /// 3, one knife allows one, and none allows nothing.
    /// </summary>
    [Theory]
    [InlineData(5, 2)]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void Skinning_is_limited_by_the_difficulty_and_by_the_knives_of_the_hero(int times, int expected)
    {
        putReward(itemEntry(BREAD));
        Put(new DifficultyConfigInfo { name = new(), boPiTimes = 2 });
        BattleUnit carcass = spawn(CARCASS);
        carcass.asCarcass().heroes.Clear();
        BoPiControl bopi = hero.asHero().bopi;
        bopi.times = times;
        long draws = battle.randomGenerator.randomTime;

        int strips = Enumerable.Range(0, 3).Count(_ => bopi.doBopi(carcass, [1]));

        Assert.Equal((expected, expected, times - expected), (strips, owned(hero, BREAD), bopi.times));
        // Skinning picks a reward but must not advance the battle's own random generator.
        Assert.Equal(draws, battle.randomGenerator.randomTime);
    }

    /// <summary>
    /// Built by hand and not from the item table. The generateID points to the equipment rule that
    /// the fixture writes under the same number.
    /// </summary>
    private static Item createSword() => new()
    {
        id = SWORD,
        type = (byte)ITEM_TYPE.IT_EQUIP,
        count = 1,
        uuid = "",
        ownerName = "",
        body = { equip = new() { generateID = (int)SWORD } },
    };
}
