namespace brav.vrk.battle.logic.net.command;

/// <summary>Connects only to measure a server's latency. An unreachable server is not a failure.</summary>
public sealed class PingConnectCommand(string ip, ushort port, byte timeOut) : ConnectCommand(ip, port, timeOut)
{
    public override void interrupted() => GameDataCenter.getInstance().isPingconnect = false;

    protected override void onStartImp() => GameDataCenter.getInstance().isPingconnect = true;

    protected override void onFinishImp()
    {
        GameDataCenter.getInstance().isPingconnect = false;
        GameDataCenter.getInstance().reqPingControl.updatePingStartTimeStamp(m_ip, m_port);
    }

    protected override void onUnreachable() => finish(true);
}

/// <summary>Ends a latency measurement.</summary>
public sealed class ReqPingEndCommand(string ip, ushort port) : SessionCommand
{
    public override void start()
    {
        end(session.getLinkState() == SessionC.LINK_STATE.LS_CONNECTED);
        finish(true);
    }

    /// <summary>A measurement that is dropped from the queue has to end too, or the server list would wait forever.</summary>
    public override void release() => end(isReachable: false);

    private void end(bool isReachable) => GameDataCenter.getInstance().reqPingControl.updatePingEndTimeStamp(ip, port, isReachable);
}
