namespace LocalServer.Game;

/// <summary>How often a counter is reset.</summary>
public enum Period
{
    Day,
    Week,
    Month,
    Ever,
}

/// <summary>A user's counters, such as today's free revivals. The client mirrors them as its periodic records.</summary>
public sealed partial class Counters(User user)
{
    /// <param name="custom">Distinguishes counters of one type, for example by shop id.</param>
    public int Get(Period period, DAILY_TYPE type, uint custom = 0) => All(period).Find(Matching(type, custom))?.value ?? 0;

    public void Add(Period period, DAILY_TYPE type, uint custom = 0, int amount = 1)
    {
        var record = All(period).FindOrAdd(Matching(type, custom), () => new DailyRecord { type = (byte)type, custom = custom });
        record.value = (ushort)Math.Clamp(record.value + amount, 0, ushort.MaxValue);
        record.lastUpdateTime = user.Game.Clock.Now;
        if (!IsReported(record))
            return;
        user.Send(period switch
        {
            Period.Day => new P_SC_UpdateDailyRecord_Ntf { dailyRecord = record },
            Period.Week => new P_SC_UpdateWeeklyRecord_Ntf { weeklyRecord = record },
            Period.Month => new P_SC_UpdateMonthlyRecord_Ntf { monthlyRecord = record },
            _ => new P_SC_UpdateOnelyRecord_Ntf { onelyRecord = record },
        });
    }

    /// <summary>The counters of the current period that the client mirrors.</summary>
    public List<DailyRecord> Reported(Period period) => All(period).FindAll(IsReported);

    /// <summary>The counters of the current period; those of other periods are dropped.</summary>
    public List<DailyRecord> All(Period period)
    {
        var (stored, clock) = (user.Section<Stored>(), user.Game.Clock);
        switch (period)
        {
            case Period.Day:
                stored.day.RemoveAll(record => !clock.IsToday(record.lastUpdateTime));
                return stored.day;
            case Period.Week:
                stored.week.RemoveAll(record => !clock.IsThisWeek(record.lastUpdateTime));
                return stored.week;
            case Period.Month:
                stored.month.RemoveAll(record => !clock.IsThisMonth(record.lastUpdateTime));
                return stored.month;
            default:
                return stored.ever;
        }
    }

    private static Predicate<DailyRecord> Matching(DAILY_TYPE type, uint custom) =>
        record => record.type == (byte)type && record.custom == custom;

    /// <summary>A plain server doesn't tell when it has stocked a shop.</summary>
    private bool IsReported(DailyRecord record) => !user.Game.IsPlain || record.type != (byte)DAILY_TYPE.DT_SHOP_REFRESH;

    [Record]
    internal sealed partial class Stored
    {
        public List<DailyRecord> day = [];
        public List<DailyRecord> week = [];
        public List<DailyRecord> month = [];
        public List<DailyRecord> ever = [];
    }
}
