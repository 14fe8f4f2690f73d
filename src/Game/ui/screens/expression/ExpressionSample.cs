using Engine.Widgets;
using game.ui.samples;

namespace game.ui.uidata.battle;

[SampleOf(UIPaths.BATTLE + " expressions")]
public sealed class ExpressionSample : CampPanelSample
{
    protected override void openPanel()
    {
        tap("RightSidebar/expression");
        screen.Need<TweenScale>("Expression/w_bg/bg").Finish();
    }
}
