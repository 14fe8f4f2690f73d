using brav.vrk.handbook;
using brav.vrk.talent;
using Engine;
using Engine.Widgets;
using game.ui.samples;

namespace game.ui.uidata.talent;

/// <summary>A player with half the handbook and a few talents of the first tree.</summary>
public abstract class GrowthSample : ScreenSample
{
    private const int TREE_STONE = 32002;

    protected static void openScreen(string path, params ReadOnlySpan<string> taps)
    {
        var sample = SamplePlayer.inCamp();
        sample.carry(TREE_STONE, 6);
        uint[] unlocked = [1, 2, 3, 5, 8, 12, 16, 18, 21, 30, 32];
        SamplePlayer.account.handbookControl.loadData([unlocked.Sum(HandBookControl.getBit)], [], exp: 310);
        SamplePlayer.character.prayControl.totalCountData = [14, 3, 0, 0];
        SamplePlayer.character.prayControl.copyData([new() { itemID = 1001, count = 5 }, new() { itemID = 1002, count = 3 }]);
        TalentControl talents = SamplePlayer.character.talentControl;
        talents.copyData([learn(1, 3), learn(2, 2), learn(3, 2), learn(4, 1), learn(5, 2)]);
        talents.loadInfo(0);

        UIModule.getInstance().openOverlay(path);
        Node screen = UIModule.getInstance().getTop()!.Node;
        foreach (string button in taps)
            tap(screen.Need(button));

        static TalentData learn(uint talentID, byte level) => new() { treeID = 1, talentID = talentID, level = level };
    }
}

[SampleOf(UIPaths.HANDBOOK)]
public sealed class HandBookSample : GrowthSample
{
    protected override void open() => openScreen(UIPaths.HANDBOOK);
}

[SampleOf(UIPaths.TALENT)]
public sealed class TalentHeroSample : GrowthSample
{
    protected override void open() => openScreen(UIPaths.TALENT);
}

[SampleOf(UIPaths.TALENT + " tree")]
public sealed class TalentTreeSample : GrowthSample
{
    protected override void open() => openScreen(UIPaths.TALENT, "LeftUIGroup/Tabs/ScrollView/grid/Tree (0)");
}

[SampleOf(UIPaths.TALENT + " prayer")]
public sealed class CommonPrayerSample : GrowthSample
{
    protected override void open() => openScreen(UIPaths.TALENT, "LeftUIGroup/TalentCount/TongyongCount/commonAdd", "Pray/bg2/tab/Special");
}

[SampleOf(UIPaths.TALENT + " special prayer")]
public sealed class SpecialPrayerSample : GrowthSample
{
    protected override void open() => openScreen(UIPaths.TALENT, "LeftUIGroup/TalentCount/DuiyingCount/specialAdd");
}

[SampleOf(UIPaths.HANDBOOK + " armour")]
public sealed class HandBookArmourSample() : FollowUpSample(UIPaths.HANDBOOK, "Entries/Tabs/Armor");

[SampleOf(UIPaths.HANDBOOK + " jewellery")]
public sealed class HandBookJewellerySample() : FollowUpSample(UIPaths.HANDBOOK, "Entries/Tabs/Jewelry");

[SampleOf(UIPaths.HANDBOOK + " fashion")]
public sealed class HandBookFashionSample() : FollowUpSample(UIPaths.HANDBOOK, "Entries/Tabs/Fashion");

[SampleOf(UIPaths.HANDBOOK + " next level")]
public sealed class HandBookNextLevelSample() : FollowUpSample(UIPaths.HANDBOOK, "Level/Next");

[SampleOf(UIPaths.TALENT + " help")]
public sealed class TalentHelpSample() : FollowUpSample(UIPaths.TALENT + " tree", "bg/Help");

[SampleOf(UIPaths.TALENT + " summary help")]
public sealed class TalentSummaryHelpSample()
    : FollowUpSample(UIPaths.TALENT + " tree", "RightUIGroup/AttributeGroup/CurrentAttribute/Help");

[SampleOf(UIPaths.TALENT + " prayer help")]
public sealed class PrayerHelpSample() : FollowUpSample(UIPaths.TALENT + " prayer", "Pray/Help");

[SampleOf(UIPaths.TALENT + " nothing to offer")]
public sealed class NothingToOfferSample() : FollowUpSample(UIPaths.TALENT + " prayer", "Pray/bg2/tab/Armor");

[SampleOf(UIPaths.TALENT + " offering")]
public sealed class OfferingSample() : FollowUpSample(UIPaths.TALENT + " prayer")
{
    protected override void finish(Node screen)
    {
        var piece = screen.Need("Pray/bg2/DetailItembg/grid/Reward_item (1)/icon");
        Listener.Of(piece).DoubleClicked!(piece);
        tap(screen.Need("Pray/bg1/PrayButton"));
    }
}
