namespace LocalServer.Game.Conversations;

/// <summary>Receives the snapshot that a client makes for a player who joins its battle. One that comes too late is ignored.</summary>
[Conversation]
public static class BattleSaveConversation
{
    public static void Begin(Player player, P_CB_BattleSaveData_Ack head) => player.Seat?.Host.BeginSnapshot(player.Seat, head);

    /// <summary>Read by hand, because the client leaves out the character index.</summary>
    [Handles(CB_BATTLESAVEDATA_NTF)]
    public static void Append(Player player, Message message)
    {
        var chunk = message.read<TinyBinary>();
        var userID = BitConverter.ToInt64(message.TakeRest());
        player.Seat?.Host.AddToSnapshot(player.Seat, userID, chunk.m_buff);
    }
}
