namespace LocalServer.Game;

/// <summary>The daily limit on the draws of a lottery.</summary>
public static class DailyDraws
{
    private const int ManyDraws = 10;

    /// <summary>Counts the draws of a request against the daily limit, and returns their number.</summary>
    /// <param name="type">0 for one draw, 1 for ten.</param>
    public static int CountDraws(this User user, DAILY_TYPE counter, byte type)
    {
        var draws = type == 0 ? 1 : ManyDraws;
        Refusal.If(type > 1 || user.Counters.Get(Period.Day, counter) + draws > Settings.max_activity_lottery);
        user.Counters.Add(Period.Day, counter, amount: draws);
        return draws;
    }
}
