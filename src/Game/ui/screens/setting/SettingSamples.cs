using Engine.Widgets;
using game.ui.samples;

namespace ui.uidata.setting;

[SampleOf(UIPaths.SETTING)]
public class SettingSample : ScreenSample
{
    protected virtual string button => "TabButton/TabB_Game";

    protected override void open()
    {
        UIModule.getInstance().open(UIPaths.SETTING);
        var node = UIModule.getInstance().getTop()!.Node.Need(button);
        Listener.Of(node).Clicked!(node);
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
}

[SampleOf(UIPaths.SETTING + " gift")]
public sealed class GiftCodeSample : SettingSample
{
    protected override string button => "Grid/Gift";
}
