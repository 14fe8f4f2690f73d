using brav.conf;
using brav.vrk.item;
using brav.vrk.mokuai;
using brav.vrk.mokuai.e;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;
using game.ui.samples;
using game.ui.uidata.battle;
using static game.ui.uidata.mokuai.MokuaiUIData;

namespace game.ui.uidata.mokuai;

/// <summary>A player with a third-level extractor, a half-filled board and two pages of blocks.</summary>
public abstract class MokuaiSample(MKU_DetailType tab) : ScreenSample
{
    private const string CELLS = "Mopan_Bag/List/Grid/";
    private const long OPEN_CELLS = 0b111100_111110_011110_011110_001110_000000;

    private static readonly (uint id, byte level, byte x, byte y)[] s_placed = [(4, 10, 2, 3), (FIRST_MOKUAI_ID, 6, 5, 5), (6, 5, 2, 1), (40, 4, 3, 2), (2, 3, 3, 4)];

    private readonly SubtractiveRandom m_random = new(seed: 3);
    private int m_blockCount;

    protected static Node screen => UIModule.getInstance().getUIData<MokuaiUIData>()!.Node;

    protected static void tap(string path) => tap(screen.Need(path));

    protected static void pick(int cell) => Listener.Of(screen.Need($"{CELLS}Item ({cell})/Icon")).DoubleClicked!(screen);

    protected static void tick(int cell) => tap($"{CELLS}Item ({cell})/FJSelect");

    protected sealed override void open()
    {
        SampleBattle sample = SamplePlayer.inCamp();
        Config.setGuided(GuideFlag.MOKUAI_GUIDE_LEVELUP);
        Config.setGuided(GuideFlag.MOKUAI_GUIDE_UNLOCK);
        SamplePlayer.character.extractorControl.copyData(new() { level = 3, currentCapacity = 640, lastUpdateTime = (uint)time.now() });
        SamplePlayer.character.mokuaiControl.setMopanLock(OPEN_CELLS, unlockCount: 2);
        SamplePlayer.character.mopanPresetPlanControl.setupPlan(new());
        SamplePlayer.character.mopanPresetPlanControl.selectPlan(0);
        prepare(sample.hero);
        BattleUnit tree = sample.battle.unitPool.getUnit(GlobalConfigReader.getInstance().magic_tree)!;
        UIModule.getInstance().openOverlay(UIPaths.MOKUAI, new MokuaiUIDataParams(tab, tree));
        play();
    }

    /// <summary>Gives the player blocks and a bottle.</summary>
    protected virtual void prepare(BattleUnit hero)
    {
        foreach (var (id, level, x, y) in s_placed)
            hero.asHero().mopan.setMokuai(create(id, level), x, y);
        MokuaiControl store = SamplePlayer.character.mokuaiControl;
        store.setMokuaiExp(860);
        foreach (uint id in MokuaiReader.getInstance().getAllItem().Keys)
            store.addMokuai(create(id, level: id % 9 == 0 ? (byte)7 : (byte)1));
        store.getMokuais().First(static block => block.level > 1).isLock = true;

        Item bottle = ItemManager.createItem((int)GlobalConfigReader.getInstance().init_magic_bottle, hero.getBattle().randomGenerator)!;
        bottle.body.magicBottle.level = 2;
        bottle.body.magicBottle.magicCount = 180;
        hero.asHero().bag.putItemIntoBagEx(bottle, BagControl.ANY_BAG);
    }

    /// <summary>Acts on the open screen.</summary>
    protected virtual void play() { }

    /// <summary>Answers a draw that the screen has just asked for.</summary>
    protected void answerDraw(uint times)
    {
        CommandModule.getInstance().reset();
        MokuaiControl store = SamplePlayer.character.mokuaiControl;
        store.clearReward();
        List<uint> kinds = [.. MokuaiReader.getInstance().getAllItem().Keys];
        for (var i = 0; i < times; i++)
            store.addMokuai(create(kinds[m_random.next(0, kinds.Count)], level: 1));
        uint price = ExchangeMokuaiInfoReader.getInstance().getItem(NORMAL_EXTRACTOR_ID)!.cost;
        EventModule.raise<ExchangeMokuaiEvent>(e => (e.code, e.times, e.cost) = (0, times, times * price));
    }

