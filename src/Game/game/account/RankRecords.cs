public static partial class ProtoC
{
    [Record]
    public partial class HistoryRankData
    {
        public int userID;
        public byte characterIndex;
        public UTF8String nickname;
        public int usedTime;
        public int checkPoint;
        /// <summary>
        /// Only this field sets the record apart from LevelRankData, which has weaponType in its
        /// place. Both are bytes, so the types won't reveal a mix-up of the two records.
        /// </summary>
        public byte subID;
        public byte card;
        public int sendTime;
    }

    [Record]
    public partial class LevelRankData
    {
        public int userID;
        public byte characterIndex;
        public UTF8String nickname;
        public int usedTime;
        public int checkPoint;
        public byte weaponType;
        public byte card;
        public int sendTime;
    }
}
