namespace brav.vrk.battle.logic.net;

/// <summary>Owns the session with the game server. The game core advances it, before and after the service's routine.</summary>
[RegisterModule(Load = true)]
public sealed class BattleSessionModule : Module<BattleSessionModule>
{
    private readonly BattleSession m_session = new();

    public BattleSession getSession() => m_session;
}