    private Mokuai create(uint id, byte level)
    {
        var block = Mokuai.generate(id, level, m_random, LocalPlayer.battle!.randomGenerator);
        block.uuid = $"block-{++m_blockCount}";
        return block;
    }
}

[SampleOf(UIPaths.MOKUAI)]
public sealed class ExtractorSample() : MokuaiSample(MKU_DetailType.Extractor);

[SampleOf(UIPaths.MOKUAI + " count")]
public sealed class DrawCountSample() : MokuaiSample(MKU_DetailType.Extractor)
{
    protected override void play() => tap("Extractor/Info/MoreButton");
}

[SampleOf(UIPaths.MOKUAI + " one draw")]
public sealed class OneDrawSample() : MokuaiSample(MKU_DetailType.Extractor)
{
    protected override void play() => answerDraw(1);
}

[SampleOf(UIPaths.MOKUAI + " ten draws")]
public sealed class TenDrawsSample() : MokuaiSample(MKU_DetailType.Extractor)
{
    protected override void play()
    {
        tap("Extractor/Info/TenthButton");
        answerDraw(10);
    }
}

[SampleOf(UIPaths.MOKUAI + " many draws")]
public sealed class ManyDrawsSample() : MokuaiSample(MKU_DetailType.Extractor)
{
    protected override void play()
    {
        tap("Extractor/Info/MoreButton");
        tap("Extractor/MoreTimebg/MoreButton");
        answerDraw(12);
    }
}

[SampleOf(UIPaths.MOKUAI + " board")]
public sealed class MopanSample() : MokuaiSample(MKU_DetailType.MoPan);

[SampleOf(UIPaths.MOKUAI + " upgrade")]
public sealed class ExtractorUpgradeSample() : MokuaiSample(MKU_DetailType.Jianshe);

[SampleOf(UIPaths.MOKUAI + " upgrading")]
public sealed class ExtractorUpgradingSample() : MokuaiSample(MKU_DetailType.Jianshe)
{
    protected override void prepare(BattleUnit hero)
    {
        base.prepare(hero);
        SamplePlayer.character.extractorControl.startUpgrade((uint)time.now() + 1500);
    }

    protected override void play()
    {
        tap("Mopan_Bag/MokuaiExp/Fenjie");
        tap("Mopan_Bag/FenjieInfo/Panel/FastSelectBg/quality_0");
    }
}

[SampleOf(UIPaths.MOKUAI + " bottle")]
public sealed class MagicBottleSample() : MokuaiSample(MKU_DetailType.MopingLevelUp);

[SampleOf(UIPaths.MOKUAI + " no bottle")]
public sealed class NoMagicBottleSample() : MokuaiSample(MKU_DetailType.MopingLevelUp)
{
    protected override void prepare(BattleUnit hero) { }
}

[SampleOf(UIPaths.MOKUAI + " level")]
public sealed class MokuaiLevelUpSample() : MokuaiSample(MKU_DetailType.MokuaiLevelUp)
{
    protected override void play() => pick(3);
}

[SampleOf(UIPaths.MOKUAI + " unlock")]
public sealed class MokuaiUnlockSample() : MokuaiSample(MKU_DetailType.MokuaiUnlock)
{
    protected override void play()
    {
        pick(0);
        tick(1);
    }
}

[SampleOf(UIPaths.MOKUAI + " recast")]
public sealed class MokuaiRecastSample() : MokuaiSample(MKU_DetailType.MokuaiChongzhu)
{
    protected override void play() => pick(1);
}

[SampleOf(UIPaths.MOKUAI + " empty bench")]
public sealed class MokuaiEmptyBenchSample() : MokuaiSample(MKU_DetailType.MokuaiLevelUp);

[SampleOf(UIPaths.MOKUAI + " note")]
public sealed class MokuaiNoteSample() : MokuaiSample(MKU_DetailType.Jianshe)
{
    protected override void play() => screen.Need("Jianshe_Area/TutorialGuide").Active = true;
}
