/*
 * Checks calendar arithmetic, duration texts and cached date texts of the game clock. The
 * constructor sets the clock and its zone before each case, and local turns readable local times
 * into the Unix seconds that the clock works with.
 */
using brav;

namespace Game.Tests.core;

public class TimeTests : GameFixture
{
    /// <summary>
    /// Eight hours in seconds.
    /// </summary>
    private const int ZONE = 28_800;

    /// <summary>
    /// Runs after the constructor of GameFixture, so each case starts at 10:00 local time, which is
    /// 02:00 UTC.
    /// </summary>
    public TimeTests() => time.reset(local("2024-03-15 10:00"), ZONE);

    /// <summary>
    /// Weeks begin on Monday. Sunday 17 March therefore still belongs to the week of 11 March.
    /// </summary>
    [Theory]
    [InlineData("2024-03-15 10:00", "2024-03-15 00:00", "2024-03-11 00:00", "2024-03-01 00:00", "2024-04-01 00:00")]
    [InlineData("2024-03-17 23:00", "2024-03-17 00:00", "2024-03-11 00:00", "2024-03-01 00:00", "2024-04-01 00:00")]
    [InlineData("2024-03-11 00:00", "2024-03-11 00:00", "2024-03-11 00:00", "2024-03-01 00:00", "2024-04-01 00:00")]
    [InlineData("2024-01-16 10:00", "2024-01-16 00:00", "2024-01-15 00:00", "2024-01-01 00:00", "2024-02-01 00:00")]
    [InlineData("2024-12-31 23:00", "2024-12-31 00:00", "2024-12-30 00:00", "2024-12-01 00:00", "2025-01-01 00:00")]
    public void Days_weeks_and_months_begin_in_the_time_zone_of_the_server(string at, string day, string week, string month, string next)
    {
        var t = local(at);
        Assert.Equal(
            [local(day), local(week), local(month), local(next)],
            [time.beginOfDay(t), time.beginOfWeek(t), time.beginOfMonth(t), time.beginOfNextMonth(t)]);
        // Sunday is 0 in DayOfWeek but the last day here, six days after Monday.
        Assert.Equal(local(week) + 6 * time.SECS_PER_DAY, time.dayByDayOfWeek(t, DayOfWeek.Sunday));
        Assert.Equal(local(week), time.dayByDayOfWeek(t, DayOfWeek.Monday));
    }

    /// <summary>
    /// A negative duration counts as zero. 90,061 seconds are one day of 86,400 and 3,661 more,
    /// hence 1天 and 01:01:01.
    /// </summary>
    [Theory]
    [InlineData(-5, "00:00:00")]
    [InlineData(3_661, "01:01:01")]
    [InlineData(90_061, "1天01:01:01")]
    public void A_duration_is_formatted_as_days_and_clock_time(int seconds, string expected) =>
        Assert.Equal(expected, time.toLeftTime(seconds));

    [Theory]
    [InlineData(-60, "<1小时", "00:00:00")]
    [InlineData(1_800, "<1小时", "00:30:00")]
    [InlineData(3_725, "1小时", "01:02:05")]
    [InlineData(2 * 86_400 + 3 * 3_600, "2天3小时", "2天3小时")]
    public void The_remaining_time_is_formatted_roughly_or_precisely(int seconds, string rough, string precise)
    {
        Assert.Equal(rough, time.getLeftTime(time.now() + seconds));
        Assert.Equal(precise, time.getPreciseLeftTime(time.now() + seconds));
    }

    [Fact]
    public void Formatted_texts_are_cached_by_time_and_format()
    {
        var t = local("2024-03-15 10:00");
        Assert.Equal("2024-03-15", time.toString(t, "yyyy-MM-dd"));
        // The same moment in another format must not return the text cached just before.
        Assert.Equal("10:00", time.toString(t, "HH:mm"));
        // This variant leaves out the zone: 10:00 local time is 02:00 UTC.
        Assert.Equal("02:00", time.toNoLimitString(t, "HH:mm"));
        // Two moments of one local day share one cached string.
        Assert.Same(time.toDateString(t, "MM/dd"), time.toDateString(t + 3_600, "MM/dd"));
        Assert.Equal("100:00:00", time.getTimeStr(360_000));
        // The result is midnight UTC of that date, without the zone offset.
        Assert.Equal(1_710_460_800, time.date2tamp(20240315));
    }

    private static int local(string text) => (int)((DateTime.Parse(text) - time.date1970).TotalSeconds - ZONE);
}
