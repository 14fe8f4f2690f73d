using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class GuildDataConversation
{
    [Pending]
    public static P_SC_GetSelfGuildData_Ack GetSelfGuildData(Player player, P_CS_GetSelfGuildData_Req _) =>
        new() { guildCash = player.Wallet[CHARACTER_CASH_TYPE.CCT_GUILDCASH] };
}
