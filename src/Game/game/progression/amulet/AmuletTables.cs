public static partial class ProtoC
{
    [Record]
    public partial class AmuletLevelInfo
    {
        public uint id;
        /// <summary>
        /// A running total, so one step costs the difference between two rows: with 100 and 250,
        /// the step takes 150.
        /// </summary>
        public int exp; // up to this level
        public int fragment; // up to this level
        public int replaceAttrCost;
        public int replaceSlotCost;
    }

    [Record]
    public partial class AmuletAttrInfo
    {
        public uint id; // amulet level
        /// <summary>
        /// The entries carry no type of their own. Their position is the BATTLE_ATTRIBUTE_TYPE, so
        /// inserting or removing one shifts the meaning of those after it.
        /// </summary>
        [IndexedBy<BATTLE_ATTRIBUTE_TYPE>] public List<AmuletAttr> attrList;
    }

    [Record]
    public partial class AmuletAttr
    {
        public int levenUpMinValue;
        public int levenUpMaxValue;
        public int replaceAttrMinValue;
        public int replaceAttrMaxValue;
    }

    [Record]
    public partial class AmuletLevelAttrInfo
    {
        /// <summary>
        /// Keyed by the amulet's item, not by level; the levels are in the list.
        /// </summary>
        [RowOf<ItemInfo>] public uint id;
        public List<AmuletLevelDetail> AmuletAttrLevelList;
    }

    [Record]
    public partial class AmuletLevelDetail
    {
        public uint level;
        /// <summary>
        /// AmuletSlotAttrUpdater adds these attributes on top of the rolled ones, and takes 0 from
        /// the lookup as no fixed attributes.
        /// </summary>
        [RowOf<ItemGenerateAttrInfo>] public uint attr;
    }

    [Record]
    public partial class AmuletAffixSimpleNameInfo
    {
        [RowOf<ItemGenerateAttrInfo>] public uint id;
        public LangText simpleName;
    }

    [Record]
    public partial class AmuletLotteryCostInfo
    {
        public uint id; // number of the lottery within the day
        public int gcash;
        public int mcash;
        [RowOf<RewardGroupInfo>] public int rewardID;
    }

    [Record]
    public partial class AmuletLotteryActivationInfo
    {
        public int id; // lotteries in a day
        [RowOf<RewardGroupInfo>] public int rewardID;
    }
}
