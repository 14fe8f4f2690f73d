/*
 * Plays a UDP server by hand against one client session and checks its handshake, framing and
 * errors. The constructor connects, takes the client's one-byte hello and remembers the sender's
 * address; answerHello replies with a conversation ID, which then precedes the frames in both
 * directions. answer sends raw hex to the client, and until runs the client between checks, so
 * results appear in m_received or the link state.
 */
using System.Net;
using System.Net.Sockets;
using game;
using lumo.pyxo;
using lumo.pyxo.udp;
using static lumo.pyxo.SessionC.LINK_STATE;

namespace Game.Tests.pyxo.session;

public sealed class UdpSessionTests : GameFixture
{
    /// <summary>
    /// The four bytes of 0x11223344, low byte first, as they travel.
    /// </summary>
    private const string CONV = "44332211";

    private readonly UdpClient m_server = new(new IPEndPoint(IPAddress.Loopback, 0));
    private readonly Client m_client = new();
    private IPEndPoint m_clientPoint = new(IPAddress.Any, 0);

    public UdpSessionTests()
    {
        // Makes a missing datagram fail the test after two minutes instead of blocking it.
        m_server.Client.ReceiveTimeout = 120_000;
        m_client.connect("127.0.0.1", (ushort)((IPEndPoint)m_server.Client.LocalEndPoint!).Port, 5);
        Assert.Equal([0], m_server.Receive(ref m_clientPoint));
    }

    public override void Dispose()
    {
        m_client.Dispose();
        m_server.Dispose();
        // The reporter is shared, so its text must not reach the next test.
        ErrorReporter.getInstance().ErrorMessage = "";
        base.Dispose();
    }

    [Fact]
    public void Frames_are_prefixed_with_the_conversation_id()
    {
        answerHello();
        Assert.Equal(0x11223344u, m_client.getConv());

        // A repeated answer to the hello, a frame of another conversation, a duplicate, and a frame from another sender.
        answer(CONV);
        answer("00000000 04000900");
        answer(CONV + "04000900");
        answer(CONV + "04000900");
        using (var stranger = new UdpClient())
            stranger.Send(Convert.FromHexString(CONV + "04000700"), m_clientPoint);
        // Sent last, as a sign that the others have been dealt with: the duplicate is delivered
        // twice, the foreign frames not at all.
        answer(CONV + "04000800");
        until(() => m_client.m_received.Contains(8));
        Assert.Equal([9, 9, 8], m_client.m_received);

        m_client.encode = false;
        m_client.sendMessage(new Message().ID(5));
        m_client.sendMessage(3, 2);
        m_client.run();
        // One run packs both frames into one datagram, with the ID before each.
        Assert.Equal(CONV + "04000500" + CONV + "060003000200", Convert.ToHexString(m_server.Receive(ref m_clientPoint)));
    }

    [Fact]
    public void Receiving_goes_on_after_the_server_was_unreachable()
    {
        answerHello();
        // Read before Dispose, because the new server must listen where the client sends.
        var address = (IPEndPoint)m_server.Client.LocalEndPoint!;
        m_server.Dispose();
        m_client.sendMessage(new Message().ID(5));
        m_client.run();

        using var restarted = new UdpClient(address);
        restarted.Send(Convert.FromHexString(CONV + "04000900"), m_clientPoint);
        until(() => m_client.m_received.Contains(9));
    }

    /// <summary>
    /// The first case delivers frame 9 and stops at the second frame of the datagram. The others
    /// have a length of 5, which would end at byte 9 of 8, or 3, which is less than a header.
    /// </summary>
    [Theory]
    [InlineData("04000900 04000800", 1, "udp一次recv超过1个包")]
    [InlineData("05000900", 0, "todo 处理黏包,readeIndex:4 length:5 recvSize:8")]
    [InlineData("03000900", 0, "todo 处理黏包,readeIndex:4 length:3 recvSize:8")]
    public void A_malformed_datagram_stops_the_receiver_until_the_pings_time_out(string frames, int delivered, string text)
    {
        answerHello();
        answer(CONV + frames);
        until(() => ErrorReporter.getInstance().ErrorMessage == text && m_client.m_received.Count == delivered);
        answer(CONV + "04000700");

        for (int ping = 0; ping < 3; ping++)
        {
            // The link still looks healthy before each step; the timeout comes with the third,
            // after six seconds.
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
        // A conversation ID has exactly four bytes, so neither three nor five complete the
        // handshake.
        answer("443322");
        answer("4433221100");
        spinUntil(static () => Engine.Background.IsIdle);
        m_client.run();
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

    private void until(Func<bool> isDone) => spinUntil(() =>
    {
        m_client.run();
        return isDone();
    });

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
