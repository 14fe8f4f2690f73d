public static partial class ProtoC
{
    [Record]
    public partial class AffixGroupInfo
    {
        public uint id;
        public string name;
        public List<AffixWeightItem> items;
    }

    [Record]
    public partial class AffixWeightItem
    {
        [RowOf<ItemGenerateAttrInfo>] public uint affixID;
        public byte level;
        public int weight;
    }

    /// <summary>The values of an affix, by item quality, item level and affix level.</summary>
    [Record]
    public partial class AffixLevelInfo
    {
        [RowOf<ItemGenerateAttrInfo>] public uint id;
        public List<AffixQualityInfo> qualityList;
        public List<AffixItemLevelInfo> levelList;
    }

    [Record]
    public partial class AffixQualityInfo
    {
        [NamedBy<ITEM_QUALITY_TYPE>] public byte quality;
        public ushort extraPercent;
    }

    [Record]
    public partial class AffixItemLevelInfo
    {
        public byte itemLevel;
        public List<int> levelList; // by affix level
        public List<int> levelList2;
    }

    /// <summary>The name of the affix levels from a level up.</summary>
    [Record]
    public partial class AffixLevelQualityInfo
    {
        public uint id;
        public LangText name;
        public byte minLevel;
    }

    [Record]
    public partial class AffixLevelUpInfo
    {
        public uint id;
        public uint exp; // at which an affix reaches the level after this one
        public List<CostDetail> costs;
    }

    [Record]
    public partial class AffixLevelUpHitInfo
    {
        public uint id;
        public uint weight;
    }

    [Record]
    public partial class AffixInheritInfo
    {
        public uint id; // affix level of the material
        public int fullBackLevel; // the highest level that inheriting from it reaches
    }

    [Record]
    public partial class AffixConfigInfo
    {
        [RowOf<ItemGenerateAttrInfo>] public uint id;
        public LangText name;
    }

    /// <summary>What the affixes a hero wears must be for a talent to give more.</summary>
    [Record]
    public partial class AffixConditions
    {
        [NamedBy<AFFIX_CONDITION_TYPE>] public int affixConditionType; // -1 for none
        public List<TalentAffixInfo> affixs;
    }

    public enum AFFIX_CONDITION_TYPE
    {
        ACT_ANY,
        ACT_OR,
        ACT_AND,
        ACT_COUNT,
    }
}
