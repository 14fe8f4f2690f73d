/*
 * Tests how the command queues start, finish, time out and clear their commands. Recorded writes
 * its start, release and interruption into m_calls, which the tests compare with the expected
 * order. A test moves a command on by calling finish itself, by delivering a message with receive,
 * or by letting time pass with wait. Commands start as soon as they are added to an idle queue, so
 * the first one added is the running one and the rest wait.
 */
using brav.core;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using lumo.pyxo;

namespace Game.Tests.core;

public class CommandTests : GameFixture
{
    private const ushort ANSWER = 7;

    private readonly List<string> m_calls = [];

    [Fact]
    public void Commands_run_one_after_another_and_inserted_ones_first()
    {
        var queue = CommandModule.getInstance();
        Recorded a = command("a"), b = command("b"), c = command("c");
        queue.addCommand(a);
        queue.addCommand(b);
        // Goes ahead of the waiting b but doesn't interrupt a, which already runs.
        queue.insertCommand(c);
        Assert.Equal(["start a"], m_calls);

        // Has no effect on b, which only waits: the list below still has it start and be released
        // after c.
        queue.removeCommand(b);
        a.finish(true);
        c.finish(true);
        b.finish(true);
        Assert.Equal(["start a", "release a", "start c", "release c", "start b", "release b"], m_calls);
        Assert.False(queue.hasCommand());
    }

    [Fact]
    public void A_failed_command_clears_the_queue()
    {
        var queue = AssetsCommandModule.getInstance();
        var a = command("a");
        queue.addCommand(a);
        queue.addCommand(command("b"));

        // A result of false releases and interrupts a, and then releases b, which never started.
        a.finish(false);
        Assert.Equal(["start a", "release a", "interrupted a", "release b"], m_calls);
        Assert.False(queue.hasCommand());
    }

    [Fact]
    public void An_answer_ends_the_command_and_later_ones_are_ignored()
    {
        var queue = CommandModule.getInstance();
        var a = command("a");
        queue.addCommand(a);
        a.registerCommand(ANSWER, (_, _) =>
        {
            m_calls.Add("answer");
            a.finish(true);
            return true;
        });

        Assert.True(receive(ANSWER));
        // The second answer still counts as handled, though the handler doesn't run again because
        // the command has ended.
        Assert.True(receive(ANSWER));
        Assert.Single(m_calls, "answer");
        Assert.False(queue.hasCommand());
    }

    [Fact]
    public void Requests_of_one_kind_in_two_queues_get_their_own_answers()
    {
        Recorded a = command("a"), b = command("b");
        // Puts one request into each queue and registers the same message ID for both, so that
        // only the queues' bookkeeping can tell the answers apart.
        foreach (var (queue, request) in new (Action<Command>, Recorded)[]
                 {
                     (AssetsCommandModule.getInstance().addCommand, a),
                     (CommandModule.getInstance().addCommand, b),
                 })
        {
            queue(request);
            request.registerCommand(ANSWER, (_, _) =>
            {
                request.finish(true);
                return true;
            });
        }

        // One message ends one request: a, which registered first. The next message then reaches
        // b.
        receive(ANSWER);
        Assert.Equal(["start a", "start b", "release a"], m_calls);
        receive(ANSWER);
        Assert.Equal("release b", m_calls[^1]);
    }

