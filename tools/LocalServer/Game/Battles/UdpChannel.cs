using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;

namespace LocalServer.Game;

/// <summary>One client's UDP conversation.</summary>
internal sealed class UdpPeer(uint conv, EndPoint address)
{
    public uint Conv => conv;

    public EndPoint Address => address;

    /// <summary>Set by a sign-in with the user's token.</summary>
    public Seat? Seat { get; set; }

    /// <summary>False once the player has left the battle that this peer signed in to.</summary>
    [MemberNotNullWhen(true, nameof(Seat))]
    public bool IsSeated => Seat != null && Seat.Connection.Seat == Seat;

    public long LastHeard { get; set; }
}

/// <summary>The side channel that repeats a battle's actions and frames. Nothing depends on it: TCP carries everything too.</summary>
public sealed class UdpChannel : IDisposable
{
    private const int ConvSize = sizeof(uint);
    private const int SilenceLimit = 30_000;

    private readonly GameServer _game;
    private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
    private readonly Dictionary<uint, UdpPeer> _peers = [];
    private readonly byte[] _buffer = new byte[Types.NETWORK_BUF_SIZE];
    private readonly Message _incoming = new();
    private readonly Message _outgoing = new();
    private readonly Line _incomingLine;
    private readonly Line _outgoingLine;
    private uint _lastConv;

    internal UdpChannel(GameServer game)
    {
        _game = game;
        (_incomingLine, _outgoingLine) = (new Line(game.Distance), new Line(game.Distance));
    }

    /// <summary>Delivers each datagram, in either direction. Tests replace it to drop, duplicate or delay some.</summary>
    public Action<Action> Link { get; set; } = static deliver => deliver();

    public void Dispose() => _socket.Dispose();

    internal bool TryBind(int port)
    {
        try
        {
            _socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    internal void Step()
    {
        _incomingLine.Step();
        _outgoingLine.Step();
        while (_socket.Poll(0, SelectMode.SelectRead))
        {
            if (TryReceive() is var (datagram, sender))
                _incomingLine.Send(() => Link(() => _game.RunGuarded("A datagram", () => Handle([.. datagram], sender))));
        }
    }

    internal void Send(UdpPeer peer, Packet packet)
    {
        _outgoing.ID(packet.ID).writeData(packet.Body);
        Message.Encrptyer.XOR.encode(_outgoing);
        Send(peer, _outgoing.copyData());
    }

    private void Send(UdpPeer peer, byte[] frame)
    {
        byte[] datagram = [.. new byte[ConvSize], .. frame];
        BinaryPrimitives.WriteUInt32LittleEndian(datagram, peer.Conv);
        _outgoingLine.Send(() => Link(() => TrySend(datagram, peer.Address)));
    }

    private void TrySend(byte[] datagram, EndPoint address)
    {
        try
        {
            _socket.SendTo(datagram, address);
        }
        catch (SocketException)
        {
            // A firewall may forbid it. The datagram is lost then, as any may be.
        }
    }

    private (byte[], EndPoint)? TryReceive()
    {
        EndPoint sender = new IPEndPoint(IPAddress.Any, 0);
        try
        {
            var size = _socket.ReceiveFrom(_buffer, ref sender);
            return (_buffer[..size], sender);
        }
        catch (SocketException)
        {
            // Some systems report here that an earlier datagram found its port closed.
            return null;
        }
    }

    /// <summary>A datagram is a one-byte handshake, or a series of messages each prefixed with the conversation number.</summary>
    private void Handle(byte[] datagram, EndPoint sender)
    {
        if (datagram.Length == 1)
            Greet(sender);

        for (var at = 0; datagram.Length - at >= ConvSize + Types.NETWORK_MSG_HEADER;)
        {
            var conv = BinaryPrimitives.ReadUInt32LittleEndian(datagram.AsSpan(at));
            at += ConvSize;
            int size = BinaryPrimitives.ReadUInt16LittleEndian(datagram.AsSpan(at));
            if (size < Types.NETWORK_MSG_HEADER || size > datagram.Length - at)
                return;
            if (!_peers.TryGetValue(conv, out var peer) || !peer.Address.Equals(sender))
                return;

            peer.LastHeard = _game.Clock.Uptime;
            _incoming.reset(datagram, at, size);
            Message.Encrptyer.XOR.encode(_incoming);
            Handle(peer, _incoming);
            at += size;
        }
    }

    private void Greet(EndPoint sender)
    {
        var now = _game.Clock.Uptime;
        foreach (var silent in _peers.Values.Where(peer => !peer.IsSeated && now - peer.LastHeard > SilenceLimit))
            _peers.Remove(silent.Conv);
        var peer = new UdpPeer(++_lastConv, sender) { LastHeard = now };
        _peers[peer.Conv] = peer;
        Send(peer, frame: []);
    }

    private void Handle(UdpPeer peer, Message message)
    {
        switch (message.ID())
        {
            case Types.SYSPING_REQ:
                Send(peer, new Packet(Types.SYSPING_ACK, []));
                break;
            case CS_UDPLOGIN_REQ:
                var isAccepted = TrySignIn(peer, Wire.Read<P_CS_UdpLogin_Req>(message.TakeRest()));
                Send(peer, Packet.Of(new P_SC_UdpLogin_Ack { code = (ushort)(isAccepted ? 0 : Refusal.Failed) }));
                break;
            case CB_BATTLEACTION_NTF when peer.IsSeated:
                peer.Seat.Receive(ClientActions.Read(message), isByUdp: true);
                break;
            case CS_TESTUDP_REQ when peer.Seat is { } seat:
                // Not answered: the client echoes every answer, so the exchange would never end.
                _game.Log($"Player {seat.Player.ID} sent a UDP test of {Wire.Read<P_CS_TestUdp_Req>(message.TakeRest()).content.Length} characters.");
                break;
        }
    }

    private bool TrySignIn(UdpPeer peer, P_CS_UdpLogin_Req request)
    {
        var user = _game.FindUser(request.userID);
        if (user?.Connection?.Seat is not { } seat || !Secrets.IsToken(request.token, user.Record.tokenHash))
            return false;
        (peer.Seat, seat.UdpPeer) = (seat, peer);
        return true;
    }
}
