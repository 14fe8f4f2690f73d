/*
 * Drives TCP sessions through large bursts, closes, resets, full buffers and failed connects, and
 * checks the data, the error and the link state that remain. Some tests use the fixture's bank;
 * others open a plain listening socket and play the server by hand, so that they can send broken
 * bytes or read nothing. Clients not made by connect are run by the test itself, in its own loop
 * or through untilRun.
 */
using System.Net.Sockets;
using brav.conf;
using lumo.pyxo;
using static lumo.pyxo.SessionC.LINK_STATE;

namespace Game.Tests.pyxo.session;

public class TcpSessionTests : SessionFixture
{
    [Fact]
    public void A_burst_larger_than_every_buffer_arrives_whole_and_in_order()
    {
        SampleClient client = connect(new SampleClient());
        SampleSessionS server = serverOf(0);
        server.m_answers = true;

        // Far more than the ring, the server's buffers and the socket buffers can hold.
        const int count = 400;
        int sent = 0;
        until(() =>
        {
            // Refills the send buffer to about a million bytes per turn and goes on where it
            // stopped, because sent lives outside the lambda. All 400 messages make 12,003,200
            // bytes, more than the 10,485,760 that the send buffer holds.
            for (; sent < count && client.getSendDataSize() < 1_000_000; sent++)
                Assert.True(client.sendMessage(sample(sent, 30_000)));
            return client.m_received.Count == count;
        });
        Assert.Equal(Enumerable.Range(0, count), server.m_received);
        Assert.Equal(Enumerable.Range(0, count), client.m_received);
    }

    [Fact]
    public void Data_sent_before_the_server_closed_still_arrives()
    {
        SampleClient client = connect(new SampleClient());
        SampleSessionS server = serverOf(0);
        for (int i = 0; i < 3; i++)
            server.sendMessage(sample(i, 50_000));
        // Runs the bank until the session's send buffer is empty, so that closing cannot cut off
        // anything still queued there.
        while (server.getSendDataSize() > 0)
            m_bank.run();
        m_bank.closeSession(server);

        until(() => client.getLinkState() == LS_CLOSED);
        Assert.Equal([0, 1, 2], client.m_received);
        Assert.Equal(SessionError.ERROR_REMOTECLOSED, client.getError());
    }

    /// <summary>
    /// 030009 is an unfinished header, so the close itself is the error. 03000900 has a length
    /// below the four header bytes. 08000900 promises four body bytes that do not come before the
    /// reset.
    /// </summary>
    [Theory]
    [InlineData("030009", SessionError.ERROR_REMOTECLOSED, false)]
    [InlineData("03000900", SessionError.ERROR_UNPACK, false)]
    [InlineData("08000900", SessionError.ERROR_RECVFAILED, true)]
    public void Half_frames_garbage_and_cut_connections_end_the_session(string bytes, int error, bool isCut)
    {
        using Socket listener = listen(out ushort port);
        var client = new SampleClient();
        client.setConnectAddress("127.0.0.1", port, 5);
        Assert.Equal(0, client.start());
        using Socket peer = listener.Accept();

        peer.Send(Convert.FromHexString(bytes));
        // A linger time of zero makes Dispose reset the connection instead of closing it in order.
        if (isCut)
            peer.LingerState = new LingerOption(true, 0);
        peer.Dispose();
        until(() =>
        {
            client.run();
            return client.getLinkState() == LS_CLOSED;
        });
        Assert.Equal(error, client.getError());
        Assert.Empty(client.m_received);

        // No data of that connection may leak into the next one.
        Assert.Equal(0, client.start());
        using Socket next = listener.Accept();
        Message message = sample(7);
        // The client decodes what it receives, so a message made by hand has to be encoded first.
        Message.Encrptyer.XOR.encode(message);
        next.Send(message.copyData());
        until(() =>
        {
            Assert.Equal(0, client.run());
            return client.m_received is [7];
        });
        client.close();
        Assert.Equal(0, next.Receive(new byte[1]));
    }

