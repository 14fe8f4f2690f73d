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
        [Within(1)] public List<AffixQualityInfo> qualityList;
        [Within(1)] public List<AffixItemLevelInfo> levelList;

        [NotOnWire] private AffixQualityInfo?[]? m_qualityInfo; // by quality
        [NotOnWire] private AffixItemLevelInfo?[]? m_levelInfo; // by item level, from 1

        public int getValue(Item item, int level) => addPercent(item, findLevelInfo(item).getValue(level));

        public int getValue2(Item item, int level) => addPercent(item, findLevelInfo(item).getValue2(level));

        private void initQualityInfo()
        {
            m_qualityInfo = new AffixQualityInfo[(int)ITEM_QUALITY_TYPE.EQT_COUNT];
            foreach (var info in qualityList)
                m_qualityInfo[info.quality] = info;
            fillGaps(m_qualityInfo);
        }

        private void initLevelInfo()
        {
            var highest = 0;
            foreach (var info in levelList)
                highest = Math.Max(highest, info.itemLevel);
            m_levelInfo = new AffixItemLevelInfo[highest];
            foreach (var info in levelList)
                m_levelInfo[info.itemLevel - 1] = info;
            fillGaps(m_levelInfo);
        }

        private AffixItemLevelInfo findLevelInfo(Item item)
        {
            if (m_levelInfo == null)
                initLevelInfo();
            return m_levelInfo![Math.Min(item.getGenerateInfo().level, m_levelInfo.Length) - 1]!;
        }

        private int addPercent(Item item, int value)
        {
            if (m_qualityInfo == null)
                initQualityInfo();
            return value * m_qualityInfo![item.getInfo().quality]!.extraPercent / 100;
        }

        /// <summary>A missing entry takes the nearest lower one, or the lowest that there is.</summary>
        private static void fillGaps<T>(T?[] infos) where T : class
        {
            infos[0] ??= Array.Find(infos, static info => info != null);
            for (var i = 1; i < infos.Length; i++)
                infos[i] ??= infos[i - 1];
        }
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

        public int getValue(int level) => getValue(levelList, level);

        public int getValue2(int level) => getValue(levelList2, level);

        /// <summary>Extrapolates beyond the end of the list.</summary>
        private static int getValue(List<int> values, int level)
        {
            if (values.Count == 0)
                return 0;
            var step = values.Count == 1 ? values[0] : values[^1] - values[^2];
            while (values.Count <= level)
                values.Add(values[^1] + step);
            return values[level];
        }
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
