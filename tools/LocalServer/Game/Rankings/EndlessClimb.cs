namespace LocalServer.Game;

/// <summary>A user's progress in endless mode. The challenges are played on the same floors, so their passes count too.</summary>
[Record]
public sealed partial class EndlessClimb
{
    public EndlessInstanceData thisWeek = new();
    public int thisWeekTime; // of the latest pass; 0 for none
    public EndlessInstanceData lastWeek = new(); // the latest finished week that had a pass
    public int lastWeekTime;
    public bool isRewardWaiting;
    public EndlessInstanceData best = new();
    public List<PassData> passes = [];

    /// <summary>Returns the user's section, after closing a week that has ended.</summary>
    public static EndlessClimb Of(User user)
    {
        var (climb, now) = (user.Section<EndlessClimb>(), user.Game.Clock.Now);
        (climb.thisWeekTime, climb.lastWeekTime) = (Math.Min(climb.thisWeekTime, now), Math.Min(climb.lastWeekTime, now));
        if (climb.thisWeekTime != 0 && climb.thisWeekTime < user.Game.Clock.StartOfWeek)
            climb.CloseWeek();
        return climb;
    }

    public PassData? FindPass(int checkPoint) => passes.Find(pass => pass.checkPoint == checkPoint);

    /// <summary>While a reward waits, the client expects the week that earned it as the current progress.</summary>
    public EndlessData Describe() => new()
    {
        currentData = isRewardWaiting ? lastWeek : thisWeek,
        lastPassTime = isRewardWaiting || thisWeekTime == 0 ? lastWeekTime : thisWeekTime,
        weekData = lastWeek,
        weekTime = lastWeekTime,
        maxData = best,
        isTakeReward = !isRewardWaiting,
    };

    public void Add(P_CS_PassEndless_Ntf result, int now)
    {
        var reached = result.endlessdata;
        (thisWeek, thisWeekTime, best) = (Further(thisWeek, reached), now, Further(best, reached));
        if (!EndlessInfoReader.getInstance().isComplete(reached))
            return;

        var pass = passes.FindOrAdd(
            known => known.checkPoint == reached.checkPoint,
            () => new PassData { checkPoint = reached.checkPoint, usedTime = int.MaxValue });
        pass.usedTime = Math.Min(pass.usedTime, (int)result.useTime);
        if (result.weaponRankType == result.weaponType)
            pass.useWeapon |= 1 << result.weaponType;
    }

    private static EndlessInstanceData Further(EndlessInstanceData a, EndlessInstanceData b) =>
        (a.checkPoint, a.subItem).CompareTo((b.checkPoint, b.subItem)) >= 0 ? a : b;

    /// <summary>Of two unclaimed weeks, the better one is paid.</summary>
    private void CloseWeek()
    {
        (lastWeek, lastWeekTime) = (isRewardWaiting ? Further(lastWeek, thisWeek) : thisWeek, thisWeekTime);
        (thisWeek, thisWeekTime, isRewardWaiting) = (new(), 0, true);
    }
}
