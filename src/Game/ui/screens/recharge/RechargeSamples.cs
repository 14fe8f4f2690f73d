using game.ui.samples;

namespace game.ui.uidata.recharge;

[SampleOf(UIPaths.RECHARGE)]
public sealed class RechargeSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.signIn().seasonControl.updateCard(2, time.now() + time.SECS_PER_WEEK);
        UIModule.getInstance().openOverlay(UIPaths.RECHARGE);
    }
}

[SampleOf(UIPaths.MONTH_CARD)]
public sealed class MonthCardSample : ScreenSample
{
    protected override void open()
    {
        var cards = SamplePlayer.signIn().realMonthCardControl;
        cards.loadRealMonthCard(new()
        {
            id = cards.getSingleMonthYueka()!.payInfoID,
            tokenTime = time.now() - time.SECS_PER_DAY,
            endTime = time.now() + 2 * time.SECS_PER_WEEK,
        });
        UIModule.getInstance().openOverlay(UIPaths.MONTH_CARD);
    }
}
