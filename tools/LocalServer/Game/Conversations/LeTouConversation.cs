using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class LeTouConversation
{
    [Pending]
    public static P_SC_GetLeTouData_Ack GetLeTouData(Player player, P_CS_GetLeTouData_Req _) => new();
}
