using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.player.e;

/// <summary>
/// Saves a tutorial step that is finished in the camp at once. The steps finished on a floor come back when its record is
/// replayed, but the camp has no record, so they would be lost if the program ended there.
/// </summary>
[RegisterEvent(typeof(TutorialChangeEvent))]
public sealed class onTutorialChangeEvent : EventHandler
{
    public override void onEvent(EventBase e)
    {
        if (BattleModule.getInstance().getBattle() is not { } battle || !battle.floor.shouldGetReward()
            || battle.playerControl.getLocalPlayerBattleUnit() is not { } hero || hero.handle != ((TutorialChangeEvent)e).ownerHandle)
            return;
        Cmd_Frame.unitLeaveBattle.update(hero);
    }
}
