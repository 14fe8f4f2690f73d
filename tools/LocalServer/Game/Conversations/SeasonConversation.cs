using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class SeasonConversation
{
    [Pending]
    public static P_SC_LoadSeasonInfo_Ack LoadSeasonInfo(Player player, P_CS_LoadSeasonInfo_Req _) =>
        new() { card = player.Detail.card, level = 1 };
}
