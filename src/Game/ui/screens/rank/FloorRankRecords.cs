public static partial class ProtoC
{
    [Record]
    public partial class FloorRankData
    {
        public string id;
        public int floor;
        public byte type; // DIFFICULTY_TYPE
        public int sendTime;
        public UTF8String nickname;
        public int userID;
        public int charIndex;
        public int world;
        public byte card;
    }

    [Record]
    public partial class GlobalFloorRankData
    {
        public byte areaID; // SERVER_INDEX
        public int world;
        public byte type; // DIFFICULTY_TYPE
        public int floor;
        public int sendTime;
        public int userID;
        public int charIndex;
        public byte card;
        public UTF8String nickname;
        public string id;
    }

    public enum SERVER_INDEX : byte
    {
        ASIA,
        AMERICA,
        EUROPE,
    }
}
