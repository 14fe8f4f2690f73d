public static partial class ProtoC
{
    [Record]
    public partial class HuntingInfo
    {
        public uint id;
        public LangText name;
        /// <summary>
        /// These are ids of reward groups, not of items, so each has to be looked up in
        /// RewardGroupInfo.
        /// </summary>
        [RowOf<RewardGroupInfo>] public List<int> normalPassRewardList;
        [RowOf<RewardGroupInfo>] public List<int> firstPassRewardList;
        public byte randomConfigIndex; // which of the day's floors
        public List<ConditionDetail> conditions;
        public List<ConditionDetail> finishConditions;
    }

    [Record]
    public partial class MPRaidInfo
    {
        public uint id;
        public LangText name;
        public string textureAssetPath;
        [RowOf<ConditionGroupInfo>] public uint openCondGrpID;
        /// <summary>
        /// A level row doesn't name its raid, so it can be found only through this list. A floor
        /// number alone doesn't identify a level; it takes the raid's id as well.
        /// </summary>
        public List<MPRaidLevelInfo> levels;
    }

    [Record]
    public partial class MPRaidLevelInfo
    {
        public uint floor;
        public LangText name;
        public ushort mapX;
        public ushort mapY;
        [RowOf<ConditionGroupInfo>] public uint passCondGrpID;
        [RowOf<ConditionGroupInfo>] public uint failCondGrpID;
        [RowOf<RewardGroupInfo>] public List<uint> rewards;
    }

    [Record]
    public partial class MPRaidRankInfo
    {
        public byte id;
        public LangText name;
        public byte priority;
        public byte levelCount; // places that are ranked
    }

    [Record]
    public partial class MPRaidResetInfo
    {
        public uint id;
        /// <summary>
        /// At least one cost is required, whereas the costs of a FashionInfo may be left empty.
        /// </summary>
        [Within(1)] public List<CostDetail> costs;
    }
}
