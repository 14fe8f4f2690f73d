public static partial class ProtoC
{
    [Record]
    public partial class HandBookInfo
    {
        /// <summary>
        /// Counts from 1 and fixes the entry's place in the unlock words: HandBookControl uses word
        /// (id - 1) / 64 and bit (id - 1) % 64, so entry 65 is bit 0 of word 1. Renumbering entries
        /// would hand stored unlocks to other entries.
        /// </summary>
        public uint id;
        [NamedBy<HANDLEBOOK_TAB_TYPE>] public byte type;
        public uint exp;
        public List<HandBookSource> sources;
        /// <summary>
        /// getItemState checks these before the unlock bit, so even an unlocked entry counts as
        /// LIMIT while they fail.
        /// </summary>
        public List<ConditionDetail> conditions; // hidden until they hold
        /// <summary>
        /// The type tells which member applies, so getItemID and getFashionID check it before they
        /// read one.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(HANDLEBOOK_TAB_TYPE.HTT_WEAPON)] public Weapon weapon;
            [Case(HANDLEBOOK_TAB_TYPE.HTT_ARMOR)] public Armor armor;
            [Case(HANDLEBOOK_TAB_TYPE.HTT_JEWELRY)] public Jewelry jewelry;
            [Case(HANDLEBOOK_TAB_TYPE.HTT_FASHION)] public Fashion fashion;

            [Record]
            public partial class Weapon
            {
                [RowOf<ItemInfo>, Within(1)] public uint itemID;
            }

            [Record]
            public partial class Armor
            {
                [RowOf<ItemInfo>, Within(1)] public uint itemID;
            }

            [Record]
            public partial class Jewelry
            {
                [RowOf<ItemInfo>, Within(1)] public uint itemID;
            }

            [Record]
            public partial class Fashion
            {
                /// <summary>
                /// Points into another table than the item ids do, so a bare number doesn't tell an
                /// item from a fashion. checkHaveItem takes the tab type along with the id for this
                /// reason.
                /// </summary>
                [RowOf<FashionInfo>, Within(1)] public uint fashionID;
            }
        }

        /// <summary>
        /// Relies on the order of the enum: weapon 0, armor 1 and jewelry 2 lie below fashion 3.
        /// </summary>
        public bool isItem() => type < (byte)HANDLEBOOK_TAB_TYPE.HTT_FASHION;

        /// <summary>
        /// Returns 0 for a fashion or an unknown type. A new item tab needs a case here as well as
        /// a place below HTT_FASHION, or isItem would be true while this returns 0.
        /// </summary>
        public uint getItemID() => (HANDLEBOOK_TAB_TYPE)type switch
        {
            HANDLEBOOK_TAB_TYPE.HTT_WEAPON => body.weapon.itemID,
            HANDLEBOOK_TAB_TYPE.HTT_ARMOR => body.armor.itemID,
            HANDLEBOOK_TAB_TYPE.HTT_JEWELRY => body.jewelry.itemID,
            _ => 0,
        };

        public uint getFashionID() => type == (byte)HANDLEBOOK_TAB_TYPE.HTT_FASHION ? body.fashion.fashionID : 0;
    }

    [Record]
    public partial class HandBookSource
    {
        [NamedBy<HANDBOOK_SOURCE_TYPE>] public uint sourceType;
        [Body(nameof(sourceType))] public BODY body = new();

        public partial class BODY
        {
            [Case(HANDBOOK_SOURCE_TYPE.HST_FORGE)] public Forge forge;
            [Case(HANDBOOK_SOURCE_TYPE.HST_ADVENTURE)] public Adventure adventure;
            [Case(HANDBOOK_SOURCE_TYPE.HST_BOPI)] public Bopi bopi;
            [Case(HANDBOOK_SOURCE_TYPE.HST_NORMAL)] public Normal normal;

            [Record]
            public partial class Forge
            {
                public UTF8String value;
            }

            [Record]
            public partial class Adventure
            {
                public PyxoArray<HandBookDiffDetail> diffDetail;
            }

            [Record]
            public partial class Bopi
            {
                public PyxoArray<HandBookDiffDetail> diffDetail;
            }

            [Record]
            public partial class Normal
            {
                public PyxoArray<LangText> name;
            }
        }
    }

    /// <summary>A span of difficulties: its start, and its end if there is one.</summary>
    [Record]
    public partial class HandBookDiffDetail
    {
        public PyxoArray<HandBookDiffInfo> diffInfo;
    }

    [Record]
    public partial class HandBookDiffInfo
    {
        [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;
        public uint level;
    }

    [Record]
    public partial class HandBookLevelInfo
    {
        public uint id;
        public uint needExp; // at which this level is complete
        /// <summary>
        /// Whether a level's rewards were taken is account data and is kept in
        /// HandBookControl.levels.
        /// </summary>
        [RowOf<RewardGroupInfo>] public List<uint> rewards;
        [RowOf<ItemGenerateAttrInfo>] public List<uint> attributes;
        /// <summary>
        /// The text is separate from the number in value, so levels can share one description and
        /// differ only in the value.
        /// </summary>
        [RowOf<HandBookAttributeDescInfo>] public uint descID;
        public int value; // put into the description
        public LangText specialDesc;
    }

    [Record]
    public partial class HandBookAttributeDescInfo
    {
        public uint id;
        public LangText desc;
    }

    [Record]
    public partial class HandBookSourceInfo
    {
        /// <summary>
        /// Doubles as the source type, so a row describes a kind of source and not a single entry's
        /// source.
        /// </summary>
        [NamedBy<HANDBOOK_SOURCE_TYPE>] public uint id;
        public LangText desc;
    }

    [Record]
    public partial class HandBookExplainInfo
    {
        public uint id;
        public string name;
        public string explain;
    }

    /// <summary>
    /// The numbers are stored in HandBookInfo.type, so inserting or reordering members changes what
    /// existing rows mean.
    /// </summary>
    public enum HANDLEBOOK_TAB_TYPE : byte
    {
        HTT_WEAPON,
        HTT_ARMOR,
        HTT_JEWELRY,
        HTT_FASHION,
        HTT_COUNT,
    }

    public enum HANDBOOK_SOURCE_TYPE
    {
        /// <summary>
        /// Has no case in the body of HandBookSource, so none of its members belongs to this type.
        /// </summary>
        HST_NONE,
        HST_FORGE,
        HST_ADVENTURE,
        HST_BOPI,
        HST_NORMAL,
    }
}
