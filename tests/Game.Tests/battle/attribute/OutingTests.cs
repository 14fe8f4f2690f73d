using brav.vrk.account;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.team.e;
using brav.vrk.common.etc;
using game;
using lumo.math;
using static ProtoC;
using static ProtoC.SUMMATION_DETAIL_TYPE;

namespace Game.Tests.battle.attribute;

/// <summary>What a hero accumulates during a run (score, gas, curses, gold), and the mechanisms on floors.</summary>
public class OutingTests : PartyFixture
{
    private const uint MECHANISM = 5;

    private BattleDataControl summary => hero.asHero().battleDataControl;

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(MECHANISM, UNIT_TYPE.HT_TWO_SIDE_MECHANISM)];

    [Theory]
    [InlineData(SDT_MAGICGAS, 100, 17)]
    [InlineData(SDT_MAGICGAS, 1000, 50)]
    [InlineData(SDT_DEVILS, 3, 100)]
    [InlineData(SDT_TEAM, 1, 50)]
    [InlineData(SDT_TIME, 18_182, 90)] // 1200 seconds
    [InlineData(SDT_TIME, 4560, 0)] // 300 seconds
    [InlineData(SDT_TIME, 4561, 100)]
    [InlineData(SDT_FLOOR, 5, 0)] // floors can only be added
    public void Values_are_scored_only_in_adventures(SUMMATION_DETAIL_TYPE type, int value, int score)
    {
        summary.updateData(type, value, isAdd: false);
        Assert.Equal(0, summary.getTotalScore());

        battle.battleBuildParam.type = (byte)BATTLEFIELD_TYPE.BFT_ADVENTURE;
        battle.floor.currentFloor = 10;
        Assert.Equal(score, summary.getTotalScore());
    }

    [Fact]
    public void A_contest_scores_only_for_whoever_was_there_at_its_end()
    {
        battle.battleBuildParam.type = (byte)BATTLEFIELD_TYPE.BFT_ACTIVITYINSTANCE;
        FloorInfoReader.getInstance().getFloorConfig(battle.floor.difficulty, (uint)battle.floor.currentFloor, battle.floor.optionIndex)!.score = 300;
        battle.floor.isPassed = true;
        Assert.Equal(0, summary.getTotalScore());

        summary.updateData(SDT_FLOOR, 1, isAdd: true);
        Assert.Equal(300, summary.getTotalScore());
    }

    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(985, "00:01:05")]
    [InlineData(56_440, "1:02:05")]
    public void The_time_is_shown_as_a_clock(int frames, string text)
    {
        summary.updateData(SDT_TIME, frames, isAdd: true);

        Assert.Equal(text, summary.getSummationDetail(SDT_TIME));
    }

    [Fact]
    public void The_time_on_a_floor_counts_once_however_often_the_hero_dies()
    {
        summary.updateData(SDT_TIME, 1000, isAdd: true); // earlier floors
        long expected = summary.getPlayedFrames() + 25;
        for (var death = 0; death < 2; death++)
        {
            step(10);
            hero.attribute.setHp(int.MaxValue, monster, skill: null);
            Assert.True(hero.isDead());
            Cmd_Frame.revive(battle, hero);
        }
        step(5);

        BattleDataControl loaded = reloaded(hero).asHero().battleDataControl;
        Assert.Equal(expected, loaded.getPlayedFrames());
        loaded.countTime();
        Assert.Equal(expected, loaded.getSummationInfo(SDT_TIME));
    }

    [Fact]
    public void A_death_names_the_hero_who_caused_it_and_no_earlier_one()
    {
        friend.asHero().charDetailData.nickname = "bob";
        hero.attribute.setHp(int.MaxValue, friend, skill: null);
        Assert.Equal("bob", summary.mudererName);

        Cmd_Frame.revive(battle, hero);
        hero.attribute.setHp(int.MaxValue, monster, skill: null);
        Assert.Equal("", summary.mudererName);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // by poison, after the monster's own death
    public void A_hero_who_dies_in_a_guild_battle_drops_what_scores_from_all_bags_and_is_revived(bool hasKiller)
    {
        battle.floor.difficulty = (byte)DIFFICULTY_TYPE.DT_GUILDBATTLE;
        GlobalConfigReader.getInstance().guild_battle_drop_itemID_list.Add((int)BREAD);
        hero.asHero().bag.initBag(1, item(BAG));
        fillBag(hero);
        Assert.Equal(4, owned(hero, BREAD));

        hero.attribute.setHp(int.MaxValue, hasKiller ? monster : null, skill: null);

        Assert.Equal((true, 0, 4), (hero.isDead(), owned(hero, BREAD), drops.Count));
        step();
        Assert.False(hero.isDead());
    }

    [Fact]
    public void A_hero_whom_a_shadow_revives_in_a_guild_battle_has_the_controls_at_once_and_is_not_revived_again()
    {
        GameDataCenter.getInstance().currentAccount = new Account { userID = LOCAL_PLAYER };
        battle.floor.difficulty = (byte)DIFFICULTY_TYPE.DT_GUILDBATTLE;
        GlobalConfigReader.getInstance().guild_battle_revive_time = 1;
        hero.attribute.setHp(int.MaxValue, monster, skill: null);
        hero.revive();
        step();
        Assert.Equal(2, events.Count(static name => name == nameof(GuildBattleHeroDeadEvent))); // hidden and shown

        step(20);
        Assert.Equal(1, hero.attribute.hp);
    }

    [Theory]
    [InlineData(110, 0, 110, 1)]
    [InlineData(410, 0, 410, 3)]
    [InlineData(410, 100, 310, 3)]
    [InlineData(250, 100, 150, 1)]
    [InlineData(250, 999, 0, 0)]
    public void Every_hundred_gas_grants_a_different_gas_type(int gained, int lost, int gas, int kinds)
    {
        MagicGasControl control = hero.asHero().magicGas;
        control.addGas(gained);
        byte[] drawn = [.. control.gasTypeList];

        control.reduceGas(lost);

        Assert.Equal(gas, control.gas);
        Assert.Equal(drawn.Distinct().Take(kinds), control.gasTypeList);
        Assert.Equal(kinds, control.gasTypeList.Count);
    }

    [Fact]
    public void Curses_are_counted_up_to_a_limit()
    {
        GlobalConfigReader.getInstance().curse_count = 2;
        CurseControl curse = hero.asHero().curse;
        var sword = new Item { type = (byte)ITEM_TYPE.IT_EQUIP, body = { equip = new() } };
        Assert.False(curse.tryAddCurse(sword));

        sword.body.equip.curseType = (byte)EQUIP_CURSE_TYPE.ECT_CURSE;
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(_ => curse.tryAddCurse(sword)));
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(_ => curse.tryRemoveCurse()));
    }

    [Theory]
    [InlineData(10, 15)]
    [InlineData(-7, -10)]
    public void Gold_is_scaled_by_the_bonus_of_the_hero(int delta, int expected)
    {
        hero.attribute.setBaseAttribute(BATTLE_ATTRIBUTE_TYPE.GAIN_GCASH, 50);
        hero.asHero().charDetailData.gcash = 0;

        hero.asHero().moneyControl.change(delta);

        Assert.Equal(expected, hero.asHero().charDetailData.gcash);
    }

    [Fact]
    public void Guild_skills_give_their_attributes_also_after_a_load()
    {
        var armour = new AttributeGenerateInfo { type = (byte)BATTLE_ATTRIBUTE_TYPE.ARMOR, minValue = 7 };
        var detail = new ItemGenerateAttrDetail { body = { attribute = new() { itemAttrType = (byte)ITEM_ATTR_TYPE.IAT_ATTR, infoList = [armour] } } };
        Put(new ItemGenerateAttrInfo { id = 1, detailList = [detail] });
        Put(new GuildSkillDetailInfo { id = 1, levelList = [new() { level = 1 }, new() { level = 2, attributes = [1] }] });
        GuildSkillDetailInfoReader.getInstance().reload();
        BattleUnit member = spawn(HERO);

        member.asHero().guild.load([new() { skillIndex = 1, level = 1 }, new() { skillIndex = 9 }, new() { skillIndex = 1, level = 2 }]);
        member.asHero().guild.startDuty();
        step();

        Assert.Equal(7, member.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.ARMOR));
        Assert.Equal(7, reloaded(member).attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.ARMOR));
    }

    [Fact]
    public void Only_the_owner_of_the_camp_upgrades_the_extractor()
    {
        BattleExtractorControl extractor = battle.getControl<BattleExtractorControl>()!;

        extractor.updateLevel(FRIEND_PLAYER, 5);
        extractor.updateLevel(LOCAL_PLAYER, 2);
        extractor.updateLevel(LOCAL_PLAYER, 2);

        Assert.Equal(2, load(save(battle)).getControl<BattleExtractorControl>()!.getLevel());
    }

    [Fact]
    public void A_mechanism_opens_when_both_sides_are_held_to_the_end()
    {
        defineScript("ai/event/Double/Progress", probe("progress", length: 5 * LOGIC_FRAME));
        BattleUnit mechanism = place(MECHANISM, 15, 10);
        CrackControl crack = mechanism.asMechanism().crack;
        monster.location.setPosition(new VInt3(15, 0, 12));
        Assert.Equal((3, 1, CrackControl.NO_SIDE), (crack.getSide(hero), crack.getSide(friend), crack.getSide(monster)));

        hold(hero);
        step(10);
        hold(friend);
        step(3);
        Assert.False(crack.cracked);

        step(7);
        Assert.True(crack.cracked);
        Assert.Single(events, "UseSpDeviceEvent");

        void hold(BattleUnit unit) =>
            force(unit, UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, request => request.setCrackMechanism(mechanism.handle, (byte)crack.getSide(unit)));
    }
}
