using System.Net;
using System.Net.Sockets;
using Engine;

namespace lumo.pyxo;

/// <summary>
/// A session that connects to a server and, if it may, connects again after a failure. Its owner calls
/// <see cref="run"/> once a pass.
/// </summary>
public class SessionC : Session
{
    private const byte RETRY_TIMEOUT = 5;
    private const int START_FAILED = 5;

    public enum LINK_STATE
    {
        LS_CLOSED,
        LS_WAITRETRY,
        LS_CONNECTING,
        LS_CONNECTED,
    }

    private readonly MESSAGE_FUNC m_defaultFunc;
    protected CommandFactory m_commandFactory;

    private LINK_STATE _linkState;
    private string m_connectIP = "0.0.0.0";
    private ushort m_connectPort;
    private byte m_timeOut;

    private Task m_connecting = Task.CompletedTask;
    private Socket? m_connectSocket;

    /// <summary>The clock's millisecond at which the current connection attempt times out.</summary>
    private long m_connectTimeOut;

    /// <summary>When to connect again; -1 for never.</summary>
    private long m_connectTime;

    /// <summary>Set during <see cref="start"/>, so that <see cref="run"/> does nothing.</summary>
    public bool connectLock;

    public SessionC() : this(CommandFactory.onDummyMessage)
    {
    }

    /// <param name="defaultFunc">Handles messages that have no registered handler.</param>
    public SessionC(MESSAGE_FUNC defaultFunc)
    {
        m_defaultFunc = defaultFunc;
        m_init_send_buffer_size *= 10;
        m_init_recv_buffer_size *= 10;
        m_sendbuf_dynamic = true;
    }

    protected LINK_STATE m_linkState
    {
        get => _linkState;
        set
        {
            _linkState = value;
            trace("{0}, set linkState [{1}]", GetType().Name, value.ToString());
        }
    }

    /// <summary>The receiving thread, if there is one, has nothing left to do. Runs on a simulated clock wait for this.</summary>
    public virtual bool isCaughtUp => true;

    public LINK_STATE getLinkState() => m_linkState;

    public string getConnectIP() => m_connectIP;

    public ushort getConnectPort() => m_connectPort;

    /// <param name="timeOut">Seconds.</param>
    public void setConnectAddress(string ip, ushort port, byte timeOut)
    {
        m_connectIP = ip;
        m_connectPort = port;
        m_timeOut = timeOut;
    }

    /// <summary>Sets when to connect again; a negative number of milliseconds means never.</summary>
    public void setConnectTime(int msDelta) =>
        m_connectTime = msDelta < 0 ? -1 : Clock.getInstance().getMilliSeconds() + msDelta;

    /// <summary>Connects to the address that was set.</summary>
    public int connect(byte timeOut)
    {
        m_timeOut = timeOut;
        return connect(m_connectIP, m_connectPort, timeOut);
    }

    /// <summary>Starts to connect, resolving the host if necessary. Returns non-zero if there is no host.</summary>
    public int connect(string host, ushort port, byte timeOut)
    {
        if (IPAddress.TryParse(host, out var address))
            return connect(address, port, timeOut);
        if (host.Length == 0)
            return START_FAILED;
        return connect(new DnsEndPoint(host, port), timeOut);
    }

    public int connect(IPAddress address, ushort port, byte timeOut) => connect(new IPEndPoint(address, port), timeOut);

    /// <summary>Connects to the address that was set and waits for the outcome: 0 for success.</summary>
    public int start()
    {
        Clock.getInstance().setTime();
        int result = connect(m_timeOut);
        if (result != 0)
            return result;

        while (true)
        {
            Clock.getInstance().setTime();
            int status = isConnectSuccess();
            if (status == 0)
            {
                m_linkState = LINK_STATE.LS_CONNECTED;
                onConnSuccess();
                return 0;
            }
            if (status < 0)
            {
                onConnFailed();
                m_linkState = LINK_STATE.LS_CLOSED;
                return START_FAILED;
            }
            Thread.Sleep(1);
        }
    }

