/*
 * Gives session tests a listening bank, clients connected to it and numbered sample messages.
 * connect registers a client and waits until it is connected; from then on until runs the bank
 * first, then the registered clients, and checks the condition after each turn. A client that a
 * test starts by itself is not in that list, so the test must run it. Both ends note the received
 * numbers in m_received for the tests to compare.
 */
using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using lumo.pyxo;

/// <summary>Runs a server and its clients over loopback, all on the test's thread.</summary>
public abstract class SessionFixture : GameFixture
{
    protected const ushort SAMPLE = 60_000;

    protected readonly SampleBank m_bank = new();
    private readonly List<SessionC> m_clients = [];

    protected SessionFixture()
    {
        // Port 0 lets the system pick a free port, which getListenPort then returns.
        m_bank.setListenAddress("127.0.0.1", 0);
        m_bank.setMaxSessions(2);
        Assert.Equal(0, m_bank.start());
    }

    public override void Dispose()
    {
        foreach (SessionC client in m_clients)
            client.Dispose();
        m_bank.Dispose();
        base.Dispose();
    }

    protected T connect<T>(T client) where T : SessionC
    {
        m_clients.Add(client);
        // A negative retry time makes a failed connect end in LS_CLOSED instead of another
        // attempt.
        client.setConnectTime(-1);
        client.connect("127.0.0.1", m_bank.getListenPort(), 5);
        until(() => client.getLinkState() == SessionC.LINK_STATE.LS_CONNECTED);
        return client;
    }

    /// <summary>Runs the server and the clients until a condition holds. The clock stands still meanwhile.</summary>
    protected void until(Func<bool> isDone, [CallerArgumentExpression(nameof(isDone))] string awaited = "")
    {
        if (!isDone())
            spinUntil(runAndCheck, awaited);

        bool runAndCheck()
        {
            m_bank.run();
            m_clients.ForEach(client => client.run());
            return isDone();
        }
    }

    /// <summary>
    /// Builds a message of 8 + size bytes: four for the header, four for the number, then zero
    /// padding that the receivers leave unread. The length field has two bytes, so size can be at
    /// most 65,527.
    /// </summary>
    protected static Message sample(int value, int size = 0)
    {
        Message message = new Message().ID(SAMPLE);
        message.pack(value);
        message.writeData(new byte[size]);
        return message;
    }

    /// <summary>Opens a plain listening socket, for tests that need a misbehaving server.</summary>
    protected static Socket listen(out ushort port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        socket.Listen();
        port = (ushort)((IPEndPoint)socket.LocalEndPoint!).Port;
        return socket;
    }

    protected sealed class SampleBank : SessionBank
    {
        protected override SessionS createSession() => new SampleSessionS();
    }

    /// <summary>Records the received numbers, and optionally echoes them.</summary>
    protected sealed class SampleSessionS : SessionS
    {
        public readonly List<int> m_received = [];
        public bool m_answers;

        public override bool parseMessage(Message message)
        {
            if (message.ID() != SAMPLE)
                return base.parseMessage(message);
            int value = 0;
            message.unpack(ref value);
            m_received.Add(value);
            // The echo carries the number without the padding, and a failure to send it is
            // returned as false.
            return !m_answers || sendMessage(sample(value));
        }
    }

    protected sealed class SampleClient : ThreadSessionC
    {
        public readonly List<int> m_received = [];

        /// <summary>
        /// The handler is registered for the class, not the object, so it is static and finds its
        /// client through the session argument.
        /// </summary>
        public SampleClient() => CommandFactory.getStorage().getClassInfo(GetType()).registerCommand(SAMPLE, onSample);

        private static bool onSample(Session session, Message message)
        {
            int value = 0;
            message.unpack(ref value);
            ((SampleClient)session).m_received.Add(value);
            return true;
        }
    }
}
