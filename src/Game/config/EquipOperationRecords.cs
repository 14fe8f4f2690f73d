public static partial class ProtoC
{
    [Record]
    public partial class ReplaceAttrCostInfo
    {
        public uint id; // equipment level
        public List<int> attrCostList; // gold by quality, from quality 1 on; -1 where it can't be done
    }

    [Record]
    public partial class ReplaceSkillCostInfo
    {
        public uint id; // equipment level
        public List<int> skillCostList; // gold by quality, from quality 1 on; -1 where it can't be done
    }

    [Record]
    public partial class ReplaceRateInfo
    {
        [NamedBy<ITEM_QUALITY_TYPE>] public uint id; // of the equipment that is used up
        public int replaceAttrRate; // in percent, shared by the attributes marked
        public int replaceSkillRate;
    }

    [Record]
    public partial class ReplacePresetAttrLimitInfo
    {
        public uint id; // equipment level
        [IndexedBy<BATTLE_ATTRIBUTE_TYPE>] public List<int> attrLimitList;
    }

    [Record]
    public partial class ReplacePresetAttrCostInfo
    {
        public uint id; // equipment level
        public List<CostDetail> costList;
    }

    [Record]
    public partial class PurificationCostInfo
    {
        public uint id; // equipment level
        public List<CostDetail> costList;
    }

    /// <summary>What the recovery shop pays for an item.</summary>
    [Record]
    public partial class EquipRecoverInfo
    {
        [RowOf<ItemInfo>] public uint id;
        public List<EquipRecoverDetail> levelList;
    }

    /// <summary>What the recovery shop pays for purified equipment.</summary>
    [Record]
    public partial class EquipCurseRecoverInfo
    {
        [RowOf<ItemInfo>] public uint id;
        public List<EquipRecoverDetail> levelList;
    }

    [Record]
    public partial class EquipRecoverDetail
    {
        public int level; // 1 for what isn't equipment
        public List<RewardBagItem> rewardList;
    }

    [Record]
    public partial class EquipExchangeInfo
    {
        public uint id; // level of the generate rule
        [Within((int)ITEM_QUALITY_TYPE.EQT_COUNT)] public List<int> gcashList; // by quality, from quality 0 on
    }

    [Record]
    public partial class IntensifyLevelInfo
    {
        public uint id;
        public uint exp;
    }

    [Record]
    public partial class ReplaceAttrDistributionInfo
    {
        public uint id;
        public List<int> paramList;
    }
}
