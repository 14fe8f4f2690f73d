using brav.ui;
using Engine.Input;
using Engine.Widgets;
using static ProtoC;

namespace Game.Tests.ui.battle;

public sealed class FloorHudTests : LiveHudFixture
{
    private const string MAP = HUD + "minimap/landscape/scaleRoot/";
    private const string WARNING = UIPaths.WARNING + "/";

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
        Assert.Equal("本层 还有2只魔物尚未被消灭", text(WARNING + "text/content"));
        tap(WARNING + "next/click");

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
        Assert.Equal("尚未消灭霜鬃", text(WARNING + "text/content"));
        tap(WARNING + "next/click");

        kill(boss);
        runUntil(() => shownTexts(HUD + "BossInfo").Length == 0);
    }

    [Fact]
    public void A_curse_from_the_altar_shows_on_the_role_panel_at_once()
    {
        enterQuietFloor(1);
        sendLine("curse");
        sendLine("additem 2204 1");
        settle();
        moveTo(hero, units.First(unit => unit.type == (byte)UNIT_TYPE.HT_ALTAR_CURSE));
        press(Key.E);
        tap(UIPaths.CURSE_ALTAR + "/content/grid/option (1)/bg");
        tap(UIPaths.CURSE_ALTAR + "/content/commit/Button/Confirm");
        runUntil(() => node(HUD + "RoleInfo/CurseInfo").ActiveInTree);

        tap(HUD + "RoleInfo/CurseInfo");
        step(3);
        Assert.Contains("低语不断：视野-20%，暴击伤害+30%", shownTexts(HUD + "RoleInfo/CurseInfo/CursePanel"));
    }

    /// <summary>Touches the name, because the interaction key would prefer the loot that lies around.</summary>
    private void tapStairs() => press(HUD + "HudList/Event/Hud/name/bg2");
}
