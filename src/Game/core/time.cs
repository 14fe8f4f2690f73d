namespace brav;

/// <summary>The time of the game world as the server sees it.</summary>
public static class time
{
    /// <summary>Today in the server's time zone, as "yyyy-MM-dd".</summary>
    [Pending]
    public static string nowDateString() =>
        DateTimeOffset.FromUnixTimeSeconds(Clock.getInstance().getTime()).ToOffset(TimeSpan.FromHours(8)).ToString("yyyy-MM-dd");
}
