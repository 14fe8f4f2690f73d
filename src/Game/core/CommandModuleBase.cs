using System.Text;
using brav.conf;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.validate;

namespace brav.core;

/// <summary>
/// A queue that runs one command at a time. When one succeeds the next begins; when one fails the whole queue is
/// dropped. A command that times out closes the connection.
/// </summary>
public abstract class CommandModuleBase<T> : Module<T>, ICommandModule where T : CommandModuleBase<T>, new()
{
    private const int TIMEOUT_INTERVAL = 15_000;

    /// <summary>A longer frame counts as this many milliseconds: the program was held up, and could neither ask nor read an answer.</summary>
    private const int LONGEST_FRAME = 1_000;

    /// <summary>The waiting commands, the next one first. Empty whenever nothing runs.</summary>
    private readonly List<Command> m_commands = [];

    private readonly LogComponent<T> m_logComponent;
    private Command? m_currentCommand;

    /// <summary>The milliseconds that the current command has left; 0 or less means no time-out.</summary>
    private int m_timeoutTime;

    /// <summary>Writes the queue's log to the logging facade too.</summary>
    public bool logFlag;

    protected CommandModuleBase() => m_logComponent = new LogComponent<T>(this);

    protected IReadOnlyList<Command> waitingCommands => m_commands;

    /// <summary>Runs a command once everything before it is done.</summary>
    public void addCommand(Command command)
    {
        command.setCommandModule(this);
        if (m_currentCommand == null)
        {
            log("add & start command:{0}", command);
            logStep("AddCommandfailed {0}", command);
            startCommand(command);
            return;
        }

        log("add command: {0} current command: {1}", command, m_currentCommand);
        m_commands.Add(command);
        logStep("AddCommandsuccess {0}", command);
    }

    /// <summary>Runs a command next, before everything that waits.</summary>
    public void insertCommand(Command command)
    {
        if (!insertCheck(command))
            return;

        command.setCommandModule(this);
        if (m_currentCommand == null)
        {
            log("insert & start command: {0}", command);
            startCommand(command);
            return;
        }

        log("insert command:{0} current command:{1}", command, m_currentCommand);
        m_commands.Insert(0, command);
    }

    /// <summary>Removes the current command, finished or not, and starts the next one.</summary>
    public virtual void removeCommand(Command command)
    {
        if (command != m_currentCommand || m_commands.Count == 0)
        {
            log("remove command:{0}", command);
            if (command == m_currentCommand)
                m_currentCommand = null;
            return;
        }

        var next = m_commands[0];
        m_commands.RemoveAt(0);
        m_currentCommand = next;
        log("remove command:{0} & start command:{1}", command, next);
        startCommand(next);
    }

    /// <summary>Interrupts the current command and drops the others.</summary>
    public virtual void reset()
    {
        if (m_currentCommand == null)
            log("reset commands");
        else
            log("reset commands,current commands:{0}", m_currentCommand);

        m_currentCommand?.interrupted();
        m_currentCommand = null;
        foreach (var command in m_commands)
        {
            command.unRegisterCommands();
            command.release();
        }
        m_commands.Clear();
    }

    /// <summary>Drops the requests that a broken connection has lost, up to one that sends itself again.</summary>
    public void dropLostRequests()
    {
        while (m_currentCommand is { isLostWithConnection: true } lost)
        {
            lost.interrupted();
            removeCommand(lost);
        }
    }

    public virtual void finishCommand(Command command, bool success)
    {
        log(success ? "finish command success:{0}" : "finish command failed:{0}", command);
        logStep(success ? "{0} finishCommandSuccess" : "{0} finishCommandFail", command);
    }

    public void restartTimeout() => m_timeoutTime = m_currentCommand?.shouldCheckTimeOut() == true ? TIMEOUT_INTERVAL : 0;

    /// <summary>Whether a command may go to the front now; it is dropped if not.</summary>
    public virtual bool insertCheck(Command command) => true;

    public override int routine(int deltaTime)
    {
        if (m_currentCommand == null)
            return 0;
        if (GMConfig.Instance.showCommand)
            ToastModule.getInstance().show($"qimu oversea [{m_currentCommand}]", ToastLocation.Mid, ToastLength.Short);

        if (m_currentCommand.needRoutine)
            m_currentCommand.routine();
        if (m_currentCommand == null || m_timeoutTime <= 0)
            return 0;

        if (isCutOff)
            m_timeoutTime = TIMEOUT_INTERVAL;
        m_timeoutTime -= Math.Min(deltaTime, LONGEST_FRAME);
        if (m_timeoutTime <= 0 && !m_currentCommand.handleTimeout())
            onTimeout();
        return 0;
    }

    public bool hasCommand(Command command) => command == m_currentCommand || m_commands.Contains(command);

    /// <summary>Whether a command of this kind runs or waits.</summary>
    public bool hasCommand<TCommand>() where TCommand : Command =>
        m_currentCommand is TCommand || m_commands.Exists(static command => command is TCommand);

    public bool hasCommand<TCommand>(Func<TCommand, bool> matches) where TCommand : Command =>
        (m_currentCommand is TCommand current && matches(current)) || m_commands.OfType<TCommand>().Any(matches);

    public bool hasCommand()
    {
        debuger.assert(m_currentCommand != null || m_commands.Count == 0);
        return m_currentCommand != null;
    }

    public Command? getCurrentCommand() => m_currentCommand;

    public override string ToString() => string.Join("\n", m_commands);

    /// <summary>The current command's tag, the time that it has left and how many wait, for overlays.</summary>
    public string getDebugInfo() => m_currentCommand == null
        ? ""
        : $"{HashUtils.md5hash(m_currentCommand.GetType().FullName!)[^12..]}:{m_timeoutTime} .. {m_commands.Count}";

    /// <summary>Describes the current and the waiting commands, and the log since the last report.</summary>
    public string getDebugInfo2()
    {
        var info = new StringBuilder();
        info.Append("current command : ").Append(m_currentCommand?.ToString() ?? "null").Append('\n');
        info.Append("Left Command Count : ").Append(m_commands.Count).Append('\n');
        foreach (var command in m_commands)
            info.Append('\t').Append(command).Append('\n');
        if (m_commands.Count != 0)
            info.Append('\n');
        return info.Append(m_logComponent).ToString();
    }

    /// <summary>
    /// Whether the player isn't signed in again yet after a lost connection. A command that outlives the connection is only carried
    /// out then, and has its whole time for that.
    /// </summary>
    protected virtual bool isCutOff => GameDataCenter.getInstance().currentAccount is { isLogin: false };

    /// <summary>The current command got no answer in time, so the connection has to be renewed.</summary>
    protected virtual void onTimeout() => CommandModule.getInstance().addCommand(new DisconnectCommand());

    /// <summary>Drops the current command and runs another in its place, before everything that waits.</summary>
    protected void replaceCurrentCommand(Command command)
    {
        m_currentCommand?.interrupted();
        command.setCommandModule(this);
        startCommand(command);
    }

    private void startCommand(Command command)
    {
        m_currentCommand = command;
        restartTimeout();
        command.start();
    }

    private void log(string format, Command? first = null, Command? second = null)
    {
        if (m_logComponent.enabled)
            m_logComponent.log(xstring.get().format(format, first?.ToString(), second?.ToString()));
    }

    private static void logStep(string format, Command command) => ValidateModule.getInstance()
        .addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, xstring.get().format(format, command.GetType().Name));
}
