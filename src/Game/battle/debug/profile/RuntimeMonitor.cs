using System.Diagnostics;

namespace brav.debug.profile;

/// <summary>
/// Measures what one section of a frame costs, in ticks of 100 nanoseconds. Sections nest into a tree, in which only
/// the slow ones are kept.
/// </summary>
public sealed class RuntimeMonitor
{
    private const long ROUTINE_OVERTIME = 1_000;
    private const string INDENT = "--------";

    /// <summary>Runs while any section is open.</summary>
    private static readonly Stopwatch g_clock = new();

    private static RuntimeMonitor? g_currentMonitor;

    /// <summary>Writes the start and end of each section too.</summary>
    public static bool ticksFlag;

    private readonly List<RuntimeMonitor> childs = [];
    private MontiorType m_type;
    private long m_startTicks;
    private long m_startTime;
    private long m_endTime;
    private RuntimeMonitor? m_parent;
    private string message = "";
    private long cost;

    public enum MontiorType
    {
        MT_ROUTINE,
        MT_FUNC,
        MT_PERFORM,
    }

    private static ProfileModule profile => ProfileModule.getInstance();

    /// <summary>Opens a section; returns null unless the monitors are switched on.</summary>
    public static RuntimeMonitor? tryStart(MontiorType type)
    {
        if (!profile.runtimeMonitorFlag)
            return null;

        var monitor = ClassObjectPool<RuntimeMonitor>.getInstance().get();
        monitor.start(type);
        return monitor;
    }

    /// <summary>Begins a whole presentation pass, which <see cref="stopPerform"/> ends.</summary>
    public void start()
    {
        // An exception in the last pass may have left sections open.
        g_currentMonitor = null;
        g_clock.Start();
        m_startTime = g_clock.Elapsed.Ticks;
    }

    public void stopPerform(uint frame)
    {
        g_clock.Stop();
        cost = g_clock.Elapsed.Ticks - m_startTime;
        saveCost("P{0} cost:{1}\n", frame);
        release();
    }

    public void start(MontiorType type)
    {
        g_clock.Start();
        (m_type, m_startTime, m_parent, message) = (type, g_clock.Elapsed.Ticks, g_currentMonitor, "");
        childs.Clear();
        g_currentMonitor = this;
        m_startTicks = Stopwatch.GetTimestamp();
    }

    /// <summary>Closes the section and returns whether it is kept. A kept section without a parent belongs to the caller.</summary>
    public bool stop()
    {
        g_currentMonitor = m_parent;
        if (m_parent == null)
            g_clock.Stop();
        m_endTime = g_clock.Elapsed.Ticks;
        cost = getDelayTime();
        if (cost == 0)
        {
            release();
            return false;
        }

        debuger.assert(m_parent?.childs.Contains(this) != true, $"repeat child:{GetHashCode()}");
        m_parent?.childs.Add(this);
        return true;
    }

    public bool stop(string label) => stop("cost:{0} {1}", label, "");

    /// <param name="format">Gets the cost and the two values.</param>
    public bool stop(string format, string value1, string value2)
    {
        if (!stop())
            return false;
        message = xstring.get().format(format, cost, value1, value2);
        return true;
    }

    /// <summary>The time since the start, or 0 for a section that is too short to keep.</summary>
    public long getDelayTime()
    {
        var ticks = Stopwatch.GetElapsedTime(m_startTicks).Ticks;
        return childs.Count > 0 || m_type == MontiorType.MT_PERFORM || ticks >= ROUTINE_OVERTIME ? ticks : 0;
    }

    /// <summary>Writes the cost and the tree of a slow logic frame.</summary>
    public void saveLogic(uint frame)
    {
        saveCost("L{0} cost:{1}\n", frame);
        profile.startLog(PROFILE_TYPE.PT_RUNTIME, $"\tL{frame}\n");
        save(deep: 0);
    }

    /// <summary>Writes the tree of the skills' presentation pass.</summary>
    public void savePerform(uint frame)
    {
        profile.startLog(PROFILE_TYPE.PT_LOG, $"\tP{frame}\n");
        save(deep: 0);
    }

    /// <summary>Writes the tree into the open log entry and returns its sections to the pool.</summary>
    public void save(int deep)
    {
        for (var level = 0; level < deep; level++)
            profile.appendLog(INDENT);
        profile.appendLog(message);
        if (ticksFlag)
            profile.appendLog(" [{0} - {1}]", m_startTime, m_endTime);
        profile.appendLog("\n");
        foreach (var child in childs)
            child.save(deep + 1);
        release();
    }

    private void saveCost(string format, uint frame) =>
        profile.startLog(PROFILE_TYPE.PT_PERFORM, xstring.get().format(format, frame, cost / (double)TimeSpan.TicksPerMillisecond));

    private void release() => ClassObjectPool<RuntimeMonitor>.getInstance().release(this);
}
