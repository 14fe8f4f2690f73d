public static partial class ProtoC
{
    /// <summary>A checkpoint of the endless mode.</summary>
    [Record]
    public partial class EndlessInfo
    {
        public uint id;
        public LangText name;
        public LangText desc;
        [SpriteName] public string icon;
        public PosInfo posInfo;
        public int floor;
        /// <summary>
        /// The numbers refer to rows of RewardGroupInfo, so a reward must be looked up there first.
        /// </summary>
        [RowOf<RewardGroupInfo>] public List<int> firstRewardList;
        [Within(1)] public List<WeekSubItem> subItems;
        public LangText openTime;
    }

    [Record]
    public partial class EndlessOpenConditionInfo
    {
        public uint id;
        public ConditionDetail condition;
    }

    [Record]
    public partial class EndlessFirstKillInfo
    {
        public uint id;
        public string name;
        /// <summary>
        /// Plain numbers here: unlike firstRewardList in EndlessInfo, no RowOf attribute ties them
        /// to a table.
        /// </summary>
        public List<int> rewardList;
    }

    [Record]
    public partial class EndlessWeekInfo
    {
        public uint id;
        public string name;
        /// <summary>
        /// Same element type as EndlessInfo.subItems, but without the Within(1) attribute that the
        /// other list carries.
        /// </summary>
        public List<WeekSubItem> subItems;
    }
}
