using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.net;

/// <summary>Owns the session with the game server. The game core advances it, before and after the service's routine.</summary>
[RegisterModule(Load = true)]
public sealed class BattleSessionModule : Module<BattleSessionModule>
{
    private readonly BattleSession m_session = new();

    public BattleSession getSession() => m_session;

    /// <summary>
    /// Advances the session. What was under way when the connection was lost is given up, so that signing in again
    /// finds an idle queue.
    /// </summary>
    /// <returns>1 when the connection failed in this call.</returns>
    public override int routine(int deltaTime)
    {
        switch (m_session.getLinkState())
        {
            case SessionC.LINK_STATE.LS_CLOSED:
                return 0;
            case SessionC.LINK_STATE.LS_WAITRETRY when needsConnection(CommandModule.getInstance().getCurrentCommand()):
                CommandModule.getInstance().reset();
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
}
