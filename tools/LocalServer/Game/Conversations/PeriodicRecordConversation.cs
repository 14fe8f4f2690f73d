/*
 * Answers the client's requests for its periodic counters, each with what the user's Counters
 * report for one period, and touches some daily counters again when a day starts.
 */
using static ProtoC.DAILY_TYPE;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class PeriodicRecordConversation
{
    /// <summary>The daily counters that the client reads without checking their date.</summary>
    private static readonly DAILY_TYPE[] UndatedCounters = [DT_ACTIVITY_LOTTERY_COUNT, DT_LETOU_COUNT, DT_WORD_CHAT, DT_TAOISM_REVERT_COUNT];

    public static P_SC_LoadDailyData_Ack LoadDailyData(Player player, P_CS_LoadDailyData_Req _) =>
        new() { dailyRecordList = player.User.Counters.Reported(Period.Day) };

    public static P_SC_LoadWeeklyData_Ack LoadWeeklyData(Player player, P_CS_LoadWeeklyData_Req _) =>
        new() { weeklyRecordList = player.User.Counters.Reported(Period.Week) };

    public static P_SC_LoadMonthlyData_Ack LoadMonthlyData(Player player, P_CS_LoadMonthlyData_Req _) =>
        new() { monthlyRecordList = player.User.Counters.Reported(Period.Month) };

    public static P_SC_LoadOnelyData_Ack LoadOnelyData(Player player, P_CS_LoadOnelyData_Req _) =>
        new() { onelyRecordList = player.User.Counters.Reported(Period.Ever) };

    /// <summary>
    /// Runs at the start of a player's day. The client doesn't check the date of these types, so
    /// without this it could go on using the previous day's counts.
    /// </summary>
    public static void ResendCounters(DayStarted day)
    {
        // An amount of 0 counts nothing, so a counter that has already grown today keeps its
        // value.
        foreach (var type in UndatedCounters)
            day.Player.User.Counters.Add(Period.Day, type, amount: 0);
    }
}
