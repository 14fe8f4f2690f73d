namespace LocalServer.Game.Conversations;

[Conversation]
public static class ActivityConversation
{
    public static P_SC_LoadActivity_Ack LoadActivity(Player player, P_CS_LoadActivity_Req _)
    {
        player.Connection!.Memory<Told>().Day = player.Game.Clock.StartOfDay;
        return new() { passActivityData = player.Section<PassActivityData>(), activityList = Describe(player.Game) };
    }

    /// <summary>The runs of the sample activities begin at midnight, and so do the lotteries' daily limits.</summary>
    public static void StartDay(SecondPassed tick)
    {
        var today = tick.Game.Clock.StartOfDay;
        foreach (var player in tick.Game.OnlinePlayers)
        {
            var told = player.Connection!.Memory<Told>();
            if (told.Day is not { } day || day == today)
                continue;
            told.Day = today;
            if (ActivityRun.All(tick.Game).Exists(run => run.Start > day))
                player.Send(new P_SC_ActivityInfo_Ntf { activityList = Describe(tick.Game) });

            // The client doesn't reset these by itself.
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_ACTIVITY_LOTTERY_COUNT, amount: 0);
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_LETOU_COUNT, amount: 0);
        }
    }

    private static List<Activity> Describe(GameServer game) => ActivityRun.All(game).ConvertAll(run => run.Describe());

    private sealed class Told
    {
        /// <summary>When the day began on which the client's list was last checked; null before it has loaded the list.</summary>
        public int? Day { get; set; }
    }
}
