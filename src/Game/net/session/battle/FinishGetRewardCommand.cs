using brav.vrk.battle.logic.net.command;
using game.ui.common;

/// <summary>Hides the loading screen once the item requests queued before it are done.</summary>
public sealed class FinishGetRewardCommand : Command
{
    public override void start()
    {
        BattleTransition.hideLoading();
        UITutorial.hide();
        UIModule.getInstance().setUIReady(isFirst: true);
        LowUIModule.getInstance().setUIReady();
        finish(true);
    }
}
