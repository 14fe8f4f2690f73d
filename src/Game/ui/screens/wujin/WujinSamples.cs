using brav.vrk.battle.logic.net.command;
using brav.vrk.rank;
using game.ui.samples;

namespace game.ui.uidata.wujin;

[SampleOf(UIPaths.ENDLESS)]
public class WujinSample : ScreenSample
{
    private const int SWORD_AND_BOW = (1 << (int)WEAPON_COMBINED_TYPE.WCT_SWORD_SHIELD) | (1 << (int)WEAPON_COMBINED_TYPE.WCT_BOW);

    protected virtual bool isWeekOver => false;

    protected override void open()
    {
        SamplePlayer.inCamp();
        var records = SamplePlayer.account.wujinControl;
        var best = new EndlessInstanceData { checkPoint = 3, subItem = 2 };
        records.updateEndlessData(new() { currentData = best, weekData = isWeekOver ? best : new() });
        records.updatePassDataList(
        [
            new() { checkPoint = 1, usedTime = 96, useWeapon = SWORD_AND_BOW, isTakeReward = true },
            new() { checkPoint = 2, usedTime = 171, useWeapon = SWORD_AND_BOW },
        ]);

        UIModule.getInstance().openOverlay(UIPaths.ENDLESS);
        EventModule.raise<GetEndlessDataCommand.FinishEvent>();
        EventModule.raise<LevelRankBank.GetDataEvent>(e => (e.checkPoint, e.data) = (records.getMaxPassedLevel() + 1,
        [
            new() { nickname = "不灭的守夜人阿尔德", usedTime = 142, weaponType = (byte)WEAPON_COMBINED_TYPE.WCT_SCYTHE },
            new() { nickname = "Nightjar", usedTime = 187, weaponType = (byte)WEAPON_COMBINED_TYPE.WCT_BOW },
        ]));
    }
}

[SampleOf(UIPaths.ENDLESS + " reward")]
public sealed class WujinWeekOverSample : WujinSample
{
    protected override bool isWeekOver => true;
}
