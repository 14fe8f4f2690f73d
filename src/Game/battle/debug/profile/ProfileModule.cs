using brav.debug.profile.e;
using brav.vrk.battle.logic;

namespace brav.debug.profile;

/// <summary>Holds the profiling switches, counts frames, measures jitter and writes the profile logs.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed partial class ProfileModule : Module<ProfileModule>
{
    private const int MAX_JITTER = 100;

    private long m_lastUpdateTime;
    private int m_jitterDelay;

    /// <summary>Times the routines of the control owners.</summary>
    public bool runtimeMonitorFlag;

    /// <summary>Writes the client-state log and the binary profile.</summary>
    public bool profileFlag;

    /// <summary>Logs hit rolls and damage.</summary>
    public bool demageFlag;

    /// <summary>Writes lost packets and the cost of each frame to the battle's own logs.</summary>
    public bool profileBattleFlag;

    /// <summary>Logs the sessions' socket and thread events.</summary>
    public bool nethreadFlag;

    /// <summary>Writes the results of skill damage tests into the open log entry.</summary>
    public bool testSkillLog;

    /// <summary>Rendered frames in this second so far.</summary>
    public int fps;

    /// <summary>A fixed delay in milliseconds that replaces the adaptive one; 0 for none.</summary>
    public int jitterDelaySetting;

    public int udpFrameCount, tcpFrameCount, udpLostCount, udpLostMaxFrame;

    public readonly JitterInfo tcpJitter = new(ProtoC.FrameSynchr.FRAME_LENGTH, "tcp jitter");
    public readonly JitterInfo udpJitter = new(ProtoC.FrameSynchr.FRAME_LENGTH, "udp jitter");
    public readonly JitterInfo frameJitter = new(ProtoC.FrameSynchr.FRAME_LENGTH, "frame jitter");

    public override int routine(int deltaTime)
    {
        fps++;
        if (profileFlag && m_lastUpdateTime != 0)
            addBinLog(PROFILE_BINLOG_TYPE.PBT_1);

        var second = Clock.source.GetUtcNow().UtcTicks / TimeSpan.TicksPerSecond;
        if (second == m_lastUpdateTime)
            return 0;
        m_lastUpdateTime = second;
        EventModule.raise<SecondPassedEvent>();
        fps = 0;
        SecondStatistic.reset();
        return 0;
    }

    /// <summary>How many milliseconds frames run late, to make up for uneven announcements.</summary>
    public int getJitterDelay() => jitterDelaySetting != 0 ? jitterDelaySetting : m_jitterDelay;

    /// <summary>Adapts the delay to how late a frame was announced. The delay jumps up at once and decays by 1 ms a frame.</summary>
    public void updateJitter(int currentJitter) =>
        m_jitterDelay = m_jitterDelay != 0 && currentJitter < m_jitterDelay ? m_jitterDelay - 1 : Math.Min(currentJitter, MAX_JITTER);
}