    [Fact]
    public void A_peer_that_reads_nothing_overflows_the_send_buffer_without_blocking()
    {
        using Socket listener = listen(out ushort port);
        using var client = new SampleClient();
        client.setConnectAddress("127.0.0.1", port, 5);
        client.start();
        using Socket peer = listener.Accept();

        int accepted = 0;
        while (client.sendMessage(sample(accepted, 60_000)))
        {
            accepted++;
            client.run();
        }
        // At least 174 messages of 60,008 bytes fit into 10,485,760 bytes. What run passes on to
        // the sockets comes on top, but their buffers are limited too.
        Assert.InRange(accepted, 10_485_760 / 60_008, 1_000);
        Assert.Equal(60_008, new FileInfo("full.dat").Length);
        Assert.Equal(1, client.run());
        Assert.Equal(SessionError.ERROR_SENDBUFFER, client.getError());
        File.Delete("full.dat");
    }

    [Fact]
    public void The_net_log_keeps_frames_as_they_were_written()
    {
        NetLog.getInstance().config(folder);
        WebConfig.Instance.netlog = true;
        SampleClient client = connect(new SampleClient());
        serverOf(0).m_answers = true;
        client.sendMessage(sample(0x01020304));
        until(() => client.m_received.Count == 1);
        NetLog.getInstance().clear();

        string log = Directory.GetFiles(folder, $"client_*_127.0.0.1_{m_bank.getListenPort()}.bin", SearchOption.AllDirectories).Single();
        string frame = "08000000" + "080060EA" + "04030201";
        // Expects two records: eight bytes that are not compared, a direction byte (00 sent, 01
        // received), the length in four bytes, and the frame. The number 0x01020304 appears as
        // 04030201, low byte first and not scrambled.
        Assert.Matches($"^.{{16}}00{frame}.{{16}}01{frame}$", Convert.ToHexString(File.ReadAllBytes(log)));
    }

    [Fact]
    public void A_failed_connect_is_retried_only_if_a_retry_time_is_set()
    {
        using Socket listener = listen(out ushort port);
        // Gives the port back, so that nobody listens there and connecting fails.
        listener.Dispose();
        var client = new CountingClient();
        client.connect("127.0.0.1", port, 5);
        client.setConnectTime(-1);
        untilRun(client, () => client.m_failures == 1);
        Assert.Equal(LS_CLOSED, client.getLinkState());

        client.setConnectAddress("127.0.0.1", port, 5);
        client.connect(5);
        client.setConnectTime(0);
        untilRun(client, () => client.m_failures == 3);
        Assert.NotEqual(LS_CLOSED, client.getLinkState());

        client.connectLock = true;
        Assert.Equal(0, client.run());
        client.close();
        Assert.Equal(LS_CLOSED, client.getLinkState());

        client.setConnectAddress("not a host name", port, 5);
        Assert.Equal(5, client.start());
        // One more than the three failures above, so the run under connectLock added none.
        Assert.Equal(4, client.m_failures);
        Assert.Equal(5, client.connect("", port, 5));
    }

    [Fact]
    public void A_connect_that_nobody_answers_ends_at_its_deadline()
    {
        // The bank's port does take the connection, but m_answers hides that, so the five seconds
        // decide: still connecting at 4,999 ms, given up at 5,000.
        var client = new CountingClient { m_answers = false };
        client.connect("127.0.0.1", m_bank.getListenPort(), 5);
        pass(4_999);
        client.run();
        Assert.Equal(LS_CONNECTING, client.getLinkState());
        pass(1);
        client.run();
        Assert.Equal(LS_WAITRETRY, client.getLinkState());
        client.run();
        Assert.Equal(LS_CONNECTING, client.getLinkState());
        client.close();
    }

    private SampleSessionS serverOf(int place)
    {
        until(() => m_bank.getActiveSessions().Count > place);
        return (SampleSessionS)m_bank.getActiveSessions()[place];
    }

    private void untilRun(SessionC client, Func<bool> isSo) => until(() =>
    {
        client.run();
        return isSo();
    });

    private sealed class CountingClient : SessionC
    {
        public int m_failures;
        public bool m_answers = true;

        protected override void onConnFailed()
        {
            m_failures++;
            // The first failure leaves the retry time to the test; later ones set it to zero, so
            // that the next attempt is due although the clock stands still.
            if (m_failures > 1)
                setConnectTime(0);
        }

        protected override int pollAcceptance(Socket socket) => m_answers ? 0 : 1;
    }
}
