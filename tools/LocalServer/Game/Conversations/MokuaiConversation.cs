using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class MokuaiConversation
{
    [Pending]
    public static P_SC_LoadMokuai_Ack LoadMokuai(Player player, P_CS_LoadMokuai_Req _) => new();
}
