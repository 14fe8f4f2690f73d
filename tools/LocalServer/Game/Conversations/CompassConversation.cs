namespace LocalServer.Game.Conversations;

/// <summary>The compass is battle state. The server only counts and limits the daily gem reverts.</summary>
[Conversation]
public static class CompassConversation
{
    /// <summary>Changes a revert beyond the allowance into keeping the gem, which also closes the player's screen.</summary>
    public static void LimitTakeBacks(ActionOffered offered)
    {
        if (IsTakeBack(offered.Action) && !HasTakeBackLeft(offered.Seat.Player))
            offered.Action.body.gemRevert.isRevert = false;
    }

    public static void CountTakeBack(ActionTaken taken)
    {
        if (IsTakeBack(taken.Action))
            FloorCosts.UseDaily(taken.Seat.Player, DAILY_TYPE.DT_TAOISM_REVERT_COUNT);
    }

    private static bool IsTakeBack(ProtoC.Action action) => action.type == (byte)ActionType.AT_GEM_REVERT && action.body.gemRevert.isRevert;

    private static bool HasTakeBackLeft(Player player)
    {
        var allowance = MonthCardConversation.HasMonthCard(player) ? Settings.taoism_revert_count_VIP : Settings.taoism_revert_count;
        return player.User.Counters.Get(Period.Day, DAILY_TYPE.DT_TAOISM_REVERT_COUNT) < allowance;
    }
}
