/*
 * Shows the battle screen in states that a plain fight does not reach. HudSample seals the order:
 * the shared fight is arranged, prepare changes the battle, the screen opens and runs some frames,
 * and play acts on its nodes. So battle state belongs in prepare, and whatever needs a node in
 * play. The camp variants build on CampPanelSample or ActivitiesSample instead, which have no such
 * two steps.
 */
using Assets.Scripts.game.ui.uidata.battle;
using brav.vrk.battle.logic.ui;
using brav.vrk.battle.perform.e;
using Engine;
using Engine.Graphics;
using game.ui.samples;
using game.ui.uidata.guild;

namespace game.ui.uidata.battle;

/// <summary>The fight with parts of the HUD that show only now and then.</summary>
public abstract class HudSample : ScreenSample
{
    protected sealed override void open()
    {
        var sample = SamplePlayer.onFloor(2);
        FightSample.arrange(sample);
        prepare(sample);
        var screen = SampleBattle.openScreen().Node;
        // Ten steps of 0.05 give the screen half a second to take up the battle's state before
        // play touches it.
        runFrames(count: 10, secondsEach: 0.05f);
        play(sample, screen);
    }

    /// <summary>Runs before the screen opens.</summary>
    protected virtual void prepare(SampleBattle sample) { }

    protected virtual void play(SampleBattle sample, Node screen) { }
}

[SampleOf(UIPaths.BATTLE + " bosses")]
public sealed class BossesSample : HudSample
{
    private const uint BONE_KING = 2002, SPORE_MATRON = 2003;
    private const uint GEM_DAWN = 32001, GEM_HASTE = 32007, GEM_UNITY = 32009;

    /// <summary>
    /// These two join unit 2001, which FightSample.arrange has already placed.
    /// </summary>
    protected override void prepare(SampleBattle sample)
    {
        var boss = sample.addUnit(BONE_KING, -2, 2);
        // The cast is needed because a collection expression has no type of its own to loop over.
        foreach (var ability in (uint[])[GEM_DAWN, GEM_HASTE, GEM_UNITY])
            boss.buff.tryAdd(ability, level: 1);
        sample.addUnit(SPORE_MATRON, 5, -2);
    }
}

[SampleOf(UIPaths.BATTLE + " boards")]
public sealed class CallBoardsSample : HudSample
{
    private const int DURATION = 10_000;
    private const uint ENRAGED = 7;

    protected override void prepare(SampleBattle sample)
    {
        var hero = sample.hero;
        hero.statistics.score = 1_240;
        // Makes TeamUI show the scoreboard in place of the member rows.
        hero.unitBattleUIControl!.mode = UnitBattleUIControl.TEAMUI_MODE.SCORE;
        hero.buff.tryAdd(ENRAGED, level: 1);
        // Called by hand, after the score is set, because the battle's logic stands still here.
        sample.battle.activityBattleScoreBattleControl.calcScore();

        // Each board gets its own pivot, top, left or right, so the three can be seen side by
        // side.
        var boards = sample.battle.callBoardControl;
        boards.setupBoardTip((byte)CallBoard.PivotType.TopCenter, 0, 0, limitWidth: 600, Color.White, DURATION, textID: 1, hero.handle);
        boards.setupBoardBattle((byte)CallBoard.PivotType.LeftCenter, 0, -100, limitWidth: 0, Color.White, DURATION, damage: 18_420, hero.handle);
        boards.setupBoardUnit((byte)CallBoard.PivotType.RightCenter, 0, 60, limitWidth: 0, Color.White, DURATION, ENRAGED, hero.handle, "screaming");
    }

    protected override void play(SampleBattle sample, Node screen) =>
        new Attention(screen.Need("Attention")).show(BattleStringTable.TeamMatesNeedHelp!);
}

[SampleOf(UIPaths.BATTLE + " curses")]
public sealed class CursesSample : HudSample
{
    private const uint WHISPERS = 6, FRAILTY = 8;

    protected override void prepare(SampleBattle sample)
    {
        sample.hero.buff.tryAdd(WHISPERS, level: 1);
        sample.hero.buff.tryAdd(FRAILTY, level: 1);
    }

    /// <summary>
    /// Relies on prepare having given the hero its curses before the screen opened.
    /// </summary>
    protected override void play(SampleBattle sample, Node screen) => tap(screen.Need("RoleInfo/CurseInfo"));
}

[SampleOf(UIPaths.BATTLE + " teammate")]
public sealed class TeammateMenuSample : HudSample
{
    /// <summary>
    /// This row has a teammate to show because FightSample.arrange forms a team of three.
    /// </summary>
    protected override void play(SampleBattle sample, Node screen) => tap(screen.Need("TeamInfo/TeamUI/Members/Player (0)/Info/name"));
}

[SampleOf(UIPaths.BATTLE + " hints")]
public sealed class ControlHintsSample : HudSample
{
    protected override void play(SampleBattle sample, Node screen) =>
        screen.Need("Joystick/Guide").Active = screen.Need("Spell_Guide").Active = true;
}

[SampleOf(UIPaths.BATTLE + " damage meter")]
public sealed class DamageMeterSample : CampPanelSample
{
    private const uint DUMMY = 198;

    protected override void openPanel()
    {
        // Taken from the units that the camp already has; nothing is spawned here, so the camp
        // must contain this one.
        var dummy = LocalPlayer.battle!.unitPool.getUnit(DUMMY)!;
        EventModule.raise<DamageStatisticsEvent>(e =>
        {
            e.type = DamageStatisticsEvent.TYPE.OPEN;
            e.unit = dummy;
        });
    }
}

[SampleOf(UIPaths.BATTLE + " advertisement")]
public sealed class AdvertisementSample : CampPanelSample
{
    protected override void openPanel()
    {
        // Run here because CampPanelSample, unlike HudSample, runs no frames before openPanel.
        runFrames(count: 10, secondsEach: 0.05f);
        screen.Need("Advertisement").Active = true;
    }
}

[SampleOf(UIPaths.BATTLE + " festival")]
public sealed class FestivalCampSample : ActivitiesSample
{
    /// <summary>
    /// Activities, guild and account data are set up before the screen opens. The call to
    /// startActivities comes first, as LocalPlayer.battle is used below without a null check.
    /// </summary>
    protected override void open()
    {
        startActivities();
        GuildSample.loadOwnGuild();
        SamplePlayer.account.userData.maxLevel = 40;
        // The end time is counted from now, five hours ahead, so the gift is still running
        // whenever the sample is opened.
        SamplePlayer.account.directGiftControl.initData([new() { id = 1, endTime = time.now() + (5 * time.SECS_PER_HOUR) }]);
        LocalPlayer.battle!.validate.unlockPlayer(SampleBattle.PLAYER);
        SampleBattle.openScreen();
        // Lets the gift window appear first; closing a window that is not yet open does nothing.
        runFrames(count: 10, secondsEach: 0.05f);
        UIModule.getInstance().close(UIPaths.DIRECT_GIFT); // opens by itself
    }
}
