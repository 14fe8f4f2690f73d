using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class ChipConversation
{
    [Pending]
    public static P_SC_GetChipData_Ack GetChipData(Player player, P_CS_GetChipData_Req _) => new();
}
