namespace brav.core;

/// <summary>
/// Commands that run one after another and count as one in their queue, with one time-out for all. The first that fails
/// fails the transaction.
/// </summary>
public class Transaction : Command, ICommandModule
{
    private readonly Queue<Command> m_commandQueue = [];
    private Command? m_current;

    public override bool needRoutine => m_current?.needRoutine ?? false;

    public override bool isLostWithConnection => m_current?.isLostWithConnection ?? false;

    /// <summary>Adds the commands that aren't there before the transaction starts.</summary>
    public virtual void prepare() { }

    public virtual void addCommand(Command cmd)
    {
        debuger.assert(cmd.shouldCheckTimeOut());
        cmd.setCommandModule(this);
        m_commandQueue.Enqueue(cmd);
    }

    public bool hasCurrent() => m_current != null;

    public override void start()
    {
        prepare();
        runNext();
    }

    public override void routine() => m_current?.routine();

    public override void interrupted() => m_current?.interrupted();

    public override bool shouldCheckTimeOut() => m_current?.shouldCheckTimeOut() ?? true;

    public override bool handleTimeout() => m_current?.handleTimeout() ?? false;

    public virtual void removeCommand(Command command) => runNext();

    public virtual void reset()
    {
        m_commandQueue.Clear();
        finish(false);
        m_current = null;
    }

    public virtual void finishCommand(Command command, bool success) { }

    private void runNext()
    {
        if (m_commandQueue.TryDequeue(out m_current))
            m_current.start();
        else
            finish(true);
    }
}
