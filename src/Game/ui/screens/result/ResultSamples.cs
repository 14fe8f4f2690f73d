using brav.vrk.battle.logic.data.e;
using Engine.Widgets;
using game.ui.common;
using game.ui.samples;
using static ProtoC.SUMMATION_DETAIL_TYPE;

namespace game.ui.uidata.battle;

[SampleOf(UIPaths.BATTLE_END)]
public sealed class DeathSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.onFloor(3).hero.body.hero.battleDataControl.mudererName = "夜行的白鸦";
        BattleUIUtils.showBattleEnd(BattleEndUIData.EndType.Dead);
    }
}

[SampleOf(UIPaths.BATTLE_END + " summation")]
public class SummationSample : ScreenSample
{
    protected override void open()
    {
        var hero = SamplePlayer.onFloor(16).hero;
        foreach (var (row, value) in (ReadOnlySpan<(SUMMATION_DETAIL_TYPE, int)>)[(SDT_MAGICGAS, 900), (SDT_DEVILS, 14), (SDT_GEMS, 18), (SDT_TIME, 9_000)])
            hero.body.hero.battleDataControl.updateData(row, value, isAdd: true);
        BattleUIUtils.showBattleEnd(BattleEndUIData.EndType.Home);
        EventModule.raise<UpdateBattleDataEvent>(e => e.handle = hero.handle);
    }
}

[SampleOf(UIPaths.BATTLE_END + " soul bind")]
public sealed class SoulBindSample : SummationSample
{
    protected override void open()
    {
        base.open();
        var entrance = UIModule.getInstance().getTop()!.Node.Need("SummationUI/FinalScore/ProgressBar/Bar (1)/Reward");
        Listener.Of(entrance).Clicked!(entrance);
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
