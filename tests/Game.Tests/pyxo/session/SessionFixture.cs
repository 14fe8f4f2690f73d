using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using lumo.pyxo;

/// <summary>Runs a server and its clients over loopback, all on the test's thread.</summary>
public abstract class SessionFixture : GameFixture, IDisposable
{
    protected const ushort SAMPLE = 60_000;

    protected readonly SampleBank m_bank = new();
    private readonly List<SessionC> m_clients = [];

    protected SessionFixture()
    {
        m_bank.setListenAddress("127.0.0.1", 0);
        m_bank.setMaxSessions(2);
        Assert.Equal(0, m_bank.start());
    }

    public virtual void Dispose()
    {
        foreach (SessionC client in m_clients)
            client.Dispose();
        m_bank.Dispose();
    }

    protected T connect<T>(T client) where T : SessionC
    {
        m_clients.Add(client);
        client.setConnectTime(-1);
        client.connect("127.0.0.1", m_bank.getListenPort(), 5);
        until(() => client.getLinkState() == SessionC.LINK_STATE.LS_CONNECTED);
        return client;
    }

    /// <summary>Has everyone do their passes until something is so.</summary>
    protected void until(Func<bool> isSo)
    {
        long start = Stopwatch.GetTimestamp();
        while (!isSo())
        {
            Assert.True(Stopwatch.GetElapsedTime(start) < TimeSpan.FromSeconds(10), "It never happened.");
            runAll();
            Thread.Sleep(0);
        }
    }

    private void runAll()
    {
        Clock.getInstance().setTime();
        m_bank.run();
        foreach (SessionC client in m_clients)
            client.run();
    }

    protected static Message sample(int value, int size = 0)
    {
        Message message = new Message().ID(SAMPLE);
        message.pack(value);
        message.writeData(new byte[size]);
        return message;
    }

    /// <summary>A server that isn't one of ours, to do what ours never would.</summary>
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

    /// <summary>Keeps the numbers that arrive, and sends each back if told so.</summary>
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
            return !m_answers || sendMessage(sample(value));
        }
    }

    protected sealed class SampleClient : ThreadSessionC
    {
        public readonly List<int> m_received = [];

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
