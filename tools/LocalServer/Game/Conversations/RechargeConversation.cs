using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class RechargeConversation
{
    [Pending]
    public static P_SC_LoadActivityRechargeData_Ack LoadActivityRechargeData(Player player, P_CS_LoadActivityRechargeData_Req _) =>
        new();

    [Pending]
    public static P_SC_LoadRechargeCount_Ack LoadRechargeCount(Player player, P_CS_LoadRechargeCount_Req _) => new();

    [Pending]
    public static P_SC_LoadRechargeData_Ack LoadRechargeData(Player player, P_CS_LoadRechargeData_Req _) => new();
}
