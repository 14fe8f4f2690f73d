using brav.core;
using brav.ui;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.map;
using brav.vrk.battle.logic.team;
using Engine.Graphics;
using Engine.Input;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.battle;
using lumo.math;
using static ProtoC;

namespace Game.Tests.ui.battle;

public sealed class BattleHudTests : BattleScreenTest
{
    [Theory]
    [InlineData(9999, UIShowDamageLessType.None, "9999")]
    [InlineData(15_999, UIShowDamageLessType.None, "1.5万")]
    [InlineData(230_000_000, UIShowDamageLessType.None, "2.3亿")]
    [InlineData(120, UIShowDamageLessType.Block, "120 格挡")]
    [InlineData(0, UIShowDamageLessType.Resist, "抵抗")]
    public void A_hit_floats_up_as_a_short_number(int damage, UIShowDamageLessType less, string expected)
    {
        EventModule.raise<BattleInfoEvent>(e => (e.victim, e.type, e.value, e.damageLessType) = (hero.handle, BattleInfoType.Normal, damage, less));
        step();
        Assert.Equal([expected], shownTexts("BattleInfoTextPool"));
    }

    [Fact]
    public void The_nearest_boss_has_the_large_bar()
    {
        sample.addUnit(2002, 0, 8);
        var nearest = sample.addUnit(BOSS, 0, 3);
        nearest.attribute.life = 1;
        step(12);

        Assert.Equal(["霜鬃"], shownTexts("BossInfo/MainHp"));
        Assert.Equal(["无灯之王", "x3"], shownTexts("BossInfo/OtherHpList"));
    }

    [Fact]
    public void Notices_and_boards_show_until_their_end_frames()
    {
        battle.battleAttentionControl.pushAttention(hero.playerID, "first", 200);
        battle.battleAttentionControl.pushAttention(hero.playerID, "second", 1000);
        battle.callBoardControl.setupBoardBattle(pivotType: 2, 0, 0, 0, Color.White, duration: 200, damage: 77, hero.handle);
        play(2);
        Assert.Equal(["first"], shownTexts("Attention"));
        Assert.Contains("77", shownTexts("CallBoard"));

        play(6);
        Assert.Equal(["second"], shownTexts("Attention"));
        Assert.Empty(shownTexts("CallBoard"));
    }

    [Fact]
    public void The_maps_key_also_closes_it()
    {
        play(2);
        var map = screen.Node.Need<Widget>("minimap/landscape/touchpad");
        var small = map.Size;
        type(Key.M);
        Assert.NotEqual(small, map.Size);
        type(Key.M);
        Assert.Equal(small, map.Size);
    }

    [Fact]
    public void A_cry_behind_a_window_is_dropped_when_it_is_long_over()
    {
        UIModule.getInstance().openOverlay(UIPaths.WARNING);
        battle.battleAttentionControl.pushAttention(hero.playerID, "cry", 1000, isHint: false);
        play(40);
        UIModule.getInstance().close(UIPaths.WARNING);
        play(2);
        Assert.Empty(shownTexts("Attention"));
    }

    [Fact]
    public void A_covered_notice_waits_and_a_repeated_one_stays()
    {
        var notices = battle.battleAttentionControl;
        UIModule.getInstance().openOverlay(UIPaths.WARNING);
        notices.pushAttention(hero.playerID, "cry", 1000);
        play(40);
        Assert.Empty(shownTexts("Attention"));

        UIModule.getInstance().close(UIPaths.WARNING);
        play(2);
        tap(screen.Node.Need("minimap/landscape/touchpad"));
        play(10);
        notices.pushAttention(hero.playerID, "cry", 1000);
        play(10);
        Assert.Equal(["cry"], shownTexts("Attention"));
        play(8);
        Assert.Empty(shownTexts("Attention"));
    }

    [Fact]
    public void The_warning_of_magic_gas_stays_until_there_was_time_to_read_it()
    {
        TipInfoModule.getInstance().open(UIPaths.TIP);
        hero.asHero().tutorialControl.flagMask = 0;
        hero.asHero().magicGas.gas = 100;
        step(2);
        for (var second = 0; second < 8; second++)
        {
            type(Key.Space);
            Assert.Equal(Tip.Moqi, BagUIUtils.getShownTip());
            step(45);
        }
        UIModule.getInstance().openOverlay(UIPaths.WARNING);
        step(2);
        Assert.Null(BagUIUtils.getShownTip());
        UIModule.getInstance().close(UIPaths.WARNING);
        Assert.DoesNotContain(ActionType.AT_FINISH_TUTORIAL, sentTypes());

        step(150);
        Assert.Contains(ActionType.AT_FINISH_TUTORIAL, sentTypes());
    }

    [Fact]
    public void The_mini_map_uncovers_the_tiles_that_the_hero_enters()
    {
        var tiles = screen.Node.Need("minimap/landscape/scaleRoot/nodeRoot").Children.Select(tile => tile.Need<Sprite>("sprite")).ToList();
        Assert.Single(tiles, tile => tile.Color.R == 1);

        var stage = battle.mapControl.getMapTileList()[tiles.FindIndex(tile => tile.Color.R < 1)].ti;
        hero.location.position = new VInt3(stage.x * stage.size + 1, 0, stage.y * stage.size + 1);
        step();
        Assert.Equal(2, tiles.Count(tile => tile.Color.R == 1));
        Assert.Equal(2, reloaded(hero).getControl<ExplorationControl>()!.tiles.Count);
    }

