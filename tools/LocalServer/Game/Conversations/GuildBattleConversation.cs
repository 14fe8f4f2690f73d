using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class GuildBattleConversation
{
    [Pending]
    public static P_SC_GetGuildScore_Ack GetGuildScore(Player player, P_CS_GetGuildScore_Req _) => new();

    [Pending]
    public static P_SC_GetPresonScore_Ack GetPresonScore(Player player, P_CS_GetPresonScore_Req _) => new();
}
