namespace LocalServer.Game.Conversations;

/// <summary>A player is locked until the last battle's results are applied. Here that happens before the next battle starts.</summary>
[Conversation]
public static class PlayerLockConversation
{
    /// <summary>Milliseconds that a plain server needs for the results. The hero has to be there when the notice comes.</summary>
    private const int Delay = 500;

    public static void Lock(HeroReady ready) => ready.Seat.Connection.Memory<Locked>().Since = ready.Seat.Host.Game.Clock.Uptime;

    public static void UnlockLate(SecondPassed tick)
    {
        var game = tick.Game;
        foreach (var player in game.OnlinePlayers.Where(player => game.IsPlain && player.Seat != null))
        {
            var locked = player.Connection!.Memory<Locked>();
            if (game.Clock.Uptime - locked.Since is not >= Delay)
                continue;
            locked.Since = null;
            player.UnlockHero();
        }
    }

    public static P_BC_Unlock_Ntf Refresh(Player player, P_CB_RefreshUnlock_Ntf _) => new();

    public static P_BC_DebugUnlock_Ack Unlock(Player player, P_CB_DebugUnlock_Req _)
    {
        player.Send(new P_BC_Unlock_Ntf());
        return new();
    }

    private sealed class Locked
    {
        /// <summary>The server's uptime; null once the player has been unlocked.</summary>
        public long? Since { get; set; }
    }
}
