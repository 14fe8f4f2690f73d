using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class ChatConversation
{
    [Pending]
    public static P_SC_LoadChatRecord_Ack LoadChatRecord(Player player, P_CS_LoadChatRecord_Req request) =>
        new() { type = request.type };

    [Pending]
    public static P_SC_GetBlackList_Ack GetBlackList(Player player, P_CS_GetBlackList_Req _) => new();
}
