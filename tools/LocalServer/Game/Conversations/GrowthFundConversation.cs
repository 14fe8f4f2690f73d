using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class GrowthFundConversation
{
    [Pending]
    public static P_SC_LoadGrowthFundData_Ack LoadGrowthFundData(Player player, P_CS_LoadGrowthFundData_Req _) => new();

    [Pending]
    public static P_SC_GetBuyGrowthFundData_Ack GetBuyGrowthFundData(Player player, P_CS_GetBuyGrowthFundData_Req _) => new();
}
