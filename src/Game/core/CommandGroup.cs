using brav.vrk.battle.logic.net;

namespace brav.core;

/// <summary>
/// Commands that count as one in their queue, though each has the whole time for its answer. The first that fails fails the group.
/// </summary>
public class CommandGroup(IEnumerable<Command> commands) : Command, ICommandModule
{
    private readonly Queue<Command> m_waiting = new(commands);
    private readonly List<Command> m_running = [];

    public override bool isAwaitingAnswer => m_running.Exists(static command => command.isAwaitingAnswer);

    public override void start()
    {
        startNext();

        // Saves most of the round trips. Another server may answer in any order, or only one request at a time.
        while (m_waiting.Count > 0 && BattleSessionModule.getInstance().getSession().hasExtensions)
            startNext();
    }

    public override void interrupted()
    {
        m_waiting.Clear();
        foreach (var command in m_running)
            command.interrupted();
        m_running.Clear();
    }

    public void removeCommand(Command command)
    {
        m_running.Remove(command);
        restartTimeout();
        if (m_running.Count == 0)
            startNext();
    }

    public virtual void reset()
    {
        interrupted();
        finish(false);
    }

    public void finishCommand(Command command, bool success) { }

    private void startNext()
    {
        if (!m_waiting.TryDequeue(out var next))
        {
            finish(true);
            return;
        }
        m_running.Add(next);
        next.setCommandModule(this);
        next.start();
    }
}
