using System.Diagnostics;

namespace brav.vrk.battle.logic;

/// <summary>
/// How long a piece of per-frame work takes: the figures of the current second, or of the last one in which it ran.
/// Durations are in ticks of 100 nanoseconds.
/// </summary>
public struct SecondStatistic
{
    private const int TICKS_PER_MILLISECOND = (int)TimeSpan.TicksPerMillisecond;

    /// <summary>Smaller totals are padded to keep the column aligned.</summary>
    private const int WIDE_COST = 1_000_000;

    private static long g_resetTime;

    public int routineCount;
    public int totalTime;

    /// <summary>Runs of at least this length count as over time.</summary>
    public int overTime;

    public int overTimeCount;
    public int maxTime;
    public int minTime; // 0 for none yet
    public string? name;

    private long m_currentStartTime;
    private long m_lastResetTime;

    /// <summary>Begins a new second: each statistic clears itself at its next run.</summary>
    public static void reset() => g_resetTime = now();

    /// <param name="overTime">In milliseconds.</param>
    public void init(string name, int overTime)
    {
        this.name = name;
        this.overTime = overTime * TICKS_PER_MILLISECOND;
        m_lastResetTime = -1;
    }

    public void startRoutine()
    {
        if (m_lastResetTime < g_resetTime)
        {
            routineCount = totalTime = overTimeCount = maxTime = minTime = 0;
            m_lastResetTime = g_resetTime;
        }
        m_currentStartTime = now();
    }

    public void stopRoutine()
    {
        var time = (int)(now() - m_currentStartTime);
        routineCount++;
        totalTime += time;
        maxTime = Math.Max(maxTime, time);
        minTime = minTime == 0 ? time : Math.Min(minTime, time);
        if (time >= overTime)
            overTimeCount++;
    }

    public override readonly string ToString()
    {
        if (name == null)
            return "";

        string padding = totalTime < WIDE_COST ? "  " : "";
        string cost = $"{padding}{totalTime / TICKS_PER_MILLISECOND}";
        return xstring.get().format("{0} cost:{1} overTime:{2} ({3}-{4})   {5}",
            routineCount, cost, overTimeCount, minTime / TICKS_PER_MILLISECOND, maxTime / TICKS_PER_MILLISECOND, name);
    }

    private static long now() => Stopwatch.GetElapsedTime(0).Ticks;
}
