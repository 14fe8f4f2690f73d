using game.ui.samples;
using static game.ui.uidata.selectPlayMode.SelectPlayModeUIData;

namespace game.ui.uidata.transport;

[SampleOf(UIPaths.TRANSPORT)]
public sealed class TransportSample : ScreenSample
{
    protected override void open()
    {
        var camp = SamplePlayer.inCamp();
        UIModule.getInstance().openOverlay(UIPaths.SELECT_PLAY_MODE, new Params(camp.hero.handle, EnterHoleMode.Transport));
    }
}

[SampleOf(UIPaths.SELECT_PLAY_MODE)]
public sealed class SelectPlayModeSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.inCamp().hero.asHero().exitControl.setMaxFloor([]);
        SamplePlayer.character.charData.maxFloorData.Clear();
        UIModule.getInstance().openOverlay(UIPaths.SELECT_PLAY_MODE);
    }
}

[SampleOf(UIPaths.TRANSPORT + " hell")]
public sealed class HellTransportSample : ScreenSample
{
    private static readonly int[] LAST_BOSSES = [2004, 2006];

    protected override void open()
    {
        var camp = SamplePlayer.inCamp();
        camp.hero.asHero().charDetailData.killBossList.AddRange(LAST_BOSSES);
        SamplePlayer.account.topDifficult = (byte)DIFFICULTY_TYPE.DT_HELL;
        UIModule.getInstance().openOverlay(UIPaths.SELECT_PLAY_MODE, new Params(camp.hero.handle, EnterHoleMode.Transport));
    }
}
