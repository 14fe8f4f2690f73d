public static partial class ProtoC
{
    /// <summary>The requirements of the next level.</summary>
    [Record]
    public partial class GuildDevelopmentCheckItem
    {
        /// <summary>
        /// Belongs to the step up from the row that holds it: the row with id 3 states the price of
        /// reaching level 4, not of level 3.
        /// </summary>
        public int costGcash;
        public int guildLevel;
    }

    [Record]
    public partial class GuildSkillInfo
    {
        public uint id; // level of the building
        public LangText explain;
        /// <summary>
        /// Shared by all guilds, so it is a length of time, unlike
        /// GuildDevelopmentData.upgradeTime, which is the moment when a guild's upgrade ends.
        /// </summary>
        public int upgradeTime;
        public GuildDevelopmentCheckItem checkItem;
    }

    [Record]
    public partial class GuildBlackSmithInfo
    {
        public uint id; // level of the building
        public LangText explain;
        public int upgradeTime;
        public GuildDevelopmentCheckItem checkItem;
        [RowOf<DrawingInfo>] public List<uint> itemList;
    }

    [Record]
    public partial class GuildBusinessManInfo
    {
        public uint id; // level of the building
        public LangText explain;
        public int upgradeTime;
        public GuildDevelopmentCheckItem checkItem;
        [RowOf<ShopInfo>] public uint shopID;
    }

    [Record]
    public partial class GuildHuntingInfo
    {
        public uint id; // level of the building
        public LangText explain;
        public int upgradeTime;
        public GuildDevelopmentCheckItem checkItem;
        [RowOf<RewardGroupInfo>] public List<int> rewards;
    }

    [Record]
    public partial class GuildSkillDetailInfo
    {
        /// <summary>
        /// The key of this table only. The skill's SkillInfo row is found through skillID, and the
        /// two numbers aren't interchangeable.
        /// </summary>
        public uint id; // number of the skill
        [RowOf<SkillInfo>] public uint skillID;
        public List<GuildSkillLevelItem> levelList;
    }

    [Record]
    public partial class GuildSkillLevelItem
    {
        public uint level;
        public uint needGuildSkillLevel;
        public int costGcash;
        [RowOf<ItemGenerateAttrInfo>] public List<uint> attributes;
        [RowOf<HandBookAttributeDescInfo>] public uint descID;
        /// <summary>
        /// Kept apart from attributes, so a change to the attributes needs a matching change here,
        /// or the description shows the old number.
        /// </summary>
        public int value; // put into the description
    }
}
