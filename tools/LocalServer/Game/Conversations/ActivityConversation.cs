namespace LocalServer.Game.Conversations;

[Conversation]
public static class ActivityConversation
{
    public static P_SC_LoadActivity_Ack LoadActivity(Player player, P_CS_LoadActivity_Req _) =>
        new() { passActivityData = player.Section<PassActivityData>(), activityList = Describe(player.Game) };

    /// <summary>New runs start at midnight, and so do the shops' periods: with the list, the client loads all stock again.</summary>
    public static void SendActivities(DayStarted day) =>
        day.Player.Send(new P_SC_ActivityInfo_Ntf { activityList = Describe(day.Player.Game) });

    private static List<Activity> Describe(GameServer game) => ActivityRun.All(game).ConvertAll(run => run.Describe());
}
