public static partial class ProtoC
{
    public partial class ChatUser
    {
        public void copyFrom(ChatUser other) => (userID, characterIndex, nickname) = (other.userID, other.characterIndex, other.nickname);

        public void initFromFriendDesc(FriendDesc friend) =>
            (userID, characterIndex, nickname) = ((uint)friend.userID, friend.currentIndex, friend.name);
    }

    public partial class ChatInfo
    {
        /// <summary>Orders the oldest message first.</summary>
        public static int compare(ChatInfo a, ChatInfo b) => a.time.CompareTo(b.time);
    }
}
