public static partial class ProtoC
{
    [Record]
    public partial class TalentInfo
    {
        public uint id;
        public LangText name;
        /// <summary>
        /// Wider than the byte-sized TALENT_TYPE, so comparing the two needs a cast.
        /// </summary>
        [NamedBy<TALENT_TYPE>] public uint type;
        public List<LevelInfo> levelList;

        /// <summary>
        /// Matches the level stored in each row, not the position in the list, so order and gaps
        /// don't matter. The level is passed as an argument to let the lambda stay static and
        /// capture nothing. Callers must handle null.
        /// </summary>
        public LevelInfo? getInfoByLevel(byte level) =>
            levelList.findFirst(level, static (info, level) => info.level == level);
    }

    [Record]
    public partial class LevelInfo
    {
        public byte level;
        public byte needCount; // points
        [RowOf<HandBookAttributeDescInfo>] public uint descID;
        public int value; // put into the description
        [RowOf<ItemGenerateAttrInfo>] public List<uint> attributes; // all that the talent gives at this level
        public List<ConditionDetail> conditions;
        public AffixConditions affixConditions;
    }

    [Record]
    public partial class TalentAffixInfo
    {
        /// <summary>
        /// Refers to the same table as affixAttrID, so the two ids are easy to swap without a type
        /// error.
        /// </summary>
        [RowOf<ItemGenerateAttrInfo>] public uint affixID;
        public int affixLevel;
        public int affixCount;
        [RowOf<ItemGenerateAttrInfo>] public uint affixAttrID;
    }

    [Record]
    public partial class TalentTreeInfo
    {
        public uint id;
        public LangText name;
        public string bgPath;
        public int needUnlockCount; // handbook entries of this tree
        public string buffEffectPath;
        /// <summary>
        /// Positions carry meaning: the aura is buffList[1], so entries can't be reordered freely.
        /// </summary>
        [RowOf<BuffInfo>] public List<uint> buffList; // the second is the tree's aura
        public List<TalentDetail> talents;
    }

    [Record]
    public partial class TalentDetail
    {
        [RowOf<TalentInfo>] public uint talentID;
        public Position position;
        public PyxoArray<PreviousCondition> conditions;
    }

    [Record]
    public partial class PreviousCondition
    {
        [NamedBy<PREVIOUSCONDITION_TYPE>] public byte type;
        /// <summary>
        /// The type decides which field counts: 0 (PCT_TALENT) goes with talent, 1 (PCT_USERLEVEL)
        /// with userLevel. Check it before reading either.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(PREVIOUSCONDITION_TYPE.PCT_TALENT)] public Talent talent;
            [Case(PREVIOUSCONDITION_TYPE.PCT_USERLEVEL)] public UserLevel userLevel;

            [Record]
            public partial class Talent
            {
                [RowOf<TalentInfo>] public uint talentID;
                /// <summary>
                /// A uint, while LevelInfo.level is a byte: widen the byte to compare, since
                /// narrowing this would turn 256 into 0.
                /// </summary>
                public uint level;
            }

            [Record]
            public partial class UserLevel
            {
                public uint level;
            }
        }
    }

    [Record]
    public partial class TalentResetInfo
    {
        public uint id;
        public List<CostDetail> costs;
    }

    [Record]
    public partial class PrayItemInfo
    {
        /// <summary>
        /// Doubles as the item's id in ItemInfo, so one id leads to both rows.
        /// </summary>
        [RowOf<ItemInfo>] public uint id;
        [NamedBy<PRAY_ITEM_TYPE>] public byte prayType;
        public int priority;
    }

    [Record]
    public partial class PrayTypeInfo
    {
        public uint id;
        public uint type;
        public string bgPath;
        [NamedBy<EQUIP_TYPE>] public List<uint> equipTypes;
    }

    /// <summary>
    /// Values follow from the order, 0 to 2, and TT_COUNT is 3, the number of types. A new type
    /// belongs just before TT_COUNT, or the numbers in existing rows change meaning.
    /// </summary>
    public enum TALENT_TYPE : byte
    {
        TT_RED,
        TT_YELLOW,
        TT_BLUE, // spends the points of its own tree
        TT_COUNT,
    }

    /// <summary>
    /// Selects the case in PreviousCondition.BODY, so a new value needs a field there as well.
    /// </summary>
    public enum PREVIOUSCONDITION_TYPE : byte
    {
        PCT_TALENT,
        PCT_USERLEVEL,
        PCT_COUNT,
    }

    /// <summary>
    /// Stored as a number in PrayItemInfo.prayType, so reordering would change what existing rows
    /// mean.
    /// </summary>
    public enum PRAY_ITEM_TYPE : byte
    {
        PIT_COMMON,
        PIT_SPECIAL, // for equipment that names a talent tree
        PIT_COUNT,
    }
}
