public static partial class ProtoC
{
    [Record]
    public partial class SeasonCardInfo
    {
        public byte id; // card level
        public LangText name;
        public LangText desc;
        public int price;
        public int price2;
        [SpriteName] public string icon;
        [RowOf<RewardGroupInfo>] public uint awardTable;
        public int period;
        public string buffCombine; // the script applied to the holder's hero in battle
        public byte dailyQuestCount;
        public byte injectCount;
        public int chatLimit;
    }

    [Record]
    public partial class SeasonLevelInfo
    {
        public byte id;
        public byte level;
        public LangText title;
        public uint exp;
        public uint price; // of one experience point
        [Within(4)] public List<SeasonCardRewardInfo> awards; // by card level
    }

    [Record]
    public partial class SeasonCardRewardInfo
    {
        [RowOf<SeasonCardInfo>] public byte id;
        [RowOf<RewardGroupInfo>] public List<uint> awardList;
    }

    [Record]
    public partial class SeasonDailyQuestInfo
    {
        public ushort id;
        [RowOf<QuestInfo>] public uint questID;
        [RowOf<SeasonCardInfo>] public List<byte> matchCards;
    }

    [Record]
    public partial class SeasonWeeklyQuestInfo
    {
        public ushort id;
        public ushort week;
        public List<SeasonQuest> quests;
    }

    [Record]
    public partial class SeasonQuest
    {
        [RowOf<QuestInfo>] public uint questID;
        [RowOf<SeasonCardInfo>] public List<byte> matchCards;
    }

    [Record]
    public partial class WeekSubItem
    {
        public byte subID;
        [RowOf<RewardGroupInfo>] public List<int> weekRewards;
    }

    [Record]
    public partial class WeeklyQuestInfo
    {
        public uint id;
        [RowOf<QuestInfo>] public List<uint> quests;
    }
}
