using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.validate;

namespace brav.core;

/// <summary>What a command sees of that which runs it: a queue or a transaction.</summary>
public interface ICommandModule
{
    /// <summary>The command has succeeded; the next one may run.</summary>
    void removeCommand(Command command);

    /// <summary>A command has failed; nothing that waits will run.</summary>
    void reset();

    /// <summary>Hears of every end before it has its effect.</summary>
    void finishCommand(Command command, bool success);
}

/// <summary>
/// One exchange with the game server. <see cref="start"/> sends the request and registers handlers for the answers; one
/// of them ends the command with <see cref="finish"/>. A command runs once.
/// </summary>
public abstract class Command
{
    private static readonly MESSAGE_FUNC s_doNothing = doNothingMessageFunc;

    private ICommandModule m_commandModule;

    /// <summary>The answers that have a handler of this command.</summary>
    protected readonly List<ushort> m_cmdList = [];

    /// <summary>Whether <see cref="routine"/> is called every frame while the command runs.</summary>
    public virtual bool needRoutine => false;

    /// <summary>Whether the command has handlers registered for answers from the server.</summary>
    public bool isAwaitingAnswer => m_cmdList.Count > 0;

    public void setCommandModule(ICommandModule commandModule) => m_commandModule = commandModule;

    public virtual void start() => finish(true);

    public virtual void routine() { }

    /// <summary>Frees what the command holds, after it has run or when it never will.</summary>
    public virtual void release() { }

    /// <summary>The queue was reset while the command ran.</summary>
    public virtual void interrupted() => unRegisterCommands();

    public virtual void onFinish() => release();

    public virtual bool shouldCheckTimeOut() => true;

    /// <summary>Whether the command copes with its time-out itself; otherwise the connection is closed.</summary>
    public virtual bool handleTimeout() => false;

    /// <summary>Ends the command. Answers that come later are ignored.</summary>
    public void finish(bool success)
    {
        onFinish();
        ValidateModule.getInstance().addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, $" {GetType().Name} onfinish success");
        m_commandModule.finishCommand(this, success);
        unRegisterCommands();
        if (success)
            m_commandModule.removeCommand(this);
        else
            m_commandModule.reset();
    }

    /// <summary>Has an answer handled, in place of whoever handled it before.</summary>
    public void registerCommand(ushort cmd, MESSAGE_FUNC func)
    {
        handlers.registerCommand(cmd, func);
        m_cmdList.Add(cmd);
    }

    /// <summary>Has an answer ignored from now on, unless it also comes as a notice, which has a handler of its own.</summary>
    public void unRegisterCommand(ushort cmd) => handlers.registerCommand(cmd, handlers.getNotice(cmd) ?? s_doNothing);

    public void unRegisterCommands()
    {
        foreach (var cmd in m_cmdList)
            unRegisterCommand(cmd);
        m_cmdList.Clear();
    }

    public override string ToString() =>
        $"{GetType().Name} ---BattleSession Status is {BattleSessionModule.getInstance().getSession().getLinkState()}";

    private static CommandFactory handlers =>
        CommandFactory.getStorage().getClassInfo(BattleSessionModule.getInstance().getSession().GetType());

    private static bool doNothingMessageFunc(Session session, Message message) => true;
}
