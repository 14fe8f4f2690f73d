using brav.vrk.item;
using game.ui.samples;

namespace game.ui.uidata.raid;

[SampleOf(UIPaths.RAID_REWARD)]
public sealed class RaidRewardSample : ScreenSample
{
    protected override void open()
    {
        var bag = SamplePlayer.inCamp().hero.asHero().bag;
        var entry = new UIRewardData { type = DIFFICULTY_TYPE.DT_TEAMRAID, name = StringTable.getText("获得奖励")! };
        entry.rewardData.add(CHARACTER_CASH_TYPE.CCT_GCASH, 12_000);
        for (var pos = 0; pos < 12; pos++)
            entry.rewardData.add(bag.findItem(0, pos)!);
        SamplePlayer.character.item.uiRewardDataList.Enqueue(entry);
        RaidRewardUIData.open(pageSize: 10, isOverlay: true);
    }
}
