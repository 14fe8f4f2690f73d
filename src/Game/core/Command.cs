using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.validate;

namespace brav.core;

/// <summary>The queue or transaction that runs a command, as the command sees it.</summary>
public interface ICommandModule
{
    /// <summary>The command has succeeded; the next one may run.</summary>
    void removeCommand(Command command);

    /// <summary>A command has failed; the waiting ones are dropped.</summary>
    void reset();

    /// <summary>Called for every finished command, before the queue reacts to it.</summary>
    void finishCommand(Command command, bool success);

    /// <summary>The server is answering, so the current command gets its whole time again.</summary>
    void restartTimeout() { }
}

/// <summary>
/// One exchange with the game server. <see cref="start"/> sends the request and registers handlers for the answers; one
/// of them ends the command with <see cref="finish"/>. A command runs once.
/// </summary>
public abstract class Command
{
    /// <summary>The answers that have a handler of this command.</summary>
    private readonly List<(ushort id, MESSAGE_FUNC func)> m_cmdList = [];

    private ICommandModule m_commandModule;

    /// <summary>Whether <see cref="routine"/> is called every frame while the command runs.</summary>
    public virtual bool needRoutine => false;

    /// <summary>Whether the command has handlers registered for answers from the server.</summary>
    public virtual bool isAwaitingAnswer => m_cmdList.Count > 0;

    /// <summary>Whether the command belongs in the queue of the requests that change items and other assets.</summary>
    public virtual bool changesAssets => false;

    /// <summary>Whether a broken connection has lost the request, so that its answer will never come.</summary>
    public virtual bool isLostWithConnection => isAwaitingAnswer;

    public void setCommandModule(ICommandModule commandModule) => m_commandModule = commandModule;

    public virtual void start() => finish(true);

    public virtual void routine() { }

    /// <summary>Frees the command's resources, after it has run or when it is dropped.</summary>
    public virtual void release() { }

    /// <summary>The queue was reset while the command ran.</summary>
    public virtual void interrupted() => unRegisterCommands();

    public virtual void onFinish() => release();

    public virtual bool shouldCheckTimeOut() => true;

    /// <summary>Returns whether the command handles its time-out itself; otherwise the connection is closed.</summary>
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

    /// <summary>Registers the handler of an answer, replacing this command's earlier one.</summary>
    public void registerCommand(ushort cmd, MESSAGE_FUNC func)
    {
        unRegisterCommand(cmd);
        handlers.awaitAnswer(cmd, func);
        m_cmdList.Add((cmd, func));
    }

    /// <summary>Ignores an answer from now on, unless it also comes as a notice, which has a handler of its own.</summary>
    public void unRegisterCommand(ushort cmd)
    {
        var index = m_cmdList.FindIndex(answer => answer.id == cmd);
        if (index < 0)
            return;
        handlers.endAnswer(cmd, m_cmdList[index].func);
        m_cmdList.RemoveAt(index);
    }

    public void unRegisterCommands()
    {
        foreach (var (id, func) in m_cmdList)
            handlers.endAnswer(id, func);
        m_cmdList.Clear();
    }

    protected void restartTimeout() => m_commandModule.restartTimeout();

    public override string ToString() =>
        $"{GetType().Name} ---BattleSession Status is {BattleSessionModule.getInstance().getSession().getLinkState()}";

    private static CommandFactory handlers =>
        CommandFactory.getStorage().getClassInfo(BattleSessionModule.getInstance().getSession().GetType());
}