    [Fact]
    public void Accepting_one_team_turns_the_others_down_without_changing_the_battle()
    {
        var tips = openTips();
        var inviters = Enumerable.Range(1, 6).Select(i => sample.addPlayer($"player {i}", i - 3, 3)).ToList();
        inviters.ForEach(inviter => Cmd_Frame.onInvitePlayer(inviter, hero, InviteType.Team));
        step();
        Assert.Equal((6, 5), (tips.getTipData().Count, tips.Node.Need("tipList").ChildCount));

        step(20); // until a click can be meant for them
        tap(tips.Node.Need("tipList").Children[1].Need("body/choose/yes"));
        step();
        var answers = sent.ToDictionary(action => action.body.teamInviteAck.unitHandle, action => action.body.teamInviteAck.code);
        Assert.Equal([1, 0, 1, 1, 1, 1], inviters.Select(inviter => answers[inviter.handle]));
        Assert.Empty(tips.getTipData());
        Assert.Equal(6, hero.asHero().team.invitations.Count);
    }

    [Fact]
    public void A_click_on_a_question_that_has_just_ended_presses_nothing_else()
    {
        var tips = openTips();
        tips.addTipData(battle, new ExitTip(hero.handle, tips.getTipData()));
        step(20);
        var yes = Screen.FromWorld(tips.Node.Need("tipList").Children[0].Need<Widget>("body/choose/yes").WorldCenter);
        tips.clearTipData();
        step();
        Assert.Empty(tips.Node.Need("tipList").Children);
        Assert.True(Touches.NodeAt(yes)!.IsBelow(tips.Node));
        step(20);
        Assert.False(Touches.NodeAt(yes)?.IsBelow(tips.Node) == true);
    }

    [Fact]
    public void A_declined_invitation_is_not_followed()
    {
        var (tips, team) = (openTips(), hero.asHero().team);
        foreach (var battleID in (string[])["declined", "open"])
            team.receiveGoNextBattleInvite("bob", charID: 2, battleID, "127.0.0.1", "1", battle.frame.currentFrame, duration: 10_000);
        tips.addTipData(battle, new ExitTip(hero.handle, tips.getTipData()));

        tips.getTipData()[0].onChoose(hero, isYes: false);
        tips.getTipData()[2].onChoose(hero, isYes: true);
        step();
        Assert.Equal("open", sent[^1].body.goTargetBattle.battleID);
        Assert.Empty(tips.getTipData());
        Assert.Equal(2, team.goNextBattleInvites.Count);
    }

    [Fact]
    public void The_icon_of_a_rolled_item_flies_once_when_all_three_have_chosen()
    {
        var tips = openTips();
        var (second, third, item) = (sample.addPlayer("b", 2, 0), sample.addPlayer("c", -2, 0), sample.drop(1002, 1, 0));
        battle.team.createTeam(hero, second);
        var team = hero.asHero().team.getTeam()!;
        team.join(third);
        team.pickItem(item, hero);
        team.choose(item.handle, hero, giveup: false);
        team.choose(item.handle, second, giveup: false);
        step(120);
        var flying = tips.Node.Need("flyAwayIcons");
        Assert.Equal(0, flying.ChildCount);

        team.choose(item.handle, third, giveup: false);
        play(3);
        Assert.Equal(1, flying.ChildCount);
        play(30);
        Assert.Empty(tips.getTipData());
    }

    [Theory]
    [InlineData("[FF0000]red[-]", "[FF0000]red[-]")]
    [InlineData("a[item=0][FFAA00]#sword#[-][/item]b", "a#sword#b")]
    [InlineData("a[item=3]#missing#[/item]b", "a#missing#b")]
    public void Chat_keeps_only_the_links_to_attached_items(string written, string shown)
    {
        var message = new FChatContent { content = written, attachedItem = [new() { item = sample.drop(SWORD, 1, 0).asItem().item }] };
        Assert.Equal(shown, Markup.Strip(ChatContentUtils.toSafeMarkup(message)).Replace("\u200B", ""));
    }

    [Fact]
    public void A_crowded_fight_allocates_nothing()
    {
        FightSample.arrange(sample);
        for (var i = 0; i < 60; i++)
            sample.addUnit(WOLF, i % 10 - 5, i / 10 + 2).attribute.hp /= 2;
        hold(Key.W, Key.Digit2);

        // Each floating number gets its text buffer when it is first used.
        for (var i = 0; i < 25; i++)
            BattleInfoEvent.dispatch(hero, BattleInfoType.Critical, 12_345);
        step(60);

        Assert.Equal(0, Allocation.Of(() =>
        {
            BattleInfoEvent.dispatch(hero, BattleInfoType.Critical, 12_345);
            screen.refresh();
            battle.inputCommandBuilder.routinePerform(16);
            battle.skillPrepare.routinePerform(16);
        }));
    }

    private static BottomTipInfoUIData openTips()
    {
        CommonUIModule.getInstance().open(UIPaths.BOTTOM_TIP);
        return CommonUIModule.getInstance().getUIData<BottomTipInfoUIData>()!;
    }
}
