public static partial class ProtoC
{
    [Record]
    public partial class GuildBattleInfo
    {
        public uint id;
        [RowOf<ItemInfo>] public uint itemID;
        /// <summary>
        /// Points for one item before the time factor. In whole numbers, multiply by timePow before
        /// dividing by 100: 10 points at 150 give 15, while 150 / 100 first gives 1 and loses the
        /// bonus.
        /// </summary>
        public uint perItemPoint;
        public List<TimeInfo> timeInfoList;
    }

    [Record]
    public partial class TimeInfo
    {
        /// <summary>
        /// With 600 and 660, minutes 600 to 659 count and minute 660 doesn't, so a following window
        /// can start at 660 without overlapping.
        /// </summary>
        public List<uint> timeSpace; // start and end in minutes, the end excluded
        public uint timePow; // factor of the points in hundredths
    }

    [Record]
    public partial class GuildFirstRankRewardInfo
    {
        /// <summary>
        /// The place is the key, so each place has its own row and can be looked up directly.
        /// </summary>
        public uint id; // place
        public uint contribution;
        public uint mcash;
    }

    [Record]
    public partial class GuildSpeedRankRewardInfo
    {
        public uint id; // place
        public uint contribution;
    }

    [Record]
    public partial class GuildBattleGuildRewardInfo
    {
        public uint id;
        /// <summary>
        /// One row serves a whole range: 4 and 10 cover seven places. A lookup by place therefore
        /// has to search these ranges and can't use the id.
        /// </summary>
        public List<int> levels; // first and last place
        [RowOf<RewardGroupInfo>] public List<int> rewards;
    }

    [Record]
    public partial class GuildBattlePresonRewardInfo
    {
        public uint id;
        /// <summary>
        /// Read in the same way as the levels of GuildBattleGuildRewardInfo.
        /// </summary>
        public List<int> levels; // first and last place
        [RowOf<RewardGroupInfo>] public List<int> rewards;
    }

    [Record]
    public partial class GuildBattleFloorRewardInfo
    {
        public uint id;
        public List<FloorRewardList> itemList;
    }

    [Record]
    public partial class GuildBattleCharBaseInfo
    {
        public uint id;
        public uint level;
        public uint strength;
        public uint agile;
        public uint hp;
        public uint physique;
        public uint mp;
        public uint intellect;
    }

    [Record]
    public partial class GuildBattleTaoismCompassInnerInfo
    {
        public uint id;
        [RowOf<BuffInfo>] public uint buffID;
        public LangText name;
        [SpriteName] public string icon;
        public LangText desc;
        [RowOf<BuffInfo>] public uint subBuffID;
        public bool showHandbook;
    }

    [Record]
    public partial class GuildBattleTaoismCompassOuterInfo
    {
        public uint id;
        [RowOf<BuffInfo>] public uint buffID;
        public LangText name;
        [SpriteName] public string icon;
        public LangText desc;
        public int baseValue;
        public int levelIncrease;
        public int addition;
        public bool isPercent;
        public bool showHandbook;
    }
}
