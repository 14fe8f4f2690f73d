public static partial class ProtoC
{
    [Record]
    public partial class QuestInfo
    {
        public uint id;
        /// <summary>
        /// Decides the deadline in Quest.init, whether the daily refresh drops the quest, and which
        /// of QuestControl's two claim checks sees it.
        /// </summary>
        [NamedBy<QuestType>] public byte type;
        public byte isGuild;
        public LangText name;
        public LangText desc;
        [SpriteName] public string icon;
        public int starNum;
        public byte group;
        /// <summary>
        /// Several reward groups are possible; a refused claim searches them all for hunter's
        /// knives.
        /// </summary>
        [RowOf<RewardGroupInfo>] public List<uint> awardTables;
        public uint minLevel;
        public uint weight;
        /// <summary>
        /// Copied into NewQuestEvent, where a quest without a row gets 0.
        /// </summary>
        public uint isShow;
        /// <summary>
        /// debugAddQuest builds a quest's objectives from this list, and Quest.ToString matches the
        /// two by position, so reordering it would mix up the descriptions.
        /// </summary>
        public List<QuestObjectInfo> objects;
    }

    [Record]
    public partial class QuestObjectInfo
    {
        public QuestObjectParam param;
        public string desc;
    }

    [Record]
    public partial class QuestObjectTypeInfo
    {
        [NamedBy<QuestObjectType>] public ushort id;
        public byte trustClient;
    }

    [Record]
    public partial class QuestConfigInfo
    {
        public uint id;
        public string name;
        public string desc;
        public PyxoArray<QuestObjectInfo> objects;
        public uint awardTable;
    }

    [Record]
    public partial class AchievementInfo
    {
        public uint id;
        public LangText name;
        public LangText desc;
        public byte tag; // 2 for a challenge
        public byte isShow;
        public PyxoArray<QuestObjectInfo> objects;
        /// <summary>
        /// A single reward group, unlike the list in QuestInfo.
        /// </summary>
        [RowOf<RewardGroupInfo>] public uint awardTable;
        [SpriteName] public string unlockIcon;
        [SpriteName] public string showIcon;
        public byte starNum;
        /// <summary>
        /// Points to a row of this same table, so that achievements can form a chain.
        /// </summary>
        [RowOf<AchievementInfo>] public uint previousAchievement;
    }

    [Record]
    public partial class AchievementLevel
    {
        public int id;
        public string name;
        public uint pointCondition;
    }
}
