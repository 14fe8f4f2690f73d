/*
 * Checks how a bank treats several clients over loopback: which slot and serial a session gets,
 * whom a broadcast reaches, and whose connection an invalid message ends. SessionFixture owns the
 * bank, limited to two sessions, and until drives it together with the clients made by connect.
 * The relay test has to run its own session inside that loop, because the fixture does not know
 * it.
 */
using lumo.pyxo;
using static lumo.pyxo.SessionC.LINK_STATE;

namespace Game.Tests.pyxo.session;

public class SessionBankTests : SessionFixture
{
    [Fact]
    public void Each_client_gets_its_own_slot_and_serial()
    {
        SampleClient first = connect(new SampleClient());
        SampleClient second = connect(new SampleClient());
        // The bank holds two sessions, so the third client is connected first and then closed.
        SampleClient third = connect(new SampleClient());
        until(() => third.getLinkState() == LS_CLOSED);
        Assert.NotNull(m_bank.findSession(0, 0));
        Assert.NotNull(m_bank.findSession(1, 1));

        first.close();
        until(() => m_bank.getActiveSessions().Count == 1);
        SampleClient fourth = connect(new SampleClient());
        until(() => m_bank.getActiveSessions().Count == 2);
        Assert.Null(m_bank.findSession(0, 0));
        // Slot 0 is used again, but with serial 2, the next after 0 and 1. The refused client took
        // no serial, and the old pair 0, 0 finds nothing.
        Assert.NotNull(m_bank.findSession(0, 2));
        Assert.Equal(LS_CONNECTED, second.getLinkState());
        Assert.Equal(LS_CONNECTED, fourth.getLinkState());

        var taken = new SampleBank();
        taken.setListenAddress("127.0.0.1", m_bank.getListenPort());
        Assert.Equal(2, taken.start());
    }

    [Fact]
    public void A_broadcast_reaches_everyone_who_is_ready()
    {
        SampleClient[] clients = [connect(new SampleClient()), connect(new SampleClient())];
        until(() => m_bank.getActiveSessions().Count == 2);
        m_bank.broadcast(sample(1, 100));
        // A session that is not ready misses the broadcast for good: client 0 gets 1 and 3, client
        // 1 gets 1, 2 and 3, five in sum.
        m_bank.getActiveSessions()[0].m_ready = false;
        m_bank.broadcast(sample(2));
        m_bank.getActiveSessions()[0].m_ready = true;
        m_bank.broadcast(sample(3));

        until(() => clients[0].m_received.Count + clients[1].m_received.Count == 5);
        Assert.Equal([1, 3], clients[0].m_received);
        Assert.Equal([1, 2, 3], clients[1].m_received);
    }

    [Fact]
    public void An_invalid_message_closes_only_the_connection_of_its_sender()
    {
        SampleClient good = connect(new SampleClient());
        SampleClient bad = connect(new SampleClient());
        // SampleSessionS passes ID 1 on to its base class, and the connection ends closed.
        bad.sendMessage(new Message().ID(1));
        until(() => bad.getLinkState() == LS_CLOSED);

        good.sendMessage(sample(5));
        until(() => ((SampleSessionS)m_bank.getActiveSessions()[0]).m_received is [5]);
    }

    [Fact]
    public void A_relay_sends_what_was_queued_before_it_was_connected()
    {
        var relay = new Relay();
        // Runs before there is a connection and must do no harm.
        relay.sendRoutine();
        relay.connectToServer("127.0.0.1", m_bank.getListenPort());
        Assert.True(relay.sendMessageToServer(sample(1, 3)));
        Assert.True(relay.sendMessageToServer(sample(2)));

        int handled = 0;
        CommandFactory.getStorage().getClassInfo(typeof(Relay)).registerCommand(SAMPLE, (_, _) => ++handled > 0);
        untilRelayed(() => m_bank.getActiveSessions() is [SampleSessionS { m_received: [1, 2] }]);
        m_bank.broadcast(sample(3));
        untilRelayed(() => handled == 1);

        // The relay also kept a copy of the message.
        relay.recvRoutine();
        Assert.Equal(2, handled);
        relay.Dispose();

        void untilRelayed(Func<bool> isSo) => until(() =>
        {
            relay.run();
            relay.sendRoutine();
            return isSo();
        });
    }

    private sealed class Relay() : RingMemorySession(new CommandFactory());
}
