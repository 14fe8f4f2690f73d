using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.net;

/// <summary>
/// Measures the latency of the servers that the player can choose: connects to one after the other and times a request.
/// A measurement closes the current connection.
/// </summary>
public sealed class ReqPingControl
{
    /// <summary>The latency of a server that is unreachable or takes a second or more.</summary>
    public const int UNREACHABLE = 999;

    public const int NOT_MEASURED = -1;

    private readonly Dictionary<ServerAddress, ReqPingData> m_probes = [];

    private enum ReFreshState
    {
        None,
        Finish,
        Wait,
    }

    public void add(string ip, ushort port) => m_probes.TryAdd(new(ip, port), new ReqPingData());

    /// <summary>Queues a measurement, unless one is under way.</summary>
    public void updatePing(string ip, ushort port)
    {
        add(ip, port);
        var probe = find(ip, port)!;
        if (probe.state == ReFreshState.Wait)
            return;

        probe.state = ReFreshState.Wait;
        var commands = CommandModule.getInstance();
        commands.addCommand(new QuietDisconnectCommand());
        commands.addCommand(new PingConnectCommand(ip, port, timeOut: 1));
        commands.addCommand(new ReqPingEndCommand(ip, port));
    }

    /// <summary>In milliseconds.</summary>
    public int getPing(string ip, ushort port) => find(ip, port)?.ping ?? UNREACHABLE;

    public bool isFinish(string ip, ushort port) => find(ip, port)?.state == ReFreshState.Finish;

    public void updatePingStartTimeStamp(string ip, ushort port) => find(ip, port)?.timeStamp = Clock.getInstance().getMilliSeconds();

    public void updatePingEndTimeStamp(string ip, ushort port, bool isReachable)
    {
        if (find(ip, port) is not { state: ReFreshState.Wait } probe)
            return;
        var elapsed = Clock.getInstance().getMilliSeconds() - probe.timeStamp;
        probe.ping = isReachable ? (int)Math.Min(elapsed, UNREACHABLE) : UNREACHABLE;
        probe.state = ReFreshState.Finish;
    }

    private ReqPingData? find(string ip, ushort port) => m_probes.GetValueOrDefault(new(ip, port));

    private sealed class ReqPingData
    {
        public int ping = NOT_MEASURED;
        public ReFreshState state;
        public long timeStamp;
    }
}
