using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class MonthCardConversation
{
    [Pending]
    public static P_SC_LoadRealMonthCardData_Ack LoadRealMonthCardData(Player player, P_CS_LoadRealMonthCardData_Req _) =>
        new();
}
