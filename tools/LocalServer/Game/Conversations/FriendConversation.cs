using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class FriendConversation
{
    [Pending]
    public static P_SC_LoadFriend_Ack LoadFriend(Player player, P_CS_LoadFriend_Req _) => new();
}
