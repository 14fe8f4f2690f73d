namespace brav.vrk.battle.logic.net;

/// <summary>Measures the round trip to the game server once a second while a battle runs, with the keep-alive messages.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class Ping : BattleControlBase
{
    private const int SMOOTHING = 10;

    private static readonly TimeSpan s_interval = TimeSpan.FromSeconds(1);

    /// <summary>A timestamp; 0 until the first ping.</summary>
    private long m_lastPingTime;

    /// <summary>A ping waits for its answer.</summary>
    private bool m_lock;

    /// <summary>The last round trip in milliseconds.</summary>
    public static int current { get; private set; }

    public static int average { get; private set; }

    private static CommandFactory handlers => CommandFactory.getStorage().getClassInfo(typeof(BattleSession));

    public override void routinePerform(int deltaTime)
    {
        var session = BattleSessionModule.getInstance().getSession();
        if (m_lock || session.getBattle() != getOwner() || Clock.source.GetElapsedTime(m_lastPingTime) < s_interval)
            return;

        if (m_lastPingTime == 0)
            handlers.registerCommand(Types.SYSPING_ACK, onPingAck);
        m_lastPingTime = Clock.source.GetTimestamp();
        m_lock = true;
        session.sendMessage(Message.staticInstance.ID(Types.SYSPING_REQ));
    }

    public override void close()
    {
        if (m_lastPingTime != 0)
            handlers.registerCommand(Types.SYSPING_ACK, SysPing.onSysPingAck);
        m_lock = false;
        m_lastPingTime = 0;
    }

    private bool onPingAck(Session session, Message message)
    {
        // Otherwise it answers one of the session's own keep-alive pings.
        if (!m_lock)
            return true;
        m_lock = false;
        current = (int)Clock.source.GetElapsedTime(m_lastPingTime).TotalMilliseconds;
        average = (current + (SMOOTHING - 1) * average) / SMOOTHING;
        return true;
    }
}
