using LocalServer.Game.Conversations;

namespace LocalServer.Game;

/// <summary>
/// The current run of an activity. Activities restart when their duration has passed, so there always is one. An update can make
/// the current run longer, but never shorter than it was at its start, because players would lose their progress in it.
/// </summary>
/// <param name="End">The run's last second.</param>
public sealed record ActivityRun(ActivityInfo Info, int Start, int End)
{
    public ActivityInfo.BODY Body => Info.body;

    public static List<ActivityRun> All(GameServer game) =>
    [
        .. from info in ActivityInfoReader.getInstance().getAllItem().Values
           where info.startTime <= game.Clock.Now
           select Find(game, info),
    ];

    public static List<ActivityRun> All(GameServer game, ACTIVITY_TYPE type) => All(game).FindAll(run => run.Info.type == (byte)type);

    /// <summary>Refuses the request unless an activity of the type runs under that id.</summary>
    public static ActivityRun Need(GameServer game, long id, ACTIVITY_TYPE type) =>
        All(game, type).Find(run => run.Info.id == id) ?? throw new Refusal();

    public Activity Describe() => new() { id = Info.id, index = Info.id, world = GameServer.WorldID, startTime = Start, endTime = End };

    /// <summary>All runs are kept: the machine's date may be wrong now.</summary>
    private static ActivityRun Find(GameServer game, ActivityInfo info)
    {
        var (now, runs) = (game.Clock.Now, game.Section<ActivityRuns>().runs);
        var run = runs.FindAll(run => run.id == info.id && run.start >= info.startTime && run.start <= now).MaxBy(run => run.start)
            ?? Begin(FindFirstStart(game, info));
        // Not stored, so that a duration that was too long by mistake can be corrected.
        var end = Math.Max(run.end, run.start + info.duration);
        if (end <= now)
        {
            run = Begin(now - ((now - end) % info.duration));
            end = run.end;
        }
        return new(info, run.start, end - 1);

        ActivityRuns.Run Begin(int start)
        {
            runs.Add(new() { id = info.id, start = start, end = start + info.duration });
            return runs[^1];
        }
    }

    /// <summary>
    /// Earlier versions stored no runs, but each player's lottery boards with the start of theirs. Activities with the same times
    /// run side by side.
    /// </summary>
    private static int FindFirstStart(GameServer game, ActivityInfo info) =>
    (
        from player in game.AllPlayers
        from known in player.User.Section<LeTouBoards>().runs
        where known.start >= info.startTime && known.start <= game.Clock.Now
        let lottery = ActivityInfoReader.getInstance().getItem(known.board.activityID)
        where (lottery?.startTime, lottery?.duration) == (info.startTime, info.duration)
        select known.start
    ).Append(info.startTime).Max();
}

[Record]
public sealed partial class ActivityRuns
{
    public List<Run> runs = [];

    [Record]
    public sealed partial class Run
    {
        public ushort id;
        public int start;
        public int end; // as planned at the start
    }
}
