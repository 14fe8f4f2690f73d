using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.validate;
using brav.vrk.quest;

namespace brav.vrk.battle.logic.net;

/// <summary>Owns the session with the game server. The game core advances it, before and after the service's routine.</summary>
[RegisterModule(Load = true)]
public sealed class BattleSessionModule : Module<BattleSessionModule>
{
    private readonly BattleSession m_session = new();

    public BattleSession getSession() => m_session;

    /// <summary>
    /// Advances the session. After a lost connection it resets the command queue, so that the new sign-in starts with
    /// an empty one.
    /// </summary>
    /// <returns>1 when the connection failed in this call.</returns>
    public override int routine(int deltaTime)
    {
        if (m_session.getLinkState() != SessionC.LINK_STATE.LS_CONNECTED)
        {
            AssetsCommandModule.getInstance().dropLostRequests();
            ProgressReportModule.getInstance().close();
        }
        switch (m_session.getLinkState())
        {
            case SessionC.LINK_STATE.LS_CLOSED:
                abortCutSignIn();
                return 0;
            case SessionC.LINK_STATE.LS_WAITRETRY when needsConnection(CommandModule.getInstance().getCurrentCommand()):
                CommandModule.getInstance().reset();
                break;
            case SessionC.LINK_STATE.LS_CONNECTING:
                CommandModule.getInstance().dropLostRequests();
                break;
        }
        return m_session.run();
    }

    public override int stop()
    {
        m_session.close();
        return 0;
    }

    private static bool needsConnection(Command? command) => command is not (null or ConnectCommand or DisconnectCommand);

    /// <summary>
    /// The session doesn't reconnect before an account exists, so each remaining step of the sign-in would wait for its
    /// time-out. Latency probes and the validator handle a lost connection themselves.
    /// </summary>
    private void abortCutSignIn()
    {
        if (m_session.getError() == 0 || ValidateModule.getInstance().isStandalone
            || CommandModule.getInstance().getCurrentCommand() is not ({ isAwaitingAnswer: true } and not PingCorrectTimeCommand))
            return;
        ToastModule.getInstance().show(ConnectCommand.unreachableText, ToastLocation.Mid, ToastLength.Short);
        CommandModule.getInstance().reset();
    }
}
