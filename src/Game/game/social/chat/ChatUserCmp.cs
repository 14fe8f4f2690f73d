namespace brav.vrk.chat;

/// <summary>Compares chat users by their user id, whichever character they speak with.</summary>
public sealed class ChatUserCmp : IEqualityComparer<ChatUser>
{
    public static readonly ChatUserCmp Instance = new();

    public bool Equals(ChatUser? x, ChatUser? y) => x?.userID == y?.userID;

    public int GetHashCode(ChatUser obj) => (int)obj.userID;
}
