using System.Net;
using System.Net.Sockets;
using game;
using lumo.pyxo;
using lumo.pyxo.udp;
using static lumo.pyxo.SessionC.LINK_STATE;

public sealed class UdpSessionTests : GameFixture, IDisposable
{
    private const string CONV = "44332211";

    private readonly UdpClient m_server = new(new IPEndPoint(IPAddress.Loopback, 0));
    private readonly Client m_client = new();
    private IPEndPoint m_clientPoint = new(IPAddress.Any, 0);

    public UdpSessionTests()
    {
        m_server.Client.ReceiveTimeout = 5_000;
        m_client.connect("127.0.0.1", (ushort)((IPEndPoint)m_server.Client.LocalEndPoint!).Port, 5);
        Assert.Equal([0], m_server.Receive(ref m_clientPoint));
    }

    public void Dispose()
    {
        m_client.Dispose();
        m_server.Dispose();
        ErrorReporter.getInstance().ErrorMessage = "";
    }

    [Fact]
    public void Frames_travel_behind_the_conversation_s_identifier()
    {
        answerHello();
        Assert.Equal(0x11223344u, m_client.getConv());

        // The hello's answer once more, another conversation's frame, a frame twice, and one from somebody else.
        answer(CONV);
        answer("00000000 04000900");
        answer(CONV + "04000900");
        answer(CONV + "04000900");
        using (var stranger = new UdpClient())
            stranger.Send(Convert.FromHexString(CONV + "04000700"), m_clientPoint);
        answer(CONV + "04000800");
        until(() => m_client.m_received.Contains(8));
        Assert.Equal([9, 9, 8], m_client.m_received);

        m_client.encode = false;
        m_client.sendMessage(new Message().ID(5));
        m_client.sendMessage(3, 2);
        m_client.run();
        Assert.Equal(CONV + "04000500" + CONV + "060003000200", Convert.ToHexString(m_server.Receive(ref m_clientPoint)));
    }

    [Theory]
    [InlineData("04000900 04000800", 1, "udp一次recv超过1个包")]
    [InlineData("05000900", 0, "todo 处理黏包,readeIndex:4 length:5 recvSize:8")]
    [InlineData("03000900", 0, "todo 处理黏包,readeIndex:4 length:3 recvSize:8")]
    public void A_malformed_datagram_ends_the_receiving_and_the_pings_notice(string frames, int delivered, string text)
    {
        answerHello();
        answer(CONV + frames);
        until(() => ErrorReporter.getInstance().ErrorMessage == text && m_client.m_received.Count == delivered);
        answer(CONV + "04000700");

        for (int ping = 0; ping < 3; ping++)
        {
            Assert.Equal((LS_CONNECTED, 0), (m_client.getLinkState(), m_client.getError()));
            pass(2_000);
            m_client.run();
        }
        Assert.Equal(SessionError.ERROR_PINGTIMEOUT, m_client.getError());
        Assert.Equal(USessionC.INVALID_CONV, m_client.getConv());
        Assert.Equal(delivered, m_client.m_received.Count);
    }

    [Fact]
    public void A_hello_without_a_proper_answer_fails_at_its_deadline()
    {
        answer("443322");
        answer("4433221100");
        for (int i = 0; i < 20; i++)
            run();
        Assert.Equal(LS_CONNECTING, m_client.getLinkState());
        pass(5_000);
        m_client.run();
        Assert.Equal(LS_WAITRETRY, m_client.getLinkState());
    }

    private void answerHello()
    {
        answer(CONV);
        until(() => m_client.getLinkState() == LS_CONNECTED);
    }

    private void answer(string bytes) => m_server.Send(Convert.FromHexString(bytes.Replace(" ", "")), m_clientPoint);

    private void until(Func<bool> isSo) =>
        Assert.True(SpinWait.SpinUntil(() => { run(); return isSo(); }, TimeSpan.FromSeconds(10)), "It never happened.");

    private void run()
    {
        Clock.getInstance().setTime();
        m_client.run();
    }

    private sealed class Client() : USessionC(onMessage)
    {
        public readonly List<int> m_received = [];

        private static bool onMessage(Session session, Message message)
        {
            ((Client)session).m_received.Add(message.ID());
            return true;
        }
    }
}
