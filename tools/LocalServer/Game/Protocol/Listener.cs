using System.Net;
using System.Net.Sockets;

namespace LocalServer.Game;

/// <summary>A TCP port for players or for validators, on the loopback interface only.</summary>
internal sealed class Listener(GameServer game, bool isForValidators) : SessionBank
{
    private const int MaxPlayers = 32;
    private const int MaxValidators = 4;

    public IEnumerable<Connection> Connections =>
        getActiveSessions().Select(session => ((PlayerSession)session).Connection).OfType<Connection>();

    /// <param name="port">0 picks a free one.</param>
    public bool TryListen(int port)
    {
        if (port > ushort.MaxValue)
            return false;
        stop();
        setMaxSessions((ushort)(isForValidators ? MaxValidators : MaxPlayers));
        setListenAddress(IPAddress.Loopback.ToString(), (ushort)port);
        return start() == 0;
    }

    /// <summary>Sends the messages that were queued for a session after it was processed.</summary>
    public void Flush()
    {
        foreach (var session in getActiveSessions())
            session.sendData();
    }

    protected override SessionS createSession() => new PlayerSession(game, isForValidators);
}

/// <summary>A socket and its buffers. Sessions are pooled, so all player state is in <see cref="Connection"/>.</summary>
internal sealed class PlayerSession : SessionS
{
    private readonly GameServer _game;
    private readonly bool _isValidator;

    public PlayerSession(GameServer game, bool isValidator)
    {
        (_game, _isValidator) = (game, isValidator);
        encode = !isValidator;
        m_sendbuf_dynamic = true;
    }

    public Connection? Connection { get; private set; }

    public override bool open(Socket socket, IPEndPoint? localPoint = null, IPEndPoint? remotePoint = null)
    {
        if (!_game.CanStore || !base.open(socket, localPoint, remotePoint))
            return false;
        socket.NoDelay = true;
        Connection = new Connection(_game, this) { Validator = _isValidator ? new Validator(_game) : null };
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
        if (message.ID() == Types.SYSPING_ACK && Connection != null)
            _game.Memory<ItemAnswers>().Confirm(Connection);
        if (message.ID() >= Types.SYSPING_REQ)
            return base.parseMessage(message);
        if (Connection is { IsOpen: true })
            Dispatcher.Dispatch(Connection, message);
        return true;
    }
}
