namespace LocalServer.Game;

/// <summary>
/// A user's progress in endless mode. The challenges are played on the same floors, so their passes count too. Each week has
/// its own climb, which is paid once. Those of all weeks are kept: the machine's date may be wrong now.
/// </summary>
[Record]
public sealed partial class EndlessClimb
{
    // Stored by earlier versions, which knew only two weeks.
    public EndlessInstanceData thisWeek = new();
    public int thisWeekTime;
    public EndlessInstanceData lastWeek = new();
    public int lastWeekTime;
    public bool isRewardWaiting;

    public EndlessInstanceData best = new();
    public List<PassData> passes = [];
    public List<Week> weeks = [];

    public static EndlessClimb Of(User user)
    {
        var climb = user.Section<EndlessClimb>();
        climb.ConvertWeeks();
        return climb;
    }

    public PassData? FindPass(int checkPoint) => passes.Find(pass => pass.checkPoint == checkPoint);

    /// <summary>
    /// While a reward waits, the last week is the one that earned it. A week that was paid early, under a wrong date, also counts as the
    /// last one.
    /// </summary>
    public EndlessData Describe(ServerClock clock)
    {
        var unpaid = FindUnpaid(clock);
        var last = unpaid ?? weeks.FindAll(week => IsOver(week, clock) || (week.isPaid && clock.IsThisWeek(week.time))).MaxBy(week => week.time) ?? new();
        var current = weeks.Find(week => !week.isPaid && clock.IsThisWeek(week.time));
        return new()
        {
            currentData = current?.reached ?? new(),
            lastPassTime = (current ?? last).time,
            weekData = last.reached,
            weekTime = last.time,
            maxData = best,
            isTakeReward = unpaid == null,
        };
    }

    /// <summary>Marks all weeks that are over as paid. Of several unpaid ones, only the best is paid.</summary>
    /// <returns>What the reward is for, or null if none is due.</returns>
    public EndlessInstanceData? TakeReward(ServerClock clock)
    {
        var unpaid = FindUnpaid(clock);
        weeks.FindAll(week => IsOver(week, clock)).ForEach(week => week.isPaid = true);
        return unpaid?.reached;
    }

    public void Add(P_CS_PassEndless_Ntf result, ServerClock clock)
    {
        var reached = result.endlessdata;

        // A week that was paid early, under a wrong date, is paid again only for what lies beyond.
        var week = weeks.FindOrAdd(
            week => clock.IsThisWeek(week.time) && !(week.isPaid && Further(week.reached, reached) != week.reached), () => new());
        (week.reached, week.time, best) = (Further(week.reached, reached), clock.Now, Further(best, reached));
        if (!EndlessInfoReader.getInstance().isComplete(reached))
            return;

        var pass = passes.FindOrAdd(
            known => known.checkPoint == reached.checkPoint,
            () => new PassData { checkPoint = reached.checkPoint, usedTime = int.MaxValue });
        pass.usedTime = Math.Min(pass.usedTime, (int)result.useTime);
        if (result.weaponRankType == result.weaponType)
            pass.useWeapon |= 1 << result.weaponType;
    }

    private static bool IsOver(Week week, ServerClock clock) => week.time < clock.StartOfWeek;

    private static EndlessInstanceData Further(EndlessInstanceData a, EndlessInstanceData b) =>
        (a.checkPoint, a.subItem).CompareTo((b.checkPoint, b.subItem)) >= 0 ? a : b;

    private Week? FindUnpaid(ServerClock clock) => weeks.FindAll(week => !week.isPaid && IsOver(week, clock))
        .MaxBy(week => (week.reached.checkPoint, week.reached.subItem));

    private void ConvertWeeks()
    {
        if (lastWeekTime != 0)
            weeks.Add(new() { reached = lastWeek, time = lastWeekTime, isPaid = !isRewardWaiting });
        if (thisWeekTime != 0)
            weeks.Add(new() { reached = thisWeek, time = thisWeekTime });
        (lastWeekTime, thisWeekTime) = (0, 0);
    }

    [Record]
    public sealed partial class Week
    {
        public EndlessInstanceData reached = new();
        public int time; // of the latest pass
        public bool isPaid;
    }
}
