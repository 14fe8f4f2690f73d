/*
 * Opens and closes the session's connection in commands that advance with the frame loop.
 * ConnectCommand starts the attempt in its first routine call and then polls the link state, while
 * subclasses hook into the start, the finish and the unreachable case. DisconnectCommand closes
 * the session, and its quiet form keeps a flag in GameDataCenter set meanwhile. LoadBalanceCommand
 * chains them to move from the login server to the game server.
 */
using brav.conf;
using brav.vrk.battle.logic.command;
using brav.vrk.battle.logic.net.e;
using brav.vrk.battle.logic.validate;
using game.ui.common;
using game.ui.uidata;
using static lumo.pyxo.SessionC.LINK_STATE;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Connects the session to a server without blocking the frame loop.</summary>
public class ConnectCommand(string ip, ushort port, byte timeOut = 5) : SessionCommand
{
    protected readonly string m_ip = ip;
    protected readonly ushort m_port = port;

    /// <summary>
    /// Set by the first attempt and not cleared again, so one command object connects only once.
    /// </summary>
    private bool m_connecting;

    /// <summary>
    /// A full disk, if the network tip has noted one, is named instead of the server.
    /// </summary>
    public static LangText unreachableText => CommonUIModule.getInstance().getUIData<NetworkTipUIData>() is { isDiskFull: true }
        ? NetworkStringTable.CannotSave
        : StringTable.getText("无法连接服务器");

    public override bool needRoutine => true;

    /// <summary>Queues a disconnect and a connect to the server, unless it is null or the current one.</summary>
    public static void moveTo(ServerAddress? server)
    {
        if (server is not { } target || target.isCurrent())
            return;
        CommandModule.getInstance().addCommand(new QuietDisconnectCommand());
        CommandModule.getInstance().addCommand(new ConnectCommand(target.ip, target.port));
    }

    public override void start()
    {
        trace("ConnectCommand__Start");
        trace($"ConnectCommand__linkstate:{session.getLinkState()}");
        // An open link counts as success whatever server it leads to. That is why a disconnect has
        // to be queued before a connect to another server.
        if (session.getLinkState() != LS_CONNECTED)
        {
            onStartImp();
            return;
        }
        trace("isconnected return");
        finish(true);
    }

    /// <summary>
    /// The order of the checks matters: a link that is up finishes the command, the first call
    /// without one starts the attempt, and after that any state but LS_CONNECTING means that it
    /// failed.
    /// </summary>
    public override void routine()
    {
        trace("ConnectCommand__routine");
        var state = session.getLinkState();
        if (state == LS_CONNECTED)
        {
            trace("ConnectCommand__prepare to finsh");
            finish(true);
        }
        else if (!m_connecting)
        {
            connect();
        }
        else if (state != LS_CONNECTING)
        {
            giveUp();
        }
    }

    public override void onFinish()
    {
        trace("ConnectCommand__onFinishstart");
        onFinishImp();
    }

    /// <summary>
    /// Called only if a connection has to be made. onFinishImp also follows when the link was
    /// already up.
    /// </summary>
    protected virtual void onStartImp() { }

    protected virtual void onFinishImp() { }

    /// <summary>
    /// An override has to end the command as well. PingConnectCommand finishes with success, for
    /// example, so an unreachable server counts as a result.
    /// </summary>
    protected virtual void onUnreachable() => fail(unreachableText);

    private static void trace(string step) => ValidateModule.getInstance().addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, step);

    private void connect()
    {
        m_connecting = true;
        session.setConnectAddress(m_ip, m_port, timeOut);
        var code = session.connect(timeOut);
        trace($"ConnectCommand__sessionCode:{code}");
        // Code 0 means only that the attempt has begun; routine finds out how it ends.
        if (code == 0)
            return;
        // Raised only if the attempt can't begin, not if it fails later.
        EventModule.raise<ConnectFailedEvent>();
        giveUp();
    }

    private void giveUp()
    {
        // Ends the session's own retries, unless a player is signed in.
        session.close();
        onUnreachable();
    }
}

/// <summary>Connects to the game server that the login server has named.</summary>
public sealed class LoginConnectCommand(string ip, ushort port) : ConnectCommand(ip, port)
{
    protected override void onFinishImp() => SarvidoSdkManager.reportConnectServer();
}

/// <summary>Closes the connection to the game server, one frame after the command starts.</summary>
public class DisconnectCommand : SessionCommand
{
    /// <summary>
    /// Set by start and cleared by the first routine call, which does nothing else. The second call
    /// closes the session.
    /// </summary>
    private bool m_fristRun;

    public override bool needRoutine => true;

    public override void start()
    {
        ValidateModule.getInstance().addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, "DisconnectCommand__Start");
        m_fristRun = true;
    }

    public override void routine()
    {
        if (m_fristRun)
        {
            m_fristRun = false;
            return;
        }
        session.close();
        finish(true);
    }
}

/// <summary>Closes the connection without the disconnect dialog.</summary>
public sealed class QuietDisconnectCommand : DisconnectCommand
{
    public override void start()
    {
        // Set before the base class starts, and kept until the command ends, because the session
        // is closed only in a later routine call.
        GameDataCenter.getInstance().isDisconnectQuiet = true;
        base.start();
    }

    public override void onFinish() => GameDataCenter.getInstance().isDisconnectQuiet = false;

    /// <summary>
    /// An interrupted command would otherwise leave the flag set, and a later disconnect would be
    /// quiet too.
    /// </summary>
    public override void interrupted() => onFinish();
}

/// <summary>Asks the login server which game server serves the player, and queues the move there.</summary>
public sealed class LoadBalanceCommand : SessionCommand
{
    public override void start()
    {
        var roundTrip = RoundTrip.start();
        session.loadBalance();
        onAnswer<P_SC_GetServerAddress_Ack>(ack =>
        {
            Config.SELECTED_SERVER_IP = ack.ip;
            Config.SELECTED_SERVER_PORT = ack.port;
            var commands = CommandModule.getInstance();
            // Goes first, while the login server is still connected. The half is computed here, so
            // the wait in the queue doesn't add to it: an answer after 120 ms reports 60.
            commands.addCommand(ReportDelayDataUtils.ConnectServerAck(roundTrip.half));
            // Without this, LoginConnectCommand would find the login server's link up and finish
            // without connecting to the game server.
            commands.addCommand(new DisconnectCommand());
            commands.addCommand(new LoginConnectCommand(ack.ip, ack.port));
            finish(true);
        });
    }
}
