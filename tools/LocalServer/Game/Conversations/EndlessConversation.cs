using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class EndlessConversation
{
    [Pending]
    public static P_SC_GetEndlessData_Ack GetEndlessData(Player player, P_CS_GetEndlessData_Req _) =>
        new() { data = new() { currentData = new(), weekData = new(), maxData = new() } };
}
