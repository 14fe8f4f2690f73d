namespace LocalServer.Game.Conversations;

/// <summary>A player is locked until the last battle's results are applied. Here that happens before the next battle starts.</summary>
[Conversation]
public static class PlayerLockConversation
{
    public static P_BC_Unlock_Ntf Refresh(Player player, P_CB_RefreshUnlock_Ntf _) => new();

    public static P_BC_DebugUnlock_Ack Unlock(Player player, P_CB_DebugUnlock_Req _)
    {
        player.Send(new P_BC_Unlock_Ntf());
        return new();
    }
}
