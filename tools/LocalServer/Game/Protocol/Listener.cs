using System.Net;
using System.Net.Sockets;

namespace LocalServer.Game;

/// <summary>The TCP port of the game, on the loopback interface only.</summary>
internal sealed class Listener : SessionBank
{
    private const int MaxConnections = 32;

    private readonly GameServer _game;

    public Listener(GameServer game)
    {
        _game = game;
        setMaxSessions(MaxConnections);

        // Clients look for the UDP channel one port above this one.
        do
        {
            stop();
            setListenAddress(IPAddress.Loopback.ToString(), 0);
            if (start() != 0)
                throw new IOException("No port is free for the game's connections.");
        }
        while (getListenPort() == ushort.MaxValue || !game.Udp.TryBind(getListenPort() + 1));
    }

    public IEnumerable<Connection> Connections =>
        getActiveSessions().Select(session => ((PlayerSession)session).Connection).OfType<Connection>();

    /// <summary>Sends what was queued for a session after its own turn.</summary>
    public void Flush()
    {
        foreach (var session in getActiveSessions())
            session.sendData();
    }

    protected override SessionS createSession() => new PlayerSession(_game);
}

/// <summary>A socket and its buffers. It is reused, so everything about the player is in its <see cref="Connection"/>.</summary>
internal sealed class PlayerSession : SessionS
{
    private readonly GameServer _game;

    public PlayerSession(GameServer game)
    {
        _game = game;
        m_sendbuf_dynamic = true;
    }

    public Connection? Connection { get; private set; }

    public override bool open(Socket socket, IPEndPoint? localPoint = null, IPEndPoint? remotePoint = null)
    {
        if (!base.open(socket, localPoint, remotePoint))
            return false;
        socket.NoDelay = true;
        Connection = new Connection(_game, this);
        return true;
    }

    public override void close()
    {
        Connection?.Close();
        Connection = null;
        base.close();
    }

    public override bool parseMessage(Message message)
    {
        if (message.ID() >= Types.SYSPING_REQ)
            return base.parseMessage(message);
        if (Connection is { IsOpen: true })
            Dispatcher.Dispatch(Connection, message);
        return true;
    }
}
