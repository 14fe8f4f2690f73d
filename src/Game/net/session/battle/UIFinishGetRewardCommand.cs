using game.ui.uidata.battle;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Tells the screens that the rewards queued before it have been taken.</summary>
public sealed class UIFinishGetRewardCommand : Command
{
    public override void start()
    {
        EventModule.raise<FinishTakeRewardEvent>();
        finish(true);
    }
}
