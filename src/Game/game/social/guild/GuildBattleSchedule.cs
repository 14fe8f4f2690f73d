namespace brav.vrk.guild;

/// <summary>The weekly guild battle. Its times are in seconds from the start of the week, and may lie beyond its end.</summary>
public readonly record struct GuildBattleSchedule(ActivityInfo.BODY.GuildBattle info)
{
    /// <summary>When the rankings are reset.</summary>
    public int refreshTime => toSeconds(info.reflashRankTime);

    /// <summary>When the rankings are final and rewards can be claimed.</summary>
    public int settleTime => toSecondsAfterStart(info.rankCalcTime);

    public int broadcastTime => toSeconds(info.broadcastTime);

    public CostDetail? cost => info.costs.Count > 0 ? info.costs[0] : null;

    private int startTime => toSeconds(info.startTime);

    /// <summary>Returns null unless the activity table has exactly one guild battle.</summary>
    public static GuildBattleSchedule? find() =>
        ActivityInfoReader.getInstance().getInfoListByType((byte)ACTIVITY_TYPE.AT_GUILDBATTLE) is [var row] ? new(row.body.guildBattle) : null;

    public bool isOpenAt(int seconds) => passedSince(startTime, seconds) <= toSecondsAfterStart(info.endTime) - startTime;

    /// <summary>Rewards can be claimed from the settlement, across the end of the week, until the refresh.</summary>
    public bool isSettledAt(int seconds) => passedSince(refreshTime, seconds) >= settleTime - refreshTime;

    /// <summary>Whether the end or the settlement is after midnight: its time of day is then before that of the start.</summary>
    public bool isOnNextDay(PyxoArray<int> hourAndMinute) => toSeconds(hourAndMinute) < startTime;

    private static int passedSince(int start, int seconds) => (seconds - start + time.SECS_PER_WEEK) % time.SECS_PER_WEEK;

    private int toSecondsAfterStart(PyxoArray<int> hourAndMinute) =>
        toSeconds(hourAndMinute) + (isOnNextDay(hourAndMinute) ? time.SECS_PER_DAY : 0);

    private int toSeconds(PyxoArray<int> hourAndMinute) =>
        time.getTimeStamp(Math.Max(0, info.weekTime - 1) * time.SECS_PER_DAY, hourAndMinute[0], hourAndMinute[1], second: 0);
}
