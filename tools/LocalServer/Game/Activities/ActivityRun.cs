namespace LocalServer.Game;

/// <summary>The current run of an activity. Activities restart when their duration has passed, so there always is one.</summary>
public sealed record ActivityRun(ActivityInfo Info, int Start)
{
    public ActivityInfo.BODY Body => Info.body;

    /// <summary>The run's last second.</summary>
    public int End => Start + Info.duration - 1;

    public static List<ActivityRun> All(GameServer game) =>
    [
        .. from info in ActivityInfoReader.getInstance().getAllItem().Values
           let age = game.Clock.Now - info.startTime
           where age >= 0
           select new ActivityRun(info, game.Clock.Now - (age % info.duration)),
    ];

    public static List<ActivityRun> All(GameServer game, ACTIVITY_TYPE type) => All(game).FindAll(run => run.Info.type == (byte)type);

    /// <summary>Refuses the request unless an activity of the type runs under that id.</summary>
    public static ActivityRun Need(GameServer game, long id, ACTIVITY_TYPE type) =>
        All(game, type).Find(run => run.Info.id == id) ?? throw new Refusal();

    public Activity Describe() => new() { id = Info.id, index = Info.id, world = GameServer.WorldID, startTime = Start, endTime = End };
}
