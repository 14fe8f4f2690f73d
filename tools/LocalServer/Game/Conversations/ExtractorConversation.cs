using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class ExtractorConversation
{
    [Pending]
    public static P_SC_GetExtractorData_Ack GetExtractorData(Player player, P_CS_GetExtractorData_Req _) =>
        new() { data = new() };
}
