namespace brav.vrk.battle.logic.net.command;

/// <summary>
/// Asks the server for the battle that <see cref="GameDataCenter"/> describes. A player who stands in a battle is then
/// taken there by the server's leave action; one who stands in none enters at once.
/// </summary>
public class CreateBattleCommand(string reason) : RetryingCommand
{
    protected const string OK = "ERROR_OK";

    /// <summary>The player was matched with a battle that is running already.</summary>
    protected const string MATCH = "ERROR_MATCH";

    private const string NO_ARENA = "ERROR_NO_ARENA";

    protected readonly string m_reason = reason;

    protected static BattleModule battles => BattleModule.getInstance();

    protected static GameDataCenter center => GameDataCenter.getInstance();

    public override void start()
    {
        // The server refuses one entry after the other, and shouldn't be flooded.
        if (battles.canEnterNothing)
            sendAgainLater();
        else
            base.start();
    }

    protected override void sendRequest()
    {
        setTarget();
        onAnswer<P_BC_CreateBattle_Ack>(ack =>
        {
            if (isSuccess(ack.Code))
                succeed(ack);
            else
                onRefused(ack.Code);
        });
        if (!session.requestCreate(m_reason))
            onRefused(code: "");
    }

    /// <summary>Writes the battle to ask for into the game data.</summary>
    protected virtual void setTarget() { }

    protected virtual bool isSuccess(string code) => code is OK or MATCH;

    protected virtual void onCreated(P_BC_CreateBattle_Ack ack)
    {
        if (battles.getBattle() == null)
            battles.enterBattle(ack.server, ack.battleID, m_reason);
    }

    protected virtual void onRefused(string code)
    {
        if (battles.getBattle() is not { } battle)
        {
            retry(giveUp: abortSession);
            return;
        }

        // The player stays where they are.
        report(success: false);
        battle.playerControl.getLocalPlayerBattleUnit()?.asHero().leaveReason = "";
        BattleTransition.hideLoading();
        UIModule.getInstance().setUIReady(isFirst: false);
        LowUIModule.getInstance().setUIReady();
        fail(code == NO_ARENA ? StringTable.getText("竞技场未开放") : CommonStringTable.UnKnownBattleError);
    }

    protected static void report(bool success)
    {
        // A teammate's leave action may have moved the module on while the answer was under way.
        if (battles.getState() == BattleModule.STATE.CREATE)
            battles.onCreateBattleFinish(success);
    }

    private void succeed(P_BC_CreateBattle_Ack ack)
    {
        report(success: true);
        onCreated(ack);
        finish(true);
    }
}
