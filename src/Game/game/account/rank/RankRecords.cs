public static partial class ProtoC
{
    [Record]
    public partial class HistoryRankData
    {
        public int userID;
        /// <summary>
        /// Names the ranked hero together with userID. QueryRankUserCommand takes the same pair,
        /// but its user id is a uint.
        /// </summary>
        public byte characterIndex;
        public UTF8String nickname;
        public int usedTime;
        public int checkPoint;
        public byte subID;
        public byte card;
        public int sendTime;
    }

    /// <summary>A new result for the endless rankings. No message of the client carries it.</summary>
    [Record]
    public partial class UpdateRankData
    {
        public int checkPoint;
        public byte subID;
        /// <summary>
        /// A plain string here, while the ranking rows of this class hold a UTF8String.
        /// </summary>
        public string nickname;
        public int userID;
        public byte charIndex;
        public byte weaponType;
        public byte card;
        public int usedTime;
        public int world;
    }

    [Record]
    public partial class LevelRankData
    {
        /// <summary>
        /// Both GetLevelRankCommand and GetWeaponRankCommand deliver these rows, so what they are
        /// ranked by depends on the command that loaded them.
        /// </summary>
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
