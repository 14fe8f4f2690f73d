/*
 * Opens the compass overlays on a prepared battle, so that they can be seen without playing up to
 * an altar. Each sample calls standAtAltar, which fills the hero's compass and creates a neutral
 * altar with offers, then passes the altar's handle to its screen. The two altar samples differ
 * only in openRevert.
 */
using brav.conf;
using game.ui.samples;
using game.ui.uidata.battle;
using static ProtoC.GEM_TYPE;

namespace game.ui.uidata.taoismCompass;

/// <summary>A hero with a half-filled compass beside an altar.</summary>
public abstract class CompassSample : ScreenSample
{
    /// <summary>
    /// Layers count from 1 and positions from 0. Seven of the twelve cells are filled; position 0
    /// is the only corner with a gem in all three layers.
    /// </summary>
    public static void setGems(TaoismCompassControl compass)
    {
        (int, int, GEM_TYPE)[] gems =
            [(1, 0, GT_YELLOW), (2, 0, GT_RED), (3, 0, GT_BLUE), (1, 1, GT_YELLOW), (1, 2, GT_YELLOW), (3, 1, GT_RED), (3, 3, GT_DARK)];
        foreach (var (layer, pos, gem) in gems)
            compass.setupGem(layer, pos, gem);
    }

    protected static BattleUnit standAtAltar()
    {
        // Set before a screen opens, because TaoismCompass.open calls tryFirstGuide for this same
        // flag.
        Config.setGuided(GuideFlag.BAG_GUIDE_COMPASS);
        SampleBattle sample = SamplePlayer.onFloor(2);
        TaoismCompassControl compass = sample.hero.asHero().taoismCompass;
        setGems(compass);
        // Layer 2, position 2 is a cell that setGems leaves empty.
        compass.attachGemPlan(2, 2, GT_BLUE);

        TaoismCompassSpawnInfo offers = TaoismCompassSpawnReader.getInstance().getAllItem().Values.First();
        BattleUnit altar = sample.addUnit(offers.id, 2, 2, CAMP_TYPE.CT_NEUTRAL);
        offers.init(altar, tryCount: 0);
        return altar;
    }
}

[SampleOf(UIPaths.COMPASS_ALTAR)]
public sealed class CompassAltarSample : CompassSample
{
    protected override void open() =>
        UIModule.getInstance().openOverlay(UIPaths.COMPASS_ALTAR, new TaoismCompassUIData.Params(standAtAltar().handle, openRevert: false));
}

[SampleOf(UIPaths.COMPASS_ALTAR + " used")]
public sealed class UsedCompassAltarSample : CompassSample
{
    protected override void open() =>
        UIModule.getInstance().openOverlay(UIPaths.COMPASS_ALTAR, new TaoismCompassUIData.Params(standAtAltar().handle, openRevert: true));
}

[SampleOf(UIPaths.COMPASS_REVERT)]
public sealed class CompassRevertSample : CompassSample
{
    protected override void open() => UIModule.getInstance().openOverlay(UIPaths.COMPASS_REVERT, standAtAltar().handle);
}
