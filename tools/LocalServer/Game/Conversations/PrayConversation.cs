using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class PrayConversation
{
    [Pending]
    public static P_SC_GetPrayPoint_Ack GetPrayPoint(Player player, P_CS_GetPrayPoint_Req _) =>
        new() { datas = [.. new int[TalentTreeInfoReader.getInstance().getAllItem().Count + 1]] };

    [Pending]
    public static P_SC_GetPrayList_Ack GetPrayList(Player player, P_CS_GetPrayList_Req _) => new();
}
