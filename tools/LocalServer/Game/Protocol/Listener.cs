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
            ((PlayerSession)session).Flush();
    }

    protected override SessionS createSession() => new PlayerSession(game, isForValidators);
}

/// <summary>
/// A socket, its buffers and the distance to the player. Sessions are pooled, so all player state is in <see cref="Connection"/>.
/// </summary>
internal sealed class PlayerSession : SessionS
{
    private readonly GameServer _game;
    private readonly bool _isValidator;
    private readonly Line _incoming;
    private readonly Line _outgoing;

    public PlayerSession(GameServer game, bool isValidator)
    {
        (_game, _isValidator) = (game, isValidator);
        var distance = isValidator ? new Distance(game.Clock, seed: 0) : game.Distance;
        (_incoming, _outgoing) = (new Line(distance), new Line(distance));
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
        _incoming.Clear();
        _outgoing.Clear();
        base.close();
    }

    public override bool routine()
    {
        _incoming.Step();
        return base.routine();
    }

    public void Flush()
    {
        _outgoing.Step();
        sendData();
    }

    /// <summary>Closes the connection after everything that was sent has reached the player.</summary>
    public void End() => _outgoing.Send(() => base.setError(SessionError.ERROR_REMOTECLOSED));

    /// <summary>Handles first what was received before the failure. Until then the session may report it again; only the first report counts.</summary>
    public override void setError(int error) => _incoming.Send(() => base.setError(error));

    public override bool pushData(byte[] bytes, int offset, int length)
    {
        var frame = bytes.AsSpan(offset, length).ToArray();
        _outgoing.Send(() => base.pushData(frame, 0, length));
        return true;
    }

    public override bool handleData(byte[] bytes, int offset, int size)
    {
        var frame = bytes.AsSpan(offset, size).ToArray();
        _incoming.Send(() => base.handleData(frame, 0, size), waitsForLast: _game.IsPlain && Connection is { Seat: null });
        return true;
    }

    public override bool sendMessage(Message message)
    {
        if (message.ID() == Types.SYSPING_REQ && Connection != null)
            ItemAnswers.CountPing(Connection);
        return base.sendMessage(message);
    }

    public override bool parseMessage(Message message)
    {
        if (message.ID() == Types.SYSPING_ACK && Connection != null)
            ItemAnswers.Confirm(Connection);
        if (message.ID() >= Types.SYSPING_REQ)
            return base.parseMessage(message);
        if (Connection is { IsOpen: true })
            Dispatcher.Dispatch(Connection, message);
        return true;
    }
}