    /// <summary>One pass. Returns 1 if the connection failed in it and was closed.</summary>
    public virtual int run()
    {
        if (connectLock)
            return 0;

        switch (m_linkState)
        {
            case LINK_STATE.LS_WAITRETRY when Clock.getInstance().getMilliSeconds() >= m_connectTime:
                connect(RETRY_TIMEOUT);
                break;
            case LINK_STATE.LS_CONNECTING:
                checkConnect();
                break;
            case LINK_STATE.LS_CONNECTED:
                return advance();
        }
        return 0;
    }

    public int stop()
    {
        if (m_linkState == LINK_STATE.LS_CONNECTED)
            close();
        return 0;
    }

    public override void close()
    {
        abandonConnect();
        base.close();
        m_linkState = LINK_STATE.LS_CLOSED;
    }

    public override bool open(Socket socket, IPEndPoint? localPoint = null, IPEndPoint? remotePoint = null)
    {
        if (!base.open(socket, localPoint, remotePoint))
            return false;
        m_commandFactory = CommandFactory.getStorage().getClassInfo(GetType());
        m_commandFactory.setDefaultFunc(m_defaultFunc);
        return true;
    }

    public override bool parseMessage(Message message) => m_commandFactory.parseMessage(this, message);

    protected virtual void onConnSuccess()
    {
    }

    protected virtual void onConnFailed()
    {
    }

    protected virtual Socket createSocket() => new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };

    /// <summary>Connects a new socket, off the main thread.</summary>
    protected virtual async Task startConnect(Socket socket, EndPoint server) =>
        await socket.ConnectAsync(server).ConfigureAwait(false);

    /// <summary>Polls the new socket for the server's acceptance: 0 once it has come, 1 until then, -1 for a refusal.</summary>
    protected virtual int pollAcceptance(Socket socket) => 0;

    /// <summary>0 when the session is connected and open, 1 while it is connecting, -1 when that failed.</summary>
    protected virtual int isConnectSuccess()
    {
        int status = getConnectStatus(m_connecting);
        if (status == 0 && m_connectSocket is { } socket && open(socket))
        {
            m_connectSocket = null;
            return 0;
        }
        if (status == 1)
            return 1;
        abandonConnect();
        return -1;
    }

    private int getConnectStatus(Task connecting)
    {
        int status = 1;
        if (connecting.IsCompleted)
            status = connecting.IsCompletedSuccessfully && m_connectSocket is { } socket ? pollAcceptance(socket) : -1;
        bool isTimedOut = Clock.getInstance().getMilliSeconds() >= m_connectTimeOut;
        return status == 1 && isTimedOut ? -1 : status;
    }

    private int connect(EndPoint server, byte timeOut)
    {
        trace("{0}socket connect {1}", GetType().Name, server.ToString());
        abandonConnect();
        m_connectSocket = createSocket();
        m_connectTimeOut = Clock.getInstance().getMilliSeconds() + timeOut * 1000;
        m_connectTime = m_connectTimeOut;
        m_linkState = LINK_STATE.LS_CONNECTING;
        m_connecting = Background.Track(startConnect(m_connectSocket, server));
        return 0;
    }

    private int advance()
    {
        // A handler may have closed the session itself.
        if (routine() || m_linkState != LINK_STATE.LS_CONNECTED)
            return 0;
        close();
        return 1;
    }

    private void checkConnect()
    {
        int status = isConnectSuccess();
        if (status == 0)
        {
            m_linkState = LINK_STATE.LS_CONNECTED;
            onConnSuccess();
        }
        else if (status < 0)
        {
            onConnFailed();
            m_linkState = m_connectTime == -1 ? LINK_STATE.LS_CLOSED : LINK_STATE.LS_WAITRETRY;
        }
    }

    private protected void abandonConnect()
    {
        m_connectSocket?.Dispose();
        m_connectSocket = null;
    }
}
