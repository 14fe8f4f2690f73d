namespace brav.vrk.account;

/// <summary>The rewards of team raids are renewed on Monday and on Friday at 03:00, server time.</summary>
public static class RaidRenewal
{
    private const int TIME_OF_DAY = 3 * time.SECS_PER_HOUR;
    private const int MONDAY_TO_FRIDAY = 4 * time.SECS_PER_DAY;

    /// <summary>1 January 1970 was a Thursday.</summary>
    private const int MONDAY_TO_EPOCH = 3 * time.SECS_PER_DAY;

    /// <summary>Returns the latest renewal that isn't after <paramref name="now"/>.</summary>
    public static int last(int now, int timeZone) => now - sinceMonday(now, timeZone) % MONDAY_TO_FRIDAY;

    public static int next(int now, int timeZone) =>
        now - sinceMonday(now, timeZone) + (isNextOnFriday(now, timeZone) ? MONDAY_TO_FRIDAY : time.SECS_PER_WEEK);

    public static bool isNextOnFriday(int now, int timeZone) => sinceMonday(now, timeZone) < MONDAY_TO_FRIDAY;

    /// <summary>Returns the seconds since the latest renewal on a Monday.</summary>
    private static int sinceMonday(int now, int timeZone) => (now + timeZone + MONDAY_TO_EPOCH - TIME_OF_DAY) % time.SECS_PER_WEEK;
}
