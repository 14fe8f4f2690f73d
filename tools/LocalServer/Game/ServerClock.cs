using brav;

namespace LocalServer.Game;

/// <summary>
/// The server's time. The date can be set without disturbing the intervals between frames. The machine may have had a wrong
/// date for a while, so a stored time can lie in the future; compare it with the methods here, which ignore such times.
/// </summary>
public sealed class ServerClock(TimeProvider source)
{
    /// <summary>Seconds east of UTC.</summary>
    public const int TimeZone = 8 * 3600;

    private const int MaxClientLag = 5; // seconds

    private readonly long _start = source.GetTimestamp();
    private TimeSpan _offset;

    public DateTimeOffset Date
    {
        get => source.GetUtcNow() + _offset;
        set => _offset = value - source.GetUtcNow();
    }

    /// <summary>Seconds since 1970.</summary>
    public int Now => (int)Date.ToUnixTimeSeconds();

    /// <summary>Milliseconds since the server started.</summary>
    public long Uptime => (long)source.GetElapsedTime(_start).TotalMilliseconds;

    public int StartOfDay => Stamp(Today);

    /// <summary>True in the first seconds of a day, when a client's clock may still show the day before.</summary>
    public bool IsJustAfterMidnight => Now - StartOfDay < MaxClientLag;

    /// <summary>A week starts on Monday.</summary>
    public int StartOfWeek => Stamp(Today.AddDays(-(((int)Today.DayOfWeek + 6) % 7)));

    public int StartOfMonth => Stamp(Today.AddDays(1 - Today.Day));

    public bool IsToday(long stamp) => stamp >= StartOfDay && stamp < StartOfDay + time.SECS_PER_DAY;

    public bool IsThisWeek(long stamp) => stamp >= StartOfWeek && stamp < StartOfWeek + time.SECS_PER_WEEK;

    public bool IsThisMonth(long stamp) => stamp >= StartOfMonth && stamp < Stamp(Today.AddDays(1 - Today.Day).AddMonths(1));

    /// <summary>Whether a wait that ends at a stored time still lasts.</summary>
    /// <param name="duration">The seconds that it takes in all.</param>
    public bool IsBefore(int end, int duration) => Now < end && end - Now <= duration;

    private static TimeSpan Zone => TimeSpan.FromSeconds(TimeZone);

    private DateTime Today => Date.ToOffset(Zone).Date;

    private static int Stamp(DateTime local) => (int)new DateTimeOffset(local, Zone).ToUnixTimeSeconds();
}
