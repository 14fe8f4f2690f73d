using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class RaidConversation
{
    [Pending]
    public static P_SC_GetMpRaidData_Ack GetMpRaidData(Player player, P_CS_GetMpRaidData_Req _) => new();
}
