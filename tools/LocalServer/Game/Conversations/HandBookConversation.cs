using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class HandBookConversation
{
    [Pending]
    public static P_SC_GetHandBookData_Ack GetHandBookData(Player player, P_CS_GetHandBookData_Req _) => new();
}
