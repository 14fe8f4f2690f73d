using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class MopanConversation
{
    [Pending]
    public static P_SC_LoadMopanPresetPlan_Ack LoadMopanPresetPlan(Player player, P_CS_LoadMopanPresetPlan_Req _) =>
        new() { currentIndex = byte.MaxValue };
}
