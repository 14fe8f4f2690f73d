namespace brav.core;

/// <summary>
/// Commands that send their requests all at once, and count as one in their queue, with one time-out for all. The first that
/// fails fails the group.
/// </summary>
public class CommandGroup(IEnumerable<Command> commands) : Command, ICommandModule
{
    private readonly List<Command> m_unfinished = [.. commands];

    public override bool isAwaitingAnswer => m_unfinished.Exists(static command => command.isAwaitingAnswer);

    public override void start()
    {
        if (m_unfinished.Count == 0)
        {
            finish(true);
            return;
        }

        // One that fails at once ends the whole group.
        foreach (var command in m_unfinished.ToArray())
        {
            if (!m_unfinished.Contains(command))
                return;
            command.setCommandModule(this);
            command.start();
        }
    }

    public override void interrupted()
    {
        foreach (var command in m_unfinished)
            command.interrupted();
        m_unfinished.Clear();
    }

    public void removeCommand(Command command)
    {
        m_unfinished.Remove(command);
        if (m_unfinished.Count == 0)
            finish(true);
    }

    public virtual void reset()
    {
        interrupted();
        finish(false);
    }

    public void finishCommand(Command command, bool success) { }
}
