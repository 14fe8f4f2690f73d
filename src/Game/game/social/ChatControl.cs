using brav.vrk.account;

namespace brav.vrk.chat;

/// <summary>The chat channels and the black list.</summary>
[Pending]
public sealed class ChatControl(Account owner)
{
    public Account owner { get; } = owner;

    public void receiveChatInfo(ChatInfo info) { }

    public void removeGuildMemberChatInfo(int userID) { }
}
