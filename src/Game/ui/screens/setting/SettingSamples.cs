using Engine.Widgets;
using game.ui.samples;

namespace ui.uidata.setting;

[SampleOf(UIPaths.SETTING)]
public class SettingSample : ScreenSample
{
    protected virtual string button => "TabButton/TabB_Game";

    protected override void open()
    {
        SamplePlayer.inCamp();
        SamplePlayer.account.userData.mask = 1; // a developer
        UIModule.getInstance().open(UIPaths.SETTING);
        tap(UIModule.getInstance().getTop()!.Node.Need(button));
    }
}

[SampleOf(UIPaths.SETTING + " view")]
public sealed class ViewSettingSample : SettingSample
{
    protected override string button => "TabButton/TabB_View";
}

[SampleOf(UIPaths.SETTING + " language")]
public sealed class LanguageSettingSample : SettingSample
{
    protected override string button => "TabButton/TabB_Lang";

    protected override void open()
    {
        base.open();
        // Only some channels show this tab.
        var screen = UIModule.getInstance().getTop()!.Node;
        screen.Need(button).Active = true;
        screen.Need<Grid>("TabButton").Reposition();
    }
}

[SampleOf(UIPaths.SETTING + " gift")]
public sealed class GiftCodeSample : SettingSample
{
    protected override string button => "Grid/Gift";
}

[SampleOf(UIPaths.SETTING + " sound")]
public sealed class SoundSettingSample() : FollowUpSample(UIPaths.SETTING, "TabButton/TabB_Sound");

[SampleOf(UIPaths.SETTING + " developer")]
public sealed class DeveloperSettingSample() : FollowUpSample(UIPaths.SETTING, "TabButton/TabB_KaiFa");

[SampleOf(UIPaths.SETTING + " upload")]
public sealed class UploadLogSample() : FollowUpSample(UIPaths.SETTING + " developer", "KaiFa/Upload");
