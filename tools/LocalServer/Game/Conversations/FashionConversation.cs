using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class FashionConversation
{
    [Pending]
    public static P_SC_GetFashionData_Ack GetFashionData(Player player, P_CS_GetFashionData_Req _) => new();

    [Pending]
    public static P_SC_GetCurrentFashion_Ack GetCurrentFashion(Player player, P_CS_GetCurrentFashion_Req _) =>
        new() { equipFashionList = player.Progress.fashions };
}
