namespace LocalServer.Game.Conversations;

/// <summary>A character's hunter's knives grow back every day, up to a limit.</summary>
[Conversation]
public static class KnifeConversation
{
    private const int SecondsPerDay = 24 * 3600;

    public static P_SC_GetBopiData_Ack GetBopiData(Player player, P_CS_GetBopiData_Req _)
    {
        var config = GlobalConfigReader.getInstance();
        var (refill, progress, today) = (player.Section<KnifeRefill>(), player.Progress, player.Game.Clock.StartOfDay);
        var days = refill.day == 0 ? 1 : (today - refill.day) / SecondsPerDay;
        if (days > 0 && progress.bopiCount < config.bopi_max_count)
            SetCount(player, (int)Math.Min(progress.bopiCount + (days * config.bopi_recover_count), config.bopi_max_count));
        refill.day = today;
        return new() { count = progress.bopiCount, takeTime = today };
    }

    /// <summary>Knives from a shop may exceed the daily limit.</summary>
    public static void GrantKnives(RewardGranting granting)
    {
        if (granting.Type != REWARD_TYPE.RT_BOPICUNT)
            return;
        SetCount(granting.Player, granting.Player.Progress.bopiCount + granting.Count);
        granting.Accept();
    }

    private static void SetCount(Player player, int count)
    {
        player.Progress.bopiCount = count;
        player.Act(ActionType.AT_SERVER_UPDATE_UNIT_BOPI_COUNT, new ProtoC.Action.BODY.ServerUpdateUnitBopiCount { times = (uint)count });
    }
}

[Record]
public sealed partial class KnifeRefill
{
    /// <summary>The start of the day of the last refill.</summary>
    public int day;
}
