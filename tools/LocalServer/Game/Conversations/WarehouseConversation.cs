using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class WarehouseConversation
{
    [Pending]
    public static P_SC_GetWarehouseData_Ack GetWarehouseData(Player player, P_CS_GetWarehouseData_Req _) => new();
}
