/*
 * Connects a client session to a server in the same process and checks the time in its reply. One
 * loop drives both ends on the test's thread, and the message callback fills the answer that the
 * loop waits for.
 */
using System.Net;
using LocalServer;
using lumo.pyxo;
using static ProtoC;

public sealed class LocalServerTests : GameFixture
{
    [Fact]
    public void A_player_connects_and_learns_the_server_s_time()
    {
        using var server = new Server();
        var address = IPEndPoint.Parse(server.Game.Address);
        var answer = new P_SC_GetTimeZone_Ack();
        var session = new ThreadSessionC((_, message) =>
        {
            Assert.Equal(SC_GETTIMEZONE_ACK, message.ID());
            answer.load(message);
            return true;
        });
        session.connect(address.Address, (ushort)address.Port, timeOut: 5);
        runUntil(() => session.getLinkState() == SessionC.LINK_STATE.LS_CONNECTED);
        session.sendMessage(new Message().ID(CS_GETTIMEZONE_REQ));
        // nowTime stays 0 until the callback has loaded the reply, so another value marks its
        // arrival.
        runUntil(() => answer.nowTime != 0);
        Assert.InRange(DateTimeOffset.UtcNow.ToUnixTimeSeconds() - answer.nowTime, 0, 10);
        session.close();

        void runUntil(Func<bool> isSo)
        {
            // The limit turns a lost connection or reply into a failed assertion below, where the
            // test would otherwise hang.
            for (var i = 0; i < 5_000 && !isSo(); i++)
            {
                Clock.getInstance().setTime();
                server.Step();
                session.run();
                Thread.Sleep(1);
            }
            Assert.True(isSo());
        }
    }
}
