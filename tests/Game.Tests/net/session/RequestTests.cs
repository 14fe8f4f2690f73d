/*
 * Sends one command through a real connection on the loopback address and waits for its answer.
 * The test registers the server's handlers, starts a service with the command and session modules,
 * connects, and then queues an AskTimeCommand. That command sends the request, answer replies with
 * a fixed timestamp, and onAnswer stores it and finishes the command. Nothing moves by itself:
 * untilFrame steps the modules until its condition holds.
 */
using brav.core;
using brav.vrk.battle.logic.net;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.net.session;

/// <summary>The round trip of a request from its command to the server and back.</summary>
public class RequestTests : SessionFixture
{
    [Fact]
    public void A_command_asks_the_server_and_ends_with_its_answer()
    {
        CommandFactory server = CommandFactory.getStorage().getClassInfo(typeof(SampleSessionS));
        server.registerCommand(CS_SNYCTIMESTAMP_REQ, answer);
        server.registerCommand(CS_GETTIMEZONE_REQ, static (_, _) => true); // follows every connection
        var service = new Service(
        [
            new Registration<RegisterModule, IModule>(new RegisterModule { Load = true, Routine = true }, CommandModule.getInstance),
            new Registration<RegisterModule, IModule>(new RegisterModule { Load = true }, BattleSessionModule.getInstance),
        ]);
        Assert.Equal(0, service.start());
        BattleSession session = BattleSessionModule.getInstance().getSession();
        session.connect("127.0.0.1", m_bank.getListenPort(), 5);
        untilFrame(() => session.getLinkState() == SessionC.LINK_STATE.LS_CONNECTED);
        CommandModule.getInstance().reset(); // drops the commands that follow a connection

        var command = new AskTimeCommand();
        CommandModule.getInstance().addCommand(command);
        // The queue empties when onAnswer calls finish, so this wait covers the whole round trip.
        untilFrame(() => !CommandModule.getInstance().hasCommand());
        Assert.Equal(1_600_000_000_000u, command.m_timestamp);
        Assert.Equal(0, service.stop());

        void untilFrame(Func<bool> isSo) => until(() =>
        {
            BattleSessionModule.getInstance().routine(16);
            service.routine(0); // no time passes, so no command times out
            BattleSessionModule.getInstance().routine(16);
            return isSo();
        });
    }

    private static bool answer(Session session, Message message)
    {
        // Only the timestamp is set. The code keeps its default, which onAnswer has to read as 0
        // for the command to succeed.
        Message answer = new Message().ID(SC_SNYCTIMESTAMP_ACK);
        new P_SC_SnycTimestamp_Ack { timestamp = 1_600_000_000_000 }.dump(answer);
        return session.sendMessage(answer);
    }

    private sealed class AskTimeCommand : Command
    {
        public ulong m_timestamp;

        public override void start()
        {
            // The handler is registered before the request leaves, so the answer can't arrive
            // without a receiver.
            registerCommand(SC_SNYCTIMESTAMP_ACK, onAnswer);
            BattleSessionModule.getInstance().getSession().sendMessage(new Message().ID(CS_SNYCTIMESTAMP_REQ));
        }

        private bool onAnswer(Session session, Message message)
        {
            var answer = new P_SC_SnycTimestamp_Ack();
            answer.load(message);
            // Stored before finish, because the test reads the field as soon as the command has
            // left the queue.
            m_timestamp = answer.timestamp;
            finish(answer.code == 0);
            return true;
        }
    }
}
