using brav.vrk.account;

namespace brav.vrk.chat;

/// <summary>The chat channels and the black list.</summary>
[Pending]
public sealed class ChatControl(Account owner)
{
    public Account owner { get; } = owner;

    public void receiveChatInfo(ChatInfo info) { }

    public void removeGuildMemberChatInfo(int userID) { }

    public bool shouldShowChat() => false;

    public List<ChatInfo> getWorldChatInfo() => [];

    public bool inBlackList(ChatUser user) => false;

    public bool inBlackListByUserID(uint userID) => false;

    public bool hasFriendNew() => false;

    public bool hasStrangerNew() => false;
}
