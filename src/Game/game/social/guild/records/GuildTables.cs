public static partial class ProtoC
{
    [Record]
    public partial class GuildAuthorityInfo
    {
        public uint id; // position
        /// <summary>
        /// Bit n stands for the member with value n: AUT_AUDIT is 3 and gives 8, AUT_KICKUSER is 4
        /// and gives 16, so 24 grants both.
        /// </summary>
        public int authority; // one bit for each AUTHORITY_TYPE
    }

    [Record]
    public partial class GuildInfo
    {
        public uint id; // guild level
        public LangText explain;
        public ushort maxMembers;
        public int needContribution;
        public int needGcash;
    }

    [Record]
    public partial class GuildCreateInfo
    {
        public uint id;
        public uint needLevel;
        public uint initGcash;
        public List<CostDetail> costs;
    }

    [Record]
    public partial class GuildDonateInfo
    {
        /// <summary>
        /// Counts from zero, so the first donation of the day uses row 0 and the third uses row 2.
        /// </summary>
        public uint id; // donations already made today
        public List<CostDetail> costs;
        public uint contribution;
        public uint guildGcash;
        public uint guildCoin;
    }

    [Record]
    public partial class DonateRewardInfo
    {
        /// <summary>
        /// Counts the whole guild's donations, unlike the id of GuildDonateInfo.
        /// </summary>
        public uint id; // donations of the guild today
        [RowOf<RewardGroupInfo>] public List<int> rewards;
    }

    [Record]
    public partial class GuildNewsInfo
    {
        public uint id; // kind of news
        public LangText content;
    }

    [Record]
    public partial class GuildRankInfo
    {
        public uint id;
        /// <summary>
        /// Together with rankRight, bounds the ranks that share these rewards.
        /// </summary>
        public uint rankLeft;
        public uint rankRight;
        [RowOf<RewardGroupInfo>] public List<int> rewards;
    }

    [Record]
    public partial class GuildQuestInfo
    {
        public uint id;
        [RowOf<QuestInfo>] public List<uint> questList;
    }

    /// <summary>
    /// The values are bit positions in GuildAuthorityInfo.authority, so a new member belongs just
    /// before AUT_COUNT; anywhere else it would shift the rights already stored in the table.
    /// </summary>
    public enum AUTHORITY_TYPE
    {
        AUT_NOTICE,
        AUT_DECLARATION,
        AUT_FORBIDDENSPEAK,
        AUT_AUDIT,
        AUT_KICKUSER,
        AUT_APPOINTMENT,
        AUT_USEWAREHOUSE,
        AUT_ABDICATE,
        AUT_COUNT,
    }
}
