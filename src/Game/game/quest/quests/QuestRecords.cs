public static partial class ProtoC
{
    [Record]
    public partial class Quest
    {
        public uint id;
        /// <summary>
        /// 0 until the reward is taken, then 1. Quest.compare subtracts these values, so their
        /// order matters.
        /// </summary>
        public byte isTakeReward;
        /// <summary>
        /// Kept in the order of QuestInfo.objects, because Quest.ToString finds each description by
        /// position.
        /// </summary>
        public PyxoArray<QuestObject> objects;
        /// <summary>
        /// Quest.init uses it if it is later than the local clock; a successful claim overwrites
        /// it.
        /// </summary>
        public int time;
    }

    /// <summary>An objective of a quest, an achievement or a growth fund.</summary>
    [Record]
    public partial class QuestObject
    {
        public byte index;
        /// <summary>
        /// A flag held as a byte: debugFinishQuest writes 1, and updateQuestObject stores the value
        /// it is given.
        /// </summary>
        public byte finished;
        public int time;
        public QuestObjectParam param;
        public QuestObjectData data;
    }

    /// <summary>An objective's definition: its type, goal and conditions.</summary>
    [Record]
    public partial class QuestObjectParam
    {
        [NamedBy<QuestObjectType>] public ushort type;
        public uint count; // the goal
        public PyxoArray<QuestParam> paramList;
    }

    /// <summary>An objective's progress.</summary>
    [Record]
    public partial class QuestObjectData
    {
        public ushort type; // QuestObjectType
        public uint count;
        public PyxoArray<QuestParamData> paramList;
    }

    /// <summary>The kind of an objective's owner.</summary>
    public enum QUEST_TYPE : byte
    {
        /// <summary>
        /// Quest.init passes this along with the quest's id, so that the id is read as that of a
        /// quest and not of another kind of owner.
        /// </summary>
        QT_QUEST,
        QT_ACHIEVEMENT,
        QT_GROWTH,
    }

    /// <summary>
    /// QuestInfo.type is cast to this enum, so the position of a member is its value in the table:
    /// QT_DAILY is 2. A member inserted in the middle would change the meaning of existing rows.
    /// </summary>
    public enum QuestType : byte
    {
        QT_MAIN,
        QT_EXTEND,
        /// <summary>
        /// Expires at the end of the day. finishQuest leaves it listed, and clearDailyQuests
        /// removes it.
        /// </summary>
        QT_DAILY,
        QT_WEEKLY,
        /// <summary>
        /// Left out of hasWaitClaimedItem; hasWaitActivityClaimedItem looks for these instead.
        /// </summary>
        QT_ACTIVITY,
        QT_NUM,
    }

    /// <summary>
    /// The numbers follow from the order, and records and tables store them as plain ushorts. A new
    /// kind therefore belongs directly before QOT_COUNT; anywhere else it would shift the kinds
    /// after it.
    /// </summary>
    public enum QuestObjectType : ushort
    {
        QOT_NONE,
        QOT_KILL_UNIT,
        QOT_INSTANCEPASS,
        QOT_LEVEL,
        QOT_GET_MONEY,
        QOT_JOIN_TEAM,
        QOT_REVIVE,
        QOT_REPLACE,
        QOT_GET_ITEM,
        QOT_HAVE_EQUIP,
        QOT_EQUIP_ITEM,
        QOT_GET_SUIT,
        QOT_GET_SCORE,
        QOT_FINISH_ALL_DAILY,
        QOT_FORGE,
        QOT_INTENSIFY,
        QOT_ROLE,
        QOT_ENTER_BATTLE,
        QOT_SELL_ITEM,
        QOT_HAVE_FRIENDS,
        QOT_OPEN_TREASURE,
        QOT_HAVE_PET,
        QOT_USE_SP_DEVICE,
        QOT_RECHARGE,
        QOT_SUMMON_FRIEND,
        QOT_REFLASH_SHOP,
        QOT_DIG_TREASURE,
        QOT_SPEND_MONEY,
        QOT_BASIC_ATTRIBUTE,
        QOT_USE_ITEM,
        QOT_COME_ACROSS,
        QOT_BE_REVIVED,
        QOT_FINISH_QUEST,
        QOT_GET_FASHION,
        QOT_HAVE_FASHION,
        QOT_GET_RAID_RANK,
        QOT_GET_RAID_TITLE,
        QOT_MAGIC_BOTTLE_INJECT,
        QOT_MOKUAI_EXCHANGE,
        QOT_GET_STAT_SCORE_TIMES,
        QOT_RECHARGE_ITEM,
        QOT_HANDBOOK_UNLOCK,
        QOT_MOKUAI_LEVEL_UP,
        QOT_GET_BOPI,
        QOT_SIGN,
        QOT_GUILD_DONATE,
        QOT_REGRESSION,
        QOT_INHERITAFFIX,
        QOT_SPEND_BOPI,
        QOT_HAVE_AMULET,
        QOT_HAVE_CHIP,
        QOT_PURIFY_EQUIP,
        QOT_AMULET_LOTTERY,
        /// <summary>
        /// One above the highest kind: QOT_AMULET_LOTTERY is 52, so this is 53, with QOT_NONE
        /// counted in.
        /// </summary>
        QOT_COUNT,
    }
}
