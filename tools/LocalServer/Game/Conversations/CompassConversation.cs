namespace LocalServer.Game.Conversations;

/// <summary>The compass lives in the battle. The server only counts how many gems were taken back today.</summary>
[Conversation]
public static class CompassConversation
{
    public static void CountTakeBack(ActionTaken taken)
    {
        if (taken.Action.type == (byte)ActionType.AT_GEM_REVERT && taken.Action.body.gemRevert.isRevert)
            taken.Seat.Player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_TAOISM_REVERT_COUNT);
    }
}
