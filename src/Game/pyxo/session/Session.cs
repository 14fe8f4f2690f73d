using System.Net;
using System.Net.Sockets;
using brav.debug.profile;

namespace lumo.pyxo;

/// <summary>
/// A connection that carries messages. What is sent waits until the next <see cref="routine"/>, which also splits what
/// has arrived into frames, hands each to its handler and keeps a silent link alive. Main thread only.
/// </summary>
public partial class Session : Selectable
{
    private protected PROFILE_TYPE m_traceChannel = PROFILE_TYPE.PT_FREME_TCP;
    protected string m_netlogPrefix = "client";

    private int m_error;
    private int m_systemError;

    /// <summary>Pings sent since the last byte arrived.</summary>
    private int m_syspingCount;

    private SysPingTime m_syspingTimes = SysPing.getDefault();
    private long m_lastReceivedTick;
    private Socket? _socket;
    private string m_ip = "";
    private ushort m_port;
    private string m_local_ip = "";
    private ushort m_local_port;

    protected Socket? m_socket
    {
        get => _socket;
        private set
        {
            _socket = value;
            trace("{0}, set socket [{1}]", GetType().Name, value?.ToString() ?? " null");
        }
    }

    public string getIP() => m_ip;

    public ushort getPort() => m_port;

    public string getLocalIP() => m_local_ip;

    public ushort getLocalPort() => m_local_port;

    /// <summary>A <see cref="SessionError"/>, or 0. It stays until the session opens again.</summary>
    public int getError() => m_error;

    public int getSystemError() => m_systemError;

    public virtual void setError(int error) => m_error = error;

    protected void setSystemError(int error) => m_systemError = error;

    public void setSysPingTime(SysPingTime schedule) => m_syspingTimes = schedule;

    /// <summary>
    /// Adopts a connected socket, unless the peer has closed it already. End points that aren't given are the
    /// socket's own.
    /// </summary>
    public virtual bool open(Socket socket, IPEndPoint? localPoint = null, IPEndPoint? remotePoint = null)
    {
        try
        {
            (m_local_ip, m_local_port) = describe(localPoint ?? socket.LocalEndPoint);
            (m_ip, m_port) = describe(remotePoint ?? socket.RemoteEndPoint);
            socket.Blocking = false;
        }
        catch (SocketException)
        {
            return false;
        }

        closeSocket();
        m_socket = socket;
        netInitialize();
        setCanRecvData(true);
        setCanSendData(true);
        joinSelector(socket);
        return true;
    }

    public virtual void close()
    {
        closeSocket();
        clearPending();
        if (m_release_dynamic_sendbuf)
            revertBuffer();
    }

    public override void Dispose()
    {
        close();
        clearSendBuffer();
        clearRecvBuffer();
        base.Dispose();
    }

    /// <summary>Receives, keeps the link alive and sends; false once the session has an error.</summary>
    public virtual bool routine()
    {
        if (canRecvData())
        {
            recvData();
            setCanRecvData(false);
        }

        keepAlive();

        if (canSendData())
        {
            sendData();
            setCanSendData(false);
        }

        if (m_error == 0)
            return true;
        sendData();
        return false;
    }

    /// <summary>There is no central polling, so each session checks its own socket.</summary>
    public override bool canRecvData() =>
        m_socket is { } socket && (base.canRecvData() || socket.Poll(0, SelectMode.SelectRead));

    /// <summary>If the socket would block, the bytes wait for a later pass.</summary>
    public override bool canSendData() => m_socket != null;

    /// <summary>Reads at most the given number of bytes; 0 means that the other side has closed the connection.</summary>
    protected virtual int doRecv(byte[] bytes, int offset, int count) => connectedSocket.Receive(bytes, offset, count, SocketFlags.None);

    /// <summary>Sends as many of the first bytes as possible.</summary>
    protected virtual int doSend(byte[] bytes, int count) => connectedSocket.Send(bytes, 0, count, SocketFlags.None);

    /// <summary>Makes the session ready for a new connection.</summary>
    protected void netInitialize()
    {
        m_error = 0;
        m_systemError = 0;
        m_packet_len = 0;
        m_recv_size = 0;
        m_syspingCount = 0;
        initBuffer();
        m_lastReceivedTick = Clock.getInstance().getMilliSeconds();
    }

    protected void closeSocket()
    {
        if (m_socket == null)
            return;
        quitSelector();
        m_socket.Dispose();
        m_socket = null;
    }

    /// <summary>Writes a line of the network trace, which developers switch on.</summary>
    internal void trace(string format, params ReadOnlySpan<FormatValue> values)
    {
        if (isTraced)
            ProfileModule.getInstance().addLog(m_traceChannel, format, values);
    }

    internal bool isTraced => ProfileModule.getInstance().nethreadFlag;

    private protected FormatValue socketHash => m_socket == null ? "null" : m_socket.GetHashCode();

    private Socket connectedSocket => m_socket ?? throw new SocketException((int)SocketError.NotConnected);

    private void recvData()
    {
        int count;
        try
        {
            count = doRecv(m_recv_buffer, m_recv_size, m_recv_buffer.Length - m_recv_size);
        }
        catch (SocketException failure)
        {
            if (failure.SocketErrorCode == SocketError.WouldBlock)
                return;
            count = 0;
        }

        if (count > 0)
        {
            m_syspingCount = 0;
            m_recv_size += count;
            m_lastReceivedTick = Clock.getInstance().getMilliSeconds();
            uppack();
        }
        else if (m_error == 0)
        {
            setError(count == 0 ? SessionError.ERROR_REMOTECLOSED : SessionError.ERROR_RECVFAILED);
        }
    }

    private void keepAlive()
    {
        if (m_socket == null || m_syspingCount >= m_syspingTimes.getMaxPingCount())
            return;
        long silence = Clock.getInstance().getMilliSeconds() - m_lastReceivedTick;
        if (silence < m_syspingTimes.getNextPingTime(m_syspingCount))
            return;

        m_syspingCount++;
        if (m_syspingCount == m_syspingTimes.getMaxPingCount())
        {
            setError(SessionError.ERROR_PINGTIMEOUT);
            return;
        }
        sendMessage(Message.staticInstance.ID(Types.SYSPING_REQ));
        setCanSendData(true);
    }

    private static (string, ushort) describe(EndPoint? point)
    {
        if (point is not IPEndPoint { Address: var address, Port: var port })
            return ("", 0);
        return ((address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address).ToString(), (ushort)port);
    }
}
