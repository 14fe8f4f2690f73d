using game.ui.samples;

namespace game.ui.uidata.mail;

[SampleOf(UIPaths.MAIL)]
public sealed class MailSample : ScreenSample
{
    private const int MAIL_COUNT = 15;

    protected override void open()
    {
        SamplePlayer.inCamp();
        SamplePlayer.account.mailControl.addMailList([.. Enumerable.Range(0, MAIL_COUNT).Select(createMail)]);
        UIModule.getInstance().openOverlay(UIPaths.MAIL);
        tap(UIModule.getInstance().getTop()!.Node.Need("Window/List/Mail (2)"));
    }

    private static MultilingualMailData createMail(int index) => new()
    {
        id = $"{index}",
        mailInfoID = (uint)(index % 3) + 1,
        time = time.now() - (index * time.SECS_PER_DAY),
        deadLine = time.now() + ((6 - index) * time.SECS_PER_DAY) - 1,
        isRead = index > 1,
        isTake = index is 4 or 5,
        gcash = 1200,
        mcash = 30,
        rcash = 2,
        items = [.. Enumerable.Range(0, 4).Select(pos => LocalPlayer.hero!.asHero().bag.getBagByIndex(0)!.getItem(pos * 4)!)],
    };
}

[SampleOf(UIPaths.MAIL + " empty")]
public sealed class EmptyMailSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.signIn();
        UIModule.getInstance().openOverlay(UIPaths.MAIL);
    }
}
