using System.Net;
using System.Net.Sockets;

namespace lumo.pyxo;

/// <summary>
/// A server: listens on a port and keeps a fixed number of sessions for its clients. Its owner calls
/// <see cref="run"/> once a pass.
/// </summary>
public abstract class SessionBank(MESSAGE_FUNC defaultFunc) : Selectable
{
    private const int BACKLOG = 10;
    private const int LISTEN_FAILED = 2;

    private readonly List<SessionS> m_unusedSessions = [];
    private readonly List<SessionS> m_activeSessions = [];
    private SessionS?[] m_sessions = [];
    private ushort m_maxSessions;
    private Socket? m_listenSocket;
    private string m_listenIP = "";
    private ushort m_listenPort;
    private uint m_nextSerial;
    private bool m_allowRun = true;

    protected SessionBank() : this(CommandFactory.onDummyMessage)
    {
    }

    public string getListenIP() => m_listenIP;

    public ushort getListenPort() => m_listenPort;

    /// <summary>A port of 0 is replaced by a free one when the bank starts.</summary>
    public void setListenAddress(string ip, ushort port)
    {
        m_listenIP = ip;
        m_listenPort = port;
    }

    public void setMaxSessions(ushort count) => m_maxSessions = count;

    /// <summary>While it isn't allowed, <see cref="run"/> does nothing.</summary>
    public void allowRun(bool allow) => m_allowRun = allow;

    public IReadOnlyList<SessionS> getActiveSessions() => m_activeSessions;

    /// <summary>Makes one of the bank's sessions, all of one class.</summary>
    protected abstract SessionS createSession();

    /// <summary>Returns non-zero if the port can't be bound.</summary>
    public int start()
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        try
        {
            socket.Bind(new IPEndPoint(IPAddress.Parse(m_listenIP), m_listenPort));
            socket.Listen(BACKLOG);
        }
        catch (SocketException)
        {
            socket.Dispose();
            return LISTEN_FAILED;
        }

        socket.Blocking = false;
        m_listenPort = (ushort)((IPEndPoint)socket.LocalEndPoint!).Port;
        m_listenSocket = socket;
        joinSelector(socket);
        createSessions();
        return 0;
    }

    /// <summary>Accepts one new client and runs every session. One that fails is closed.</summary>
    public int run()
    {
        if (!m_allowRun)
            return 0;
        if (m_listenSocket?.Poll(0, SelectMode.SelectRead) == true)
            accept(m_listenSocket);

        for (int i = 0; i < m_activeSessions.Count;)
        {
            var session = m_activeSessions[i];
            if (serve(session))
            {
                i++;
                continue;
            }
            Console.WriteLine($"Client::close {session.m_handle}:{session.m_serial}");
            closeSession(session);
        }
        return 0;
    }

    public int stop()
    {
        foreach (var session in m_activeSessions)
            session.close();
        m_activeSessions.Clear();
        m_unusedSessions.Clear();
        m_sessions = [];
        quitSelector();
        m_listenSocket?.Dispose();
        m_listenSocket = null;
        return 0;
    }

    public override void Dispose()
    {
        stop();
        base.Dispose();
    }

    /// <summary>The session of a connection, unless that has ended.</summary>
    public SessionS? findSession(ushort handle, uint serial) =>
        handle < m_sessions.Length && m_sessions[handle] is { } session && session.m_serial == serial ? session : null;

    public void closeSession(SessionS session)
    {
        if (!m_activeSessions.Remove(session))
            return;
        session.close();
        m_unusedSessions.Add(session);
        m_sessions[session.m_handle] = null;
    }

    /// <summary>Sends a message to every session that is ready.</summary>
    public void broadcast(Message message)
    {
        foreach (var session in m_activeSessions)
        {
            if (!session.isReady())
                continue;
            session.sendMessage(message);
            if (session.encode)
                Message.Encrptyer.XOR.encode(message);
        }
    }

    private void createSessions()
    {
        m_sessions = new SessionS?[m_maxSessions];
        for (int handle = 0; handle < m_maxSessions; handle++)
        {
            var session = createSession();
            session.m_handle = handle;
            session.m_commandFactory = CommandFactory.getStorage().getClassInfo(session.GetType());
            session.m_commandFactory.setDefaultFunc(defaultFunc);
            m_unusedSessions.Add(session);
        }
    }

    private void accept(Socket listener)
    {
        Socket socket;
        try
        {
            socket = listener.Accept();
        }
        catch (SocketException)
        {
            // The client has left again.
            return;
        }

        if (m_unusedSessions.Count == 0 || !m_unusedSessions[0].open(socket))
        {
            socket.Dispose();
            return;
        }

        var session = m_unusedSessions[0];
        m_unusedSessions.RemoveAt(0);
        m_activeSessions.Add(session);
        m_sessions[session.m_handle] = session;
        session.m_serial = m_nextSerial++;
        Console.WriteLine($"Client::open {session.m_handle}:{session.m_serial}");
    }

    /// <summary>One client's bad message must not stop the server for the others.</summary>
    private static bool serve(SessionS session)
    {
        try
        {
            return session.routine();
        }
        catch (Exception failure)
        {
            Console.WriteLine(failure.Message);
            return false;
        }
    }
}
