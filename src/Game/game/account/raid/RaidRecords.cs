public static partial class ProtoC
{
    /// <summary>The levels of a team raid whose rewards were taken.</summary>
    [Record]
    public partial class MPRaidData
    {
        public int instanceID;
        public List<MPRaidDetailData> dataList;
    }

    [Record]
    public partial class MPRaidDetailData
    {
        public int level;
        public int takeTime;
    }

    /// <summary>How far a player got in a raid.</summary>
    [Record]
    public partial class QueryResult
    {
        public int userID;
        public int maxLevel; // -1 for none
    }

    public partial class QueryResult
    {
        public bool canPlay(int level) => level <= maxLevel + 1;
    }
}
