namespace brav.vrk.guild;

/// <summary>The weekly guild battle. Its times are in seconds from the start of the week.</summary>
public readonly record struct GuildBattleSchedule(ActivityInfo.BODY.GuildBattle info)
{
    /// <summary>When the rankings are reset.</summary>
    public int refreshTime => toSeconds(info.reflashRankTime);

    /// <summary>When the rankings are final and rewards can be claimed.</summary>
    public int settleTime => toSeconds(info.rankCalcTime);

    public int broadcastTime => toSeconds(info.broadcastTime);

    public CostDetail? cost => info.costs.Count > 0 ? info.costs[0] : null;

    /// <summary>Returns null unless the activity table has exactly one guild battle.</summary>
    public static GuildBattleSchedule? find() =>
        ActivityInfoReader.getInstance().getInfoListByType((byte)ACTIVITY_TYPE.AT_GUILDBATTLE) is [var row] ? new(row.body.guildBattle) : null;

    public bool isOpenAt(int seconds) => toSeconds(info.startTime) <= seconds && seconds <= toSeconds(info.endTime);

    /// <summary>Rewards can be claimed from the settlement, across the end of the week, until the refresh.</summary>
    public bool isSettledAt(int seconds) => seconds < refreshTime || seconds >= settleTime;

    private int toSeconds(PyxoArray<int> hourAndMinute) =>
        time.getTimeStamp(Math.Max(0, info.weekTime - 1) * time.SECS_PER_DAY, hourAndMinute[0], hourAndMinute[1], second: 0);
}
