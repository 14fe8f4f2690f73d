using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class AchievementConversation
{
    [Pending]
    public static P_SC_LoadAchievementInfo_Ack LoadAchievementInfo(Player player, P_CS_LoadAchievementInfo_Req _) => new();
}
