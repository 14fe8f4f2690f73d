namespace brav.debug.profile;

/// <summary>Measures the delay of events that should arrive at a fixed interval. Times are in ticks of 100 nanoseconds.</summary>
/// <param name="interval">In milliseconds.</param>
public sealed class JitterInfo(int interval, string desc)
{
    private const int WINDOW = 45;
    private const int DELAYED_INTERVALS = 6;

    private readonly long m_interval = interval * TimeSpan.TicksPerMillisecond;
    private int m_count;
    private long m_lastTick;

    public int average;
    public int max;

    /// <summary>A packet had a wrong index.</summary>
    public bool hasError;

    /// <summary>A packet was lost or incomplete.</summary>
    public bool hasWarning;

    private static long now => Clock.source.GetUtcNow().UtcTicks;

    /// <summary>Records an arrival. The figures are reset after every full window.</summary>
    public void hit()
    {
        var tick = now;
        var deviation = m_lastTick == 0 ? 0 : (int)Math.Clamp(tick - m_lastTick - m_interval, 0, int.MaxValue);
        m_lastTick = tick;
        hit(deviation);
        if (m_count < WINDOW)
            return;
        reset();
        max = deviation;
    }

    /// <summary>Records a plain value.</summary>
    public void hit(int number)
    {
        average = (int)((number + (long)m_count * average) / (m_count + 1));
        m_count++;
        max = Math.Max(max, number);
    }

    public void reset() => (m_count, hasError, hasWarning, average, max) = (0, false, false, 0, 0);

    public bool isDelay() => now - m_lastTick > DELAYED_INTERVALS * m_interval;

    public override string ToString()
    {
        var unit = m_lastTick == 0 ? 1 : TimeSpan.TicksPerMillisecond;
        return xstring.get().format("{0} : A:{1} - M:{2}", desc, average / unit, max / unit);
    }
}
