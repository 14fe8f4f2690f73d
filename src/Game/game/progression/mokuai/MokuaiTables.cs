public static partial class ProtoC
{
    /// <summary>A magic block.</summary>
    [Record]
    public partial class MokuaiInfo
    {
        public uint id;
        public LangText name;
        public string desc;
        public List<MokuaiIconInfo> iconList;
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [NamedBy<GEM_TYPE>] public byte gemType;
        [NamedBy<DIRECTION>] public List<byte> shapeNodes; // the neighbours of the centre that it covers
        [NamedBy<ITEM_QUALITY_TYPE>] public byte quality;
        public List<MokuaiGenerateAttr> generateAttrs;
    }

    [Record]
    public partial class MokuaiIconInfo
    {
        public int level;
        [SpriteName] public string icon;
    }

    [Record]
    public partial class MokuaiGenerateAttr
    {
        public List<MokuaiGenerateWeight> generateWeights;
    }

    [Record]
    public partial class MokuaiGenerateWeight
    {
        [RowOf<MokuaiGenerateInfo>] public uint generateID;
        public uint weight;
    }

    [Record]
    public partial class MokuaiGenerateInfo
    {
        public uint id;
        public byte level;
        public byte expCost; // 0: active from the start
        public byte itemCost;
        [SpriteName] public string icon;
        public LangText desc;
        public string unlockDisplayName;
        public List<MokuaiUnlockCondition> conditions;
        public List<MokuaiGenerateItem> attrs;
    }

    [Record]
    public partial class MokuaiGenerateItem
    {
        public byte level;
        [RowOf<ItemGenerateAttrInfo>] public uint equipGenerateAttrID;
        public uint grow; // for each level above 1
    }

    /// <summary>A requirement on the blocks that are consumed to unlock an attribute.</summary>
    [Record]
    public partial class MokuaiUnlockCondition
    {
        [NamedBy<MOKUAI_UNLOCK_CONDITION>] public byte type;
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(MOKUAI_UNLOCK_CONDITION.MUC_COLOR)] public Color color;
            [Case(MOKUAI_UNLOCK_CONDITION.MUC_QUALITY)] public Quality quality;
            [Case(MOKUAI_UNLOCK_CONDITION.MUC_SHAPE)] public Shape shape;
            [Case(MOKUAI_UNLOCK_CONDITION.MUC_LEVEL)] public Level level;

            [Record]
            public partial class Color
            {
                [NamedBy<GEM_TYPE>] public byte value;
            }

            [Record]
            public partial class Quality
            {
                [NamedBy<ITEM_QUALITY_TYPE>] public byte value;
            }

            [Record]
            public partial class Shape
            {
                [NamedBy<DIRECTION>] public PyxoArray<byte> nodes;
            }

            [Record]
            public partial class Level
            {
                public byte value;
            }
        }
    }

    [Record]
    public partial class MokuaiLevelInfo
    {
        [NamedBy<ITEM_QUALITY_TYPE>] public byte id;
        public List<MokuaiLevelItem> levels;
    }

    [Record]
    public partial class MokuaiLevelItem
    {
        public byte level;
        public uint exp;
        public uint returnExp; // refunded when the block is decomposed
        public uint resetCost;
    }

    [Record]
    public partial class UnlockMopanInfo
    {
        public uint id; // x + 1 + 6 * y of a board cell
        [Within(1)] public List<CostDetail> costs;
    }

    public enum MOKUAI_UNLOCK_CONDITION : byte
    {
        MUC_COLOR,
        MUC_QUALITY,
        MUC_SHAPE,
        MUC_LEVEL,
    }
}
