using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class MailConversation
{
    [Pending]
    public static P_SC_GetMailList_Ack GetMailList(Player player, P_CS_GetMailList_Req _) => new();
}
