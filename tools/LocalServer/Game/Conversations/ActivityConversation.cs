namespace LocalServer.Game.Conversations;

[Conversation]
public static class ActivityConversation
{
    public static P_SC_LoadActivity_Ack LoadActivity(Player player, P_CS_LoadActivity_Req _) =>
        new() { passActivityData = player.Section<PassActivityData>(), activityList = Describe(player.Game) };

    /// <summary>The runs of the sample activities start at midnight.</summary>
    public static void SendNewRuns(DayStarted day)
    {
        var game = day.Player.Game;
        if (ActivityRun.All(game).Exists(run => run.Start > day.PreviousDay))
            day.Player.Send(new P_SC_ActivityInfo_Ntf { activityList = Describe(game) });
    }

    private static List<Activity> Describe(GameServer game) => ActivityRun.All(game).ConvertAll(run => run.Describe());
}
