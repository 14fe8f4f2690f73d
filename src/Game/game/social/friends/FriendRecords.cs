public static partial class ProtoC
{
    [Record]
    public partial class FriendDesc
    {
        public ulong userID;
        public byte index; // the character shown
        public byte state; // 0 offline
        public List<FriendCharacterDesc> characterList;
        [OnlyUnless(nameof(state), 0)] public byte currentIndex; // the character in play
    }

    [Record]
    public partial class FriendCharacterDesc
    {
        public byte index;
        public UTF8String nickname;
        public short level;
        public int achievementStarNum;
    }
}
