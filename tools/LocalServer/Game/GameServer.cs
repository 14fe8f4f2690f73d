using lumo.pyxo;

namespace LocalServer.Game;

/// <summary>Takes the players' connections.</summary>
public sealed class GameServer : SessionBank
{
    private const int MostPlayers = 16;

    static GameServer() => PlayerSession.RegisterHandlers(CommandFactory.getStorage().getClassInfo(typeof(PlayerSession)));

    public GameServer() : base(PlayerSession.NoteUnknown)
    {
        setListenAddress("127.0.0.1", 0);
        setMaxSessions(MostPlayers);
        if (start() != 0)
            throw new IOException("There is no port for the game's connections.");
    }

    public string Address => $"{getListenIP()}:{getListenPort()}";

    protected override SessionS createSession() => new PlayerSession();
}
