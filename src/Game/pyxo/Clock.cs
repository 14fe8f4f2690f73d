namespace lumo.pyxo;

/// <summary>
/// The time that everything in one frame sees: set once per rendered frame, then read many times. The wall clock can
/// jump; the millisecond counter only moves forward and serves for intervals.
/// </summary>
public sealed class Clock
{
    private static readonly Clock m_instance = new();

    private timeval m_current;
    private uint m_second;
    private long m_millisecond;
    private int m_tailMillisecond;

    private Clock()
    {
    }

    /// <summary>Tests and repeatable runs replace it to share one clock with a server.</summary>
    public static TimeProvider source { get; set; } = TimeProvider.System;

    public static Clock getInstance() => m_instance;

    public static void gettimeofday(out timeval now)
    {
        (long seconds, long rest) = Math.DivRem((source.GetUtcNow() - DateTimeOffset.UnixEpoch).Ticks, TimeSpan.TicksPerSecond);
        now = new timeval { tv_sec = (int)seconds, tv_usec = (int)(rest / TimeSpan.TicksPerMicrosecond) };
    }

    public void setTime()
    {
        gettimeofday(out m_current);
        advance(unchecked((int)(source.GetElapsedTime(0).Ticks / TimeSpan.TicksPerMillisecond)));
    }

    public int run()
    {
        setTime();
        return 0;
    }

    /// <summary>Wall-clock seconds since 1970.</summary>
    public int getTime() => m_current.tv_sec;

    /// <summary>Wall-clock milliseconds since 1970.</summary>
    public long getTimeMS() => m_current.tv_sec * 1000L + m_current.tv_usec / 1000;

    public timeval getTimeVal() => m_current;

    public uint getSeconds() => m_second;

    public long getMilliSeconds() => m_millisecond;

    /// <summary>The tick count wraps; its difference doesn't.</summary>
    internal void advance(int tickCount)
    {
        m_millisecond += unchecked(tickCount - m_tailMillisecond);
        m_tailMillisecond = tickCount;
        m_second = (uint)(m_millisecond / 1000);
    }
}