    /// <summary>
    /// A disconnect follows only if the command checks for timeouts and doesn't handle them itself.
    /// </summary>
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, false, false)]
    [InlineData(true, true, false)]
    public void A_command_without_an_answer_leads_to_one_disconnect(bool checks, bool handles, bool disconnects)
    {
        var queue = AssetsCommandModule.getInstance();
        queue.addCommand(new Recorded("a", m_calls) { checks = checks, handles = handles });

        // One huge step must not use up the time limit: another 13,999 ms pass after it without a
        // disconnect.
        queue.routine(60_000); // the machine was asleep
        wait(queue, 13_999);
        Assert.False(CommandModule.getInstance().hasCommand());
        queue.routine(1);
        // Longer than a whole timeout, to give a second disconnect the chance to appear. The
        // command itself stays in its queue in all three cases.
        wait(queue, 20_000);
        Assert.Equal(disconnects, CommandModule.getInstance().getCurrentCommand() is DisconnectCommand);
        Assert.Equal("", CommandModule.getInstance().ToString());
        Assert.True(queue.hasCommand());
    }

    [Fact]
    public void In_the_main_queue_a_disconnect_replaces_the_timed_out_command()
    {
        var queue = CommandModule.getInstance();
        queue.addCommand(command("a"));
        queue.addCommand(command("b"));

        // The disconnect comes before b, which starts only in the following routines; a is
        // interrupted but not released.
        wait(queue, 15_000);
        Assert.IsType<DisconnectCommand>(queue.getCurrentCommand());
        queue.routine(16);
        queue.routine(16);
        Assert.Equal(["start a", "interrupted a", "start b"], m_calls);
    }

    [Fact]
    public void Only_the_version_check_can_be_inserted_before_a_pending_token_login()
    {
        var queue = CommandModule.getInstance();
        queue.addCommand(command("a"));
        queue.addCommand(new TokenLoginCommand(userID: 1, token: ""));
        var refused = command("b");
        var check = new PatchVersionCheckCommand();
        // The refused insertion throws nothing; the command just isn't in the queue afterwards.
        queue.insertCommand(refused);
        queue.insertCommand(check);

        Assert.False(queue.hasCommand(refused));
        Assert.True(queue.hasCommand(check));
    }

    [Fact]
    public void The_debug_report_lists_waiting_commands_and_clears_the_log()
    {
        var queue = GuideCommandModule.getInstance();
        foreach (var name in new[] { "a", "b", "c" })
            queue.addCommand(command(name));

        // Of three commands the first runs, so two are waiting and the line appears twice.
        var waiting = "\tRecorded ---BattleSession Status is LS_CLOSED\n";
        Assert.Contains($"Left Command Count : 2\n{waiting}{waiting}\n[", queue.getDebugInfo2());
        // The first report had log text after the waiting commands; this one ends right behind
        // them, since that call emptied the log.
        Assert.EndsWith($"{waiting}\n", queue.getDebugInfo2());
        Assert.EndsWith(":15000 .. 2", queue.getDebugInfo());
    }

    [Fact]
    public void A_transaction_runs_its_commands_as_one()
    {
        var queue = CommandModule.getInstance();
        Recorded a = command("a"), b = command("b"), c = command("c"), behind = command("behind");
        var transaction = new Transaction();
        transaction.addCommand(a);
        transaction.addCommand(b);
        transaction.addCommand(c);
        queue.addCommand(transaction);
        queue.addCommand(behind);

        // Ends only the first part, so the transaction stays the current command and starts b.
        a.finish(true);
        Assert.Same(transaction, queue.getCurrentCommand());
        // The failure of one part fails the whole transaction, and that clears the queue: behind
        // is released without a start, and c is never called at all.
        b.finish(false);
        Assert.False(queue.hasCommand());
        Assert.False(transaction.hasCurrent());
        Assert.Equal(["start a", "release a", "start b", "release b", "interrupted b", "release behind"], m_calls);
        // Unlike the commands above, this one opts out of the timeout check, and addCommand
        // refuses it with an exception.
        Assert.Throws<Exception>(() => transaction.addCommand(new Recorded("d", m_calls) { checks = false }));
    }

    private Recorded command(string name) => new(name, m_calls);

    /// <summary>
    /// Passes the time in steps of at most 500 ms, because a single long step isn't counted in
    /// full. For example, 13,999 ms become 27 steps of 500 and one of 499.
    /// </summary>
    private static void wait(IModule queue, int milliseconds)
    {
        const int FRAME = 500;
        for (; milliseconds > 0; milliseconds -= FRAME)
            queue.routine(Math.Min(milliseconds, FRAME));
    }

    /// <summary>
    /// Delivers an empty message with this ID to the battle session, as if the server had sent it,
    /// and returns whether it was handled.
    /// </summary>
    private static bool receive(ushort id)
    {
        var session = BattleSessionModule.getInstance().getSession();
        return CommandFactory.getStorage().getClassInfo(session.GetType()).parseMessage(session, new Message().ID(id));
    }

    private sealed class Recorded(string name, List<string> calls) : Command
    {
        /// <summary>
        /// By default a command checks for timeouts and leaves them unhandled, so waiting too long
        /// leads to a disconnect.
        /// </summary>
        public bool checks = true, handles;

        public override void start() => calls.Add($"start {name}");

        public override void release() => calls.Add($"release {name}");

        public override void interrupted()
        {
            calls.Add($"interrupted {name}");
            base.interrupted();
        }

        public override bool shouldCheckTimeOut() => checks;

        public override bool handleTimeout() => handles;
    }
}
