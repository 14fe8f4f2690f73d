using brav.ui;
using brav.vrk.battle.logic.core;
using brav.vrk.item;
using Engine.Input;
using Engine.Widgets;
using game;
using lumo.math;
using static ProtoC;

namespace Game.Tests.ui.battle;

public sealed class FloorHudTests : LiveHudFixture
{
    private const string MAP = HUD + "minimap/landscape/scaleRoot/";

    private static string lastLowToast => toastScreen.Need<Label>("info_l/text").Text;

    private static BattleUnit stairs => units.First(unit => unit.isExit());

    private static int monsterMarks =>
        node(MAP + "markRoot").Children.Count(mark => mark.Active && mark.Need<Sprite>().SpriteName == "map_monster");

    [Fact]
    public void The_map_marks_the_last_monsters_and_the_stairs_warn_until_they_are_dead()
    {
        enterQuietFloor(1);
        var enemies = units.FindAll(WarningControl.shouldTreatAsMonster);
        enemies[3..].ForEach(kill);
        enemies[..3].ForEach(monster => moveTo(monster, stairs, cellsAway: 3));
        Assert.Equal(0, monsterMarks);

        kill(enemies[2]);
        moveTo(hero, stairs);
        Assert.Equal(2, monsterMarks);
        Assert.Equal(["2"], shownTexts(MAP + "levelInfo"));
        tapStairs();
        Assert.Equal("本层 还有2只魔物尚未被消灭", lastLowToast);

        enemies[..2].ForEach(kill);
        runSeconds(1);
        Assert.Empty(shownTexts(HUD + "LevelWarning"));
        travel(tapStairs);
        Assert.Equal(2, battle.floor.currentFloor);
    }

    [Fact]
    public void A_boss_has_its_panel_while_it_lives_and_keeps_the_stairs_closed()
    {
        enterQuietFloor(3);
        var boss = units.First(unit => unit.isBoss());
        moveTo(hero, boss, cellsAway: 3);
        runUntil(() => shownTexts(HUD + "BossInfo").Contains("霜鬃"));

        moveTo(hero, stairs);
        tapStairs();
        Assert.Equal("尚未消灭霜鬃", lastLowToast);

        kill(boss);
        runUntil(() => shownTexts(HUD + "BossInfo").Length == 0);
    }

    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(0, 2, 4)]
    [InlineData(300, 2, 4)]
    public void The_key_that_picks_up_loot_takes_the_stairs_beside_it_only_if_it_is_pressed_on(
        int roundTrip, int swordsOutOfReach, int pressesForLoot)
    {
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        VInt3[] places = [new(-1, 0, 0), new(-4, 0, 0), new(-4, 0, 1)];
        var swords = dropBesideStairs(places.AsSpan(0, 1 + swordsOutOfReach));
        pressInteraction(pressesForLoot);
        Assert.Equal((1, swordsOutOfReach), (battle.floor.currentFloor, swords.Count(static sword => sword.location.isInMap)));

        travel(() => pressInteraction(1));
        Assert.Equal(2, battle.floor.currentFloor);
    }

    [Fact]
    public void A_double_tap_that_picks_up_loot_does_not_take_the_stairs()
    {
        dropBesideStairs(new(0, 0, 1), new(1, 0, 1));
        var names = node(HUD + "HudList/Item").Children.Where(static hud => hud.shownTexts().Any(static name => name.EndsWith("守灯人之剑")));
        var place = centreOf(names.MaxBy(static hud => hud.WorldPosition.Y)!.Need("name/bg2"));
        touch(place);
        runSeconds(0.2f);
        Assert.True(Touches.NodeAt(place)!.IsBelow(node(HUD + "HudList/Event")));
        touch(place);
        runSeconds(2);
        Assert.Equal(1, battle.floor.currentFloor);

        travel(tapStairs);
    }

    [Theory]
    [InlineData(DIFFICULTY_TYPE.DT_NORMAL, 0, false)]
    [InlineData(DIFFICULTY_TYPE.DT_HARD, 1, true)]
    [InlineData(DIFFICULTY_TYPE.DT_CHALLENGE, 1, true)]
    public void The_camps_links_appear_after_the_first_battle_of_any_kind_but_not_after_training(
        DIFFICULTY_TYPE difficulty, int floor, bool areShown)
    {
        Assert.False(node(HUD + "LinkGroup").Active);
        goToFloor(floor, difficulty);
        goHome();
        Assert.Equal(areShown, node(HUD + "LinkGroup").Active);
    }

    [Fact]
    public void A_curse_from_the_altar_shows_on_the_role_panel_at_once()
    {
        enterQuietFloor(1);
        sendLine("curse");
        sendLine($"additem {SampleItems.EmberDust} 5");
        settle();
        moveTo(hero, units.First(unit => unit.type == (byte)UNIT_TYPE.HT_ALTAR_CURSE));
        press(Key.E);
        tap(UIPaths.CURSE_ALTAR + "/content/options/grid/option (1)/bg");
        tap(UIPaths.CURSE_ALTAR + "/content/commit/Button/Confirm");
        runUntil(() => node(HUD + "RoleInfo/CurseInfo").ActiveInTree);

        tap(HUD + "RoleInfo/CurseInfo");
        step(3);
        Assert.Contains("低语不断：视野-20%，暴击伤害+30%", shownTexts(HUD + "RoleInfo/CurseInfo/CursePanel"));
    }

    [Fact]
    public void Nobody_reads_what_another_player_has_completed()
    {
        const string LINE = HUD + "FloorInfo/Corner/Achievement/info";
        foreach (var achievement in character.achievement.getActiveAchievements().ToList())
            character.achievement.updateQuestObject(achievement.id, objectIndex: 0, finished: 1, achievement.objects[0].data);
        step(3);
        var first = Assert.Single(shownTexts(LINE));

        GameCore.returnToLauncher();
        settle();
        enterCamp("bob");
        runSeconds(2);
        Assert.Equal(first, node(LINE).Need<Label>().Text);
    }

    /// <summary>Drops swords around the stairs of a cleared floor, at which the hero stands.</summary>
    private List<BattleUnit> dropBesideStairs(params ReadOnlySpan<VInt3> offsets)
    {
        enterQuietFloor(1);
        units.FindAll(WarningControl.shouldTreatAsMonster).ForEach(kill);
        moveTo(hero, stairs);
        foreach (var _ in offsets)
            ItemDrop.dropItem(hero, ItemManager.createItem(SampleItems.WardenSword, battle.randomGenerator)!, stairs.location.position);
        var swords = units.FindAll(static unit => unit.isItem() && unit.asItem().item.id == SampleItems.WardenSword);
        foreach (var (sword, offset) in swords.Zip(offsets.ToArray()))
        {
            sword.location.leaveMap();
            sword.location.enterMap(stairs.location.position + offset, minDistance: 0, autoPadding: true);
        }
        runSeconds(2);
        return swords;
    }

    private void pressInteraction(int times)
    {
        for (var press = 0; press < times; press++)
        {
            type(Key.E);
            runSeconds(0.4f);
        }
    }

    /// <summary>Touches the name, because the interaction key would prefer the loot that lies around.</summary>
    private void tapStairs() => press(HUD + "HudList/Event/Hud/name/bg2");
}
