public static partial class ProtoC
{
    /// <summary>The rule that generates one kind of equipment.</summary>
    [Record]
    public partial class EquipGenerateRuleInfo
    {
        public uint id;
        public string name;
        public string displayName;
        public int level;
        [RowOf<ItemInfo>] public uint itemID;
        public List<int> damageList; // least and greatest damage of a weapon
        public int armor;
        [RowOf<ItemGenerateAttrInfo>] public List<int> presetAttrList;
        public List<SkillDetail> presetSkillList;
        [NamedBy<ITEM_QUALITY_TYPE>] public byte quality;
        public int flashRate; // in thousandths
        public byte attrMinCount; // preset attributes count too
        public byte attrMaxCount;
        public byte skillCount; // preset skills count too
        [RowOf<ItemGenerateAttrInfo>] public List<int> randomAttrList;
        [RowOf<ItemGenerateSkillInfo>] public List<int> randomSkillList;
        [NamedBy<EQUIP_SLOT_TYPE>] public List<int> slot1; // where it can be worn
        [NamedBy<EQUIP_SLOT_TYPE>] public int slot2; // what it occupies besides; -1 for nothing
        public SkillDetail normalSkill;
        public int curseRate; // in thousandths
        public byte curseAttrMinCount;
        public byte curseAttrMaxCount;
        [RowOf<ItemGenerateAttrInfo>] public List<int> curseAttrList;
        [NamedBy<EQUIP_CURSE_CLASS>] public byte curseClass;
        public List<ConditionListDetail> conditionList;
        public List<int> affixWeightList; // the weight of having 0, 1, 2 ... affixes
        [RowOf<AffixGroupInfo>] public uint affixGroupID;
    }

    /// <summary>What an attribute group or an affix can give.</summary>
    [Record]
    public partial class ItemGenerateAttrInfo
    {
        public uint id;
        public string name;
        public List<ItemGenerateAttrDetail> detailList;
    }

    [Record]
    public partial class ItemGenerateAttrDetail
    {
        public int weight;
        [NamedBy<EQUIP_DETAIL_TYPE>] public byte detailType;
        [Body(nameof(detailType))] public BODY body = new();

        public partial class BODY
        {
            [Case(EQUIP_DETAIL_TYPE.EDT_ATTR)] public Attribute attribute;
            [Case(EQUIP_DETAIL_TYPE.EDT_ABILITY)] public Ability ability;
            [Case(EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH)] public SkillStrength skillStrength;
            [Case(EQUIP_DETAIL_TYPE.EDT_BUFF)] public Buff buff;

            [Record]
            public partial class Attribute
            {
                [NamedBy<ITEM_ATTR_TYPE>] public byte itemAttrType;
                public PyxoArray<AttributeGenerateInfo> infoList;
            }

            [Record]
            public partial class Ability
            {
                [RowOf<AbilityInfo>] public int abilityID;
                public byte level;
            }

            [Record]
            public partial class SkillStrength
            {
                [RowOf<SkillInfo>] public int skillID;
                [NamedBy<EQUIP_SKILL_STRENGTH_TYPE>] public byte strengthType;
                public int minValue;
                public int maxValue;

                /// <param name="flashPercent">Raises damage, but no level.</param>
                internal int random(RandomGenerator generator, int flashPercent)
                {
                    var value = generator.getNextRandomNumber(minValue, maxValue);
                    return strengthType == (byte)EQUIP_SKILL_STRENGTH_TYPE.ESST_LEVEL ? value : Item.addPercent(value, flashPercent);
                }
            }

            [Record]
            public partial class Buff
            {
                [RowOf<BuffInfo>] public int buffID;
            }
        }
    }

    [Record]
    public partial class ItemGenerateSkillInfo
    {
        public uint id;
        public string name;
        public List<ItemGenerateSkillDetail> skillList;
    }

    [Record]
    public partial class ItemGenerateSkillDetail
    {
        [RowOf<SkillInfo>] public uint skillID;
        public int skillLevel;
        public int weight;
    }

    /// <summary>How the values of a quality's attributes spread over their range.</summary>
    [Record]
    public partial class QualityAttrDistributionInfo
    {
        [NamedBy<ITEM_QUALITY_TYPE>] public uint id;
        public List<int> paramList; // weights of equal parts of the range, from the low end up
    }

    [Record]
    public partial class EquipAttrLimitInfo
    {
        public uint id; // equipment level
        [IndexedBy<BATTLE_ATTRIBUTE_TYPE>] public List<int> attrLimitList;
    }

    [Record]
    public partial class GenerateWeightItem
    {
        public int id;
        public int weight;
    }

    public enum EQUIP_CURSE_CLASS : byte
    {
        ECC_CLASS_0,
        ECC_CLASS_1,
    }
}
