/*
 * Tests how the battle session, its module and the command queue act together when a connection
 * opens, breaks or is closed. A real local connection to the test server is used, and the tests
 * drive progress themselves by calling the module's routine until the link reaches the wanted
 * state. Published events are recorded by type name and compared in order. Module, queue, account
 * data and handlers are shared instances that outlive a test, so each test has to leave them as
 * the next one expects.
 */
using brav.core;
using brav.vrk.account;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using game;
using lumo.pyxo;
using static lumo.pyxo.SessionC.LINK_STATE;
using static ProtoC;

namespace Game.Tests.net.session;

public class BattleSessionTests : SessionFixture
{
    private readonly List<string> m_events = [];
    private readonly BattleSessionModule m_module;
    private static GameDataCenter m_data => GameDataCenter.getInstance();

    public BattleSessionTests()
    {
        m_module = BattleSessionModule.getInstance();
        EventModule.getInstance().dispatchCenter += e => m_events.Add(e.GetType().Name);
    }

    public override void Dispose()
    {
        // The account goes before the module stops, and the base class cleans up last. The account
        // lives in a shared instance and would otherwise carry over into the next test.
        m_data.currentAccount = null;
        m_module.stop();
        base.Dispose();
    }

    /// <summary>
    /// An empty token adds no commands but still reports success; a missing account adds the three
    /// commands without the event. The ping flag replaces them with a single command and keeps the
    /// event back.
    /// </summary>
    [Theory]
    [InlineData(null, false, "GetWebConfigCommand CorrectTimeCommand PatchVersionCheckCommand Waiting", "")]
    [InlineData("", false, "Waiting", "ConnectSuccessEvent")]
    [InlineData("token", false, "GetWebConfigCommand CorrectTimeCommand PatchVersionCheckCommand Waiting", "ConnectSuccessEvent")]
    [InlineData("token", true, "PingCorrectTimeCommand Waiting", "")]
    public void A_connection_is_followed_by_its_commands(string? token, bool isPing, string waiting, string events)
    {
        m_data.currentAccount = token == null ? null : new Account { userID = 1, token = token };
        m_data.isPingconnect = isPing;
        CommandModule queue = CommandModule.getInstance();
        // The first command starts running and is absent from the queue's text; the second stays
        // queued. It shows that a connection's commands are placed ahead of those already waiting.
        queue.addCommand(new Waiting());
        queue.addCommand(new Waiting());

        m_module.getSession().connect("127.0.0.1", m_bank.getListenPort(), 5);
        untilLinked(LS_CONNECTED);
        Assert.Equal(waiting, string.Join(' ', queue.ToString().Split('\n').Select(line => line.Split(' ')[0])));
        Assert.Equal(events, string.Join(' ', m_events));
    }

    [Fact]
    public void A_lost_connection_drops_the_running_commands_and_reconnects()
    {
        BattleSession session = m_module.getSession();
        session.setConnectAddress("127.0.0.1", m_bank.getListenPort(), 5);
        session.connect(5);
        untilLinked(LS_CONNECTED);
        // The client can be connected before the server lists the session, which is needed below
        // to close it from that side.
        until(() => m_bank.getActiveSessions().Count == 1);
        m_data.currentAccount = new Account { isLogin = true };
        CommandModule queue = CommandModule.getInstance();
        queue.reset(); // drops the commands that follow a connection
        // Drops the first connection's events, so the final check sees the loss and the
        // reconnection alone.
        m_events.Clear();
        queue.addCommand(new Waiting());

        m_bank.closeSession(m_bank.getActiveSessions()[0]);
        untilLinked(LS_WAITRETRY);
        Assert.False(m_data.currentAccount.isLogin);
        // The loss itself leaves the command in place; the next routine call removes it.
        Assert.True(queue.hasCommand());
        m_module.routine(16);
        Assert.False(queue.hasCommand());

        // A ConnectCommand survives the same routine call that drops an ordinary command.
        var connecting = new Connecting();
        queue.addCommand(connecting);
        m_module.routine(16);
        Assert.Same(connecting, queue.getCurrentCommand());

        // The test makes no connect call of its own here: once time has passed, the routine
        // reconnects to the stored address.
        pass(1_000);
        m_module.routine(16);
        untilLinked(LS_CONNECTED);
        Assert.Equal(["DisConnectEvent", "ConnectSuccessEvent"], m_events);
    }

    [Fact]
    public void Without_an_account_a_closed_session_stays_closed()
    {
        m_module.getSession().close();
        Assert.Equal(0, m_module.routine(16));
        Assert.Equal(LS_CLOSED, m_module.getSession().getLinkState());
        Assert.Empty(m_events);
    }

    [Fact]
    public void A_notice_handler_is_restored_after_a_command_has_waited_for_its_message()
    {
        CommandFactory handlers = CommandFactory.getStorage().getClassInfo(typeof(BattleSession));
        int notices = 0;
        // Handlers are kept per session class and outlast the test, so the present one is saved
        // and put back at the end.
        MESSAGE_FUNC before = handlers.getNotice(SC_USEGIFTCODE_ACK)!;
        handlers.registerNotice(SC_USEGIFTCODE_ACK, (_, _) => ++notices > 0);
        var command = new Waiting();
        CommandModule.getInstance().addCommand(command);
        // While the command runs, its handler takes the place of the notice handler, so the first
        // message leaves the count at 0. Finishing the command brings the counting handler back,
        // and the second message raises it to 1.
        command.registerCommand(SC_USEGIFTCODE_ACK, (_, _) => true);

        handlers.parseMessage(m_module.getSession(), new Message().ID(SC_USEGIFTCODE_ACK));
        Assert.Equal(0, notices);
        command.finish(true);
        handlers.parseMessage(m_module.getSession(), new Message().ID(SC_USEGIFTCODE_ACK));
        Assert.Equal(1, notices);
        handlers.registerNotice(SC_USEGIFTCODE_ACK, before);
    }

    /// <summary>
    /// The routine runs on every poll, because waiting alone would not let the module act on the
    /// connection.
    /// </summary>
    private void untilLinked(SessionC.LINK_STATE state) => until(() =>
    {
        m_module.routine(16);
        return m_module.getSession().getLinkState() == state;
    });

    /// <summary>
    /// Does nothing and does not finish by itself, so it occupies the queue until a test or the
    /// module removes it.
    /// </summary>
    private sealed class Waiting : Command
    {
        public override void start() { }
    }

    /// <summary>
    /// Keeps the type of a ConnectCommand, which is what the queue check depends on, without
    /// opening a connection.
    /// </summary>
    private sealed class Connecting() : ConnectCommand("", 0)
    {
        public override void start() { }
    }
}
