using brav.vrk.battle.logic.net.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Ends the sign-in. After a lost connection it brings the player back to where they were.</summary>
public sealed class LoginCompleteCommand : SessionCommand
{
    public override void start()
    {
        account!.isLogin = true;
        var battles = BattleModule.getInstance();
        if (battles.getBattle() is { } battle)
            reenter(battle, battle.floor.isLobby());
        else if (battles.getState() == BattleModule.STATE.WAIT_BATTLE && battles.getLoadingBattle() is { } loading)
            reenter(loading, GameDataCenter.getInstance().currentDifficulty == (byte)DIFFICULTY_TYPE.DT_LOBBY);
        else if (battles.getState() == BattleModule.STATE.NONE && BattleTransition.isLoading)
            goHome(); // The old battle was left, and the lost connection has dropped the step after that.
        finish(true);
    }

    public override void onFinish() => EventModule.raise<LoginCompleteEvent>();

    private static void reenter(Battle battle, bool isCamp)
    {
        BattleTransition.abandonBattle();
        if (isCamp)
            goHome();
        else
            BattleModule.getInstance().reenterBattle(battle, BattleReason.RECONNECT);
    }

    private static void goHome() => BattleModule.getInstance().createBattle(new CreateHomeBattleCommand(BattleReason.RECONNECT));
}
