using System.Globalization;

namespace brav;

/// <summary>
/// The time of the game world as the server sees it, in seconds since 1970-01-01 UTC. Days, weeks and months begin in
/// the server's time zone; local means that zone throughout.
/// </summary>
public static class time
{
    public const int HOUR_PER_DAY = 24;
    public const int HOUR_PER_WEEK = 168;
    public const int SECS_PER_MINUTE = 60;
    public const int MINUTE_PER_HOUR = 60;
    public const int SECS_PER_HOUR = 3_600;
    public const int SECS_PER_DAY = 86_400;
    public const int SECS_PER_WEEK = 604_800;
    public const long TICKS_1970 = 621_355_968_000_000_000;

    /// <summary>Seconds from 0001-01-01, a Monday, to 1970-01-01.</summary>
    public const long TOTAL_SECONDS_1970 = 62_135_596_800;

    public static readonly DateTime date1970 = new(TICKS_1970);

    // Screens ask for the same text frame after frame.
    private static readonly CacheTimeString g_cacheTime = new();
    private static readonly CacheTimeString g_cacheDate = new();

    /// <summary>How far the device's clock is ahead of the server's.</summary>
    private static int offset;

    /// <summary>Milliseconds that the device's clock was ahead of the last timestamp from the server.</summary>
    public static long delayOffset { get; private set; }

    /// <summary>The server's time zone in seconds east of UTC.</summary>
    public static int timeZone { get; private set; } = 28_800;

    /// <summary>Synchronises with the server's time and zone.</summary>
    public static void reset(int now, int timeZone)
    {
        Clock.getInstance().setTime();
        offset = Clock.getInstance().getTime() - now;
        time.timeZone = timeZone;
    }

    public static int now() => Clock.getInstance().getTime() - offset;

    /// <summary>The device's time at the start of this frame.</summary>
    public static long nowMS_WithOutOffset() => Clock.getInstance().getTimeMS();

    /// <summary>The device's current time.</summary>
    public static long getLocalTime() => Clock.source.GetUtcNow().ToUnixTimeMilliseconds();

    public static long getOffset(ulong serverTamp) => delayOffset = nowMS_WithOutOffset() - (long)serverTamp;

    /// <summary>Local seconds since 0001-01-01.</summary>
    public static long attachTimeZone(int time) => TOTAL_SECONDS_1970 + time + timeZone;

    public static int beginOfDay(int time) => time - (time + timeZone) % SECS_PER_DAY;

    /// <summary>False also for a later day: such a time was stored while the date was wrong.</summary>
    public static bool isToday(int time) => beginOfDay(time) == beginOfDay(now());

    /// <summary>A week begins on Monday.</summary>
    public static int beginOfWeek(int time)
    {
        var daysSinceMonday = (int)(attachTimeZone(time) / SECS_PER_DAY % 7);
        return beginOfDay(time) - daysSinceMonday * SECS_PER_DAY;
    }

    /// <summary>The beginning of a weekday of the same week; Sunday is the last.</summary>
    public static int dayByDayOfWeek(int time, DayOfWeek dow) =>
        beginOfWeek(time) + ((int)dow + 6) % 7 * SECS_PER_DAY;

    public static int beginOfMonth(int time) => toStamp(firstOfMonth(time));

    public static int beginOfNextMonth(int time) => toStamp(firstOfMonth(time).AddMonths(1));

    public static bool checkStartTime(int startTime) => now() >= startTime;

    public static bool checkEndTime(int endTime) => endTime >= now();

    public static int getTimeStamp(int startTime, int hour, int minute, int second) =>
        startTime + hour * SECS_PER_HOUR + minute * SECS_PER_MINUTE + second;

    /// <summary>The beginning of a day yyyymmdd in UTC.</summary>
    public static int date2tamp(int date) =>
        (int)(new DateTime(date / 10_000, date / 100 % 100, date % 100) - date1970).TotalSeconds;

    public static string toString(int time, string format) => g_cacheTime.get(time, format, timeZone);

    /// <summary>Formats in UTC, which shows a duration of less than a day as a clock does.</summary>
    public static string toNoLimitString(int time, string format) => g_cacheTime.get(time, format, 0);

    public static string toLeftTimeForHour(int time, string format) => CacheTimeString.make(time, format, 0);

    /// <summary>For formats without a time of day: one text serves the whole local day.</summary>
    public static string toDateString(int time, string format) => g_cacheDate.get(beginOfDay(time), format, timeZone);

    public static string nowString() => toString(now(), "yyyy-MM-dd  HH:mm:ss");

    public static string nowDateString() => toDateString(now(), "yyyy-MM-dd");

    public static string numToTimeString(int num) => num > 9 ? $"{num}" : $"0{num}";

    /// <summary>Hours, minutes and seconds; the hours may exceed 24.</summary>
    public static string getTimeStr(uint seconds) => xstring.get().format(
        "{0:00}:{1:00}:{2:00}", seconds / SECS_PER_HOUR, seconds % SECS_PER_HOUR / SECS_PER_MINUTE, seconds % SECS_PER_MINUTE);

    /// <summary>Formats a duration, with the number of days if it is a day or longer.</summary>
    public static string toLeftTime(int time)
    {
        time = Math.Max(0, time);
        var clock = getTimeStr((uint)(time % SECS_PER_DAY));
        return time < SECS_PER_DAY
            ? clock
            : xstring.get().format(CommonStringTable.REFRESH_LEFT_TIMEWITHDAY!, time / SECS_PER_DAY, clock);
    }

    /// <summary>Formats the time until then, in days and hours.</summary>
    public static string getLeftTime(int timeStamp)
    {
        var left = timeStamp - now();
        return left < SECS_PER_HOUR ? $"<1{StringTable.getText("小时")}" : toDaysAndHours(left);
    }

    /// <summary>Formats the time until then: to the second on the last day, in days and hours before it.</summary>
    public static string getPreciseLeftTime(int timeStamp)
    {
        var left = Math.Max(0, timeStamp - now());
        return left < SECS_PER_DAY ? toNoLimitString(left, "HH:mm:ss") : toDaysAndHours(left);
    }

    private static string toDaysAndHours(int left)
    {
        var hours = $"{left % SECS_PER_DAY / SECS_PER_HOUR}{StringTable.getText("小时")}";
        return left < SECS_PER_DAY ? hours : $"{left / SECS_PER_DAY}{StringTable.getText("天")}{hours}";
    }

    private static DateTime firstOfMonth(int time)
    {
        var local = date1970.AddSeconds((long)time + timeZone);
        return new DateTime(local.Year, local.Month, 1);
    }

    private static int toStamp(DateTime local) => (int)((local.Ticks - TICKS_1970) / TimeSpan.TicksPerSecond - timeZone);

    /// <summary>Caches the last formatted text.</summary>
    private sealed class CacheTimeString
    {
        private (int time, string format, int timeZone) m_key;
        private string? info;

        public static string make(int time, string format, int timeZone) =>
            date1970.AddSeconds((long)time + timeZone).ToString(format, CultureInfo.InvariantCulture);

        public string get(int time, string format, int timeZone)
        {
            var key = (time, format, timeZone);
            if (info == null || m_key != key)
            {
                info = make(time, format, timeZone);
                m_key = key;
            }
            return info;
        }
    }
}
