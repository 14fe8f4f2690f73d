using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using brav.debug.profile;

namespace lumo.pyxo.udp;

/// <summary>
/// A client session over UDP. The server answers a hello with the identifier of the conversation, which precedes
/// every frame from then on. Datagrams may get lost; a silent server is noticed by the pings alone.
/// </summary>
public class USessionC : SessionC
{
    public const int UDP_HEAD = 4;
    public const uint INVALID_CONV = uint.MaxValue;

    private readonly byte[] m_receiveBytes = new byte[Types.NETWORK_BUF_SIZE];
    private readonly byte[] m_head = new byte[UDP_HEAD];
    private RingMemoryStream? m_buffStream;
    private UdpReceiver? m_receiver;
    private uint m_conv;

    public USessionC() : this(CommandFactory.onDummyMessage)
    {
    }

    /// <inheritdoc/>
    public USessionC(MESSAGE_FUNC defaultFunc) : base(defaultFunc)
    {
        m_traceChannel = PROFILE_TYPE.PT_FREME_UDP;
        m_netlogPrefix = "client_udp";
        setSysPingTime(new SysPingTime(1_000, 3_000, 5_000));
    }

    public override bool isCaughtUp => m_receiver?.isCaughtUp ?? true;

    public uint getConv() => m_conv;

    public override bool canRecvData() => m_buffStream?.Length > 0;

    public override void setError(int error)
    {
        if (error is not (SessionError.ERROR_RECVFAILED or SessionError.ERROR_REMOTECLOSED))
            base.setError(error);
    }

    public override bool open(Socket socket, IPEndPoint? localPoint = null, IPEndPoint? remotePoint = null)
    {
        if (!base.open(socket, localPoint, remotePoint))
            return false;
        m_netlogPrefix = $"client_udp[{m_conv}]";
        trace("udp connect success, conv{0}", m_conv);
        m_buffStream = new RingMemoryStream();
        m_receiver = new UdpReceiver(this, socket, m_buffStream, m_receiveBytes, m_conv);
        m_receiver.start();
        debuger.log("start udp recv thread:{0}", m_receiver.threadHash);
        return true;
    }

    /// <summary>Ends the conversation. Unsent data stays; the owner manages the link state.</summary>
    public override void close()
    {
        m_conv = INVALID_CONV;
        abandonConnect();
        clear();
    }

    public override bool sendMessage(Message message)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(m_head, m_conv);
        if (!pushData(m_head))
            return false;
        if (base.sendMessage(message))
            return true;
        m_send_size -= UDP_HEAD;
        return false;
    }

    protected override Socket createSocket() => new(SocketType.Dgram, ProtocolType.Udp);

    protected override Task startConnect(Socket socket, EndPoint server)
    {
        clear();
        return sayHello(socket, server);
    }

    /// <summary>The answer to the hello is the identifier of the conversation. Datagrams of any other size are ignored.</summary>
    protected override int pollAcceptance(Socket socket)
    {
        socket.Blocking = false;
        while (true)
        {
            int size = socket.Receive(m_receiveBytes, SocketFlags.None, out var error);
            if (error != SocketError.Success)
                return error == SocketError.WouldBlock ? 1 : -1;
            if (size != UDP_HEAD)
                continue;
            m_conv = BinaryPrimitives.ReadUInt32LittleEndian(m_receiveBytes);
            return 0;
        }
    }

    protected override int doRecv(byte[] bytes, int offset, int count)
    {
        int length = (int)m_buffStream!.Length;
        return length > count ? 0 : m_buffStream.Read(bytes, offset, length);
    }

    /// <summary>Sends everything in one datagram. One that is too large for that is lost, as any may be.</summary>
    protected override int doSend(byte[] bytes, int count)
    {
        if (m_conv == INVALID_CONV)
            return count;
        if (isTraced)
            trace($"conv:{m_conv} send {count} bytes:{BitConverter.ToString(bytes, 0, count).Replace('-', ' ')}");
        try
        {
            return base.doSend(bytes, count);
        }
        catch (SocketException failure) when (failure.SocketErrorCode == SocketError.MessageSize)
        {
            debuger.error(failure.ToString());
            return count;
        }
    }

    /// <summary>Once connected, the socket takes datagrams from no other address and port than the server's.</summary>
    private static async Task sayHello(Socket socket, EndPoint server)
    {
        await socket.ConnectAsync(server).ConfigureAwait(false);
        await socket.SendAsync(new byte[1]).ConfigureAwait(false);
    }

    private void clear()
    {
        m_receiver?.stop();
        m_receiver = null;
        m_buffStream = null;
        closeSocket();
    }
}
