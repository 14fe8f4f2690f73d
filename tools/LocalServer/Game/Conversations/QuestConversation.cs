using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class QuestConversation
{
    [Pending]
    public static P_SC_LoadQuestInfo_Ack LoadQuestInfo(Player player, P_CS_LoadQuestInfo_Req _) => new();
}
