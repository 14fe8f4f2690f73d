using brav.vrk.battle.logic.data.e;
using game.ui.common;
using game.ui.samples;
using static ProtoC.SUMMATION_DETAIL_TYPE;

namespace game.ui.uidata.battle;

[SampleOf(UIPaths.BATTLE_END)]
public sealed class DeathSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.onFloor(3).hero.asHero().battleDataControl.mudererName = "夜行的白鸦";
        BattleUIUtils.showBattleEnd(BattleEndUIData.EndType.Dead);
    }
}

[SampleOf(UIPaths.BATTLE_END + " summation")]
public sealed class SummationSample : ScreenSample
{
    private const int COUNTING_FRAMES = 130;

    protected override void open()
    {
        var hero = SamplePlayer.onFloor(16).hero;
        var run = hero.asHero().battleDataControl;
        (SUMMATION_DETAIL_TYPE, int)[] rows = [(SDT_FLOOR, 16), (SDT_MAGICGAS, 900), (SDT_DEVILS, 14), (SDT_GEMS, 18), (SDT_TIME, 9_000)];
        foreach (var (row, value) in rows)
            run.updateData(row, value, isAdd: true);
        run.floorScore = 500;
        BattleUIUtils.showBattleEnd(BattleEndUIData.EndType.Home);
        EventModule.raise<UpdateBattleDataEvent>(e => e.handle = hero.handle);
        runFrames(COUNTING_FRAMES, secondsEach: 0.1f);
    }
}

[SampleOf(UIPaths.BATTLE_END + " soul bind")]
public sealed class SoulBindSample() : FollowUpSample(UIPaths.BATTLE_END + " summation", "SummationUI/FinalScore/ProgressBar/Bar (1)/Reward");

[SampleOf(UIPaths.BATTLE_END + " guild battle")]
public sealed class GuildBattleEndSample : ScreenSample
{
    private const uint OATH_RELIC = 2302;

    protected override void open()
    {
        var sample = new SampleBattle(new BattleBuildParam
        {
            type = (byte)BATTLEFIELD_TYPE.BFT_GUILDBATTLE,
            difficulty = (byte)DIFFICULTY_TYPE.DT_GUILDBATTLE,
            floor = 1,
            body = { guildBattle = new() },
        });
        sample.carry(OATH_RELIC, 18);
        sample.hero.asHero().guildBattleFrame = 5_800;
        BattleUIUtils.showBattleEnd(BattleEndUIData.EndType.GuildBattleContinue);
        EventModule.raise<UpdateBattleDataEvent>(e => e.handle = sample.hero.handle);
    }
}

[SampleOf(UIPaths.RAID_PASS)]
public sealed class RaidPassSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.onFloor(20);
        UIModule.getInstance().openOverlay(UIPaths.RAID_PASS);
    }
}
