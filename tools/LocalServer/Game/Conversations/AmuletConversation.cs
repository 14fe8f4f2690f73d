using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class AmuletConversation
{
    [Pending]
    public static P_SC_GetAmuletData_Ack GetAmuletData(Player player, P_CS_GetAmuletData_Req _) => new() { lottery = new() };
}
