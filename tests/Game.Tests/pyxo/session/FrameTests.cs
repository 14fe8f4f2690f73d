/*
 * Feeds raw bytes to a session held in memory and checks which frames come out and what error
 * remains; further tests cover the scrambling of a message body and the closing of a silent link.
 * MemorySession.receive stores the bytes and calls routine, which fetches them through doRecv and
 * hands complete frames to parseMessage, where they are noted as ID and body. Unfinished bytes
 * stay in the session until the next receive. The ping test uses a real loopback connection
 * instead.
 */
using lumo.pyxo;

namespace Game.Tests.pyxo.session;

/// <summary>Framing, scrambling and pings, without a network.</summary>
public class FrameTests : GameFixture
{
    private readonly MemorySession m_session = new();

    /// <summary>
    /// A frame starts with its length, low byte first and counting the four header bytes, then its
    /// ID. So 06000200 4142 is frame 2 with body 4142, the trailing 0400 waits for more, and a
    /// length of 3 or 0 is an error because it cannot cover the header.
    /// </summary>
    [Theory]
    [InlineData("04000100", "1:", 0)]
    [InlineData("04000100 0600020041 42 0400", "1: 2:4142", 0)]
    [InlineData("04000100 0300020041", "1:", SessionError.ERROR_UNPACK)]
    [InlineData("0000", "", 0)]
    [InlineData("00000000", "", SessionError.ERROR_UNPACK)]
    public void A_stream_is_split_into_the_same_frames_however_it_arrives(string stream, string frames, int error)
    {
        byte[] bytes = Convert.FromHexString(stream.Replace(" ", ""));
        m_session.receive(bytes);
        Assert.Equal((frames, error), (m_session.frames, m_session.getError()));

        var slow = new MemorySession();
        foreach (byte next in bytes)
            if (slow.getError() == 0)
                slow.receive(next);
        Assert.Equal((frames, error), (slow.frames, slow.getError()));
    }

    [Fact]
    public void Hostile_bytes_end_in_an_error_or_wait_for_more()
    {
        var random = new Random(5);
        for (int round = 0; round < 2_000; round++)
        {
            m_session.restart();
            byte[] bytes = new byte[random.Next(200)];
            random.NextBytes(bytes);
            // Cuts the high byte of a length at an even offset to 0 or 1, so that it stays below
            // 512 and some frames fit into the 199 bytes at most.
            for (int i = 1; i < bytes.Length; i += 2)
                bytes[i] &= 1;
            m_session.receive(bytes);
            Assert.True(m_session.getError() is 0 or SessionError.ERROR_UNPACK);
        }
    }

    [Fact]
    public void A_frame_is_delivered_once_even_if_its_handler_fails_or_refuses()
    {
        m_session.onFrame = id => id == 1 ? throw new InvalidOperationException() : false;
        // Frame 1 throws out of receive while 2 and 3 stay buffered; the next call delivers them
        // before frame 4, although the handler answers false.
        Assert.Throws<InvalidOperationException>(() => m_session.receive(4, 0, 1, 0, 4, 0, 2, 0, 4, 0, 3, 0));
        m_session.receive(4, 0, 4, 0);
        Assert.Equal("1: 2: 3: 4:", m_session.frames);

        m_session.onFrame = _ =>
        {
            m_session.close();
            return true;
        };
        m_session.receive(4, 0, 5, 0, 4, 0, 6, 0);
        Assert.Equal("1: 2: 3: 4: 5:", m_session.frames);
    }

    [Fact]
    public void Scrambling_covers_the_body_and_undoes_itself()
    {
        Message message = new Message().ID(7);
        message.writeData(new byte[7]);
        Message.Encrptyer.XOR.encode(message);
        string key = Convert.ToHexString(System.Text.Encoding.ASCII.GetBytes(Message.Encrptyer.XOR.keystring));
        Assert.Equal(10, key.Length);
        // The body is zero, so XOR leaves the key itself: its five bytes, then the first two again
        // to fill seven. The header stays plain.
        Assert.Equal("0B000700" + key + key[..4], Convert.ToHexString(message.copyData()));

        Message.Encrptyer.XOR.encode(message);
        Assert.Equal("0B00070000000000000000", Convert.ToHexString(message.copyData()));
    }

    [Fact]
    public void A_silent_connection_is_pinged_and_then_closed()
    {
        using var bank = new OneSession();
        using var client = new SessionC();
        bank.setListenAddress("127.0.0.1", 0);
        bank.setMaxSessions(1);
        bank.start();
        client.setConnectAddress("127.0.0.1", bank.getListenPort(), 5);
        Assert.Equal(0, client.start());

        // The server never runs, so the pings go unanswered.
        var outcome = new List<int>();
        // The silence adds up to 29, 30, 39, 40, 50, 59 and 60 seconds; the error comes at 60, not
        // at 59.
        foreach (int seconds in new[] { 29, 1, 9, 1, 10, 9, 1 })
        {
            pass(seconds * 1_000);
            client.run();
            outcome.Add(client.getError());
        }
        Assert.Equal([0, 0, 0, 0, 0, 0, SessionError.ERROR_PINGTIMEOUT], outcome);
        Assert.Equal(SessionC.LINK_STATE.LS_CLOSED, client.getLinkState());
    }

    private sealed class OneSession : SessionBank
    {
        protected override SessionS createSession() => new();
    }

    private sealed class MemorySession : Session
    {
        private readonly List<string> m_frames = [];
        private byte[] m_next = [];
        public Func<int, bool> onFrame = _ => true;

        public MemorySession()
        {
            encode = false;
            restart();
        }

        public void restart() => netInitialize();

        public string frames => string.Join(' ', m_frames);

        public override bool canRecvData() => m_next.Length > 0;

        public void receive(params byte[] bytes)
        {
            m_next = bytes;
            routine();
        }

        public override bool parseMessage(Message message)
        {
            byte[] bytes = message.getCacheData(out int index);
            // Noted before onFrame is called, so the frame counts even if the handler throws.
            m_frames.Add($"{message.ID()}:{Convert.ToHexString(bytes, index + 4, message.getSize() - 4)}");
            return onFrame(message.ID());
        }

        /// <summary>
        /// Hands over the whole array regardless of count, so it must fit behind offset, and
        /// empties m_next so that canRecvData turns false.
        /// </summary>
        protected override int doRecv(byte[] bytes, int offset, int count)
        {
            m_next.CopyTo(bytes, offset);
            int length = m_next.Length;
            m_next = [];
            return length;
        }
    }
}
