using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class TalentConversation
{
    [Pending]
    public static P_SC_GetTalentData_Ack GetTalentData(Player player, P_CS_GetTalentData_Req _) =>
        new() { currentTreeIndex = -1 };
}
