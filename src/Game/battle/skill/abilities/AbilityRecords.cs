public static partial class ProtoC
{
    [Record]
    public partial class AbilityInfo
    {
        /// <summary>The path in <see cref="useSkillCombine"/> that stands for no script.</summary>
        public const string NO_SCRIPT = "--";

        public uint id;
        public string name;
        [RowOf<SkillTagInfo>] public List<ushort> rejectTagList; // no skill with any of these
        [RowOf<SkillTagInfo>] public List<ushort> effectiveTagList; // only skills with all of these
        [RowOf<SkillTagInfo>] public List<ushort> unionTagList;
        public List<AbilityDetail> abilityList;
        public int count; // uses; -1 for no limit
        public LangText desc;
        public List<AbilityCondition> andConditionList;
        public List<AbilityCondition> orConditionList;
        public string useSkillCombine;
        public byte priority;
        public bool refreshAttribute;
    }

    [Record]
    public partial class AbilityDetail
    {
        [NamedBy<ABILITY_TYPE>] public short attrType;
        [NamedBy<ABILITY_CHANGE_TYPE>] public byte operateType;
        public int value;
        public List<AbilityParamList> paramList;
    }

    [Record]
    public partial class AbilityParamList
    {
        public List<int> paramListItems;
    }

    /// <summary>The attributes that replace an ability granted by equipment.</summary>
    [Record]
    public partial class AbilityTransInfo
    {
        [RowOf<AbilityInfo>] public uint id;
        public List<ItemAttr> attrList;
    }

    [Record]
    public partial class AbilityCondition
    {
        [NamedBy<ABILITY_CONDITION_TYPE>] public byte type;
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(ABILITY_CONDITION_TYPE.ACT_TAG)] public Tag tag;
            [Case(ABILITY_CONDITION_TYPE.ACT_RARE)] public Rare rare;
            [Case(ABILITY_CONDITION_TYPE.ACT_TYPE)] public UnitType unitType;
            [Case(ABILITY_CONDITION_TYPE.ACT_DAMAGE_TYPE)] public DamageType damageType;

            [Record]
            public partial class Tag
            {
                [NamedBy<ABILITY_CONDITION_TARGET_TYPE>] public byte target;
                [RowOf<SkillTagInfo>] public uint tagID;
                public byte validate;
            }

            [Record]
            public partial class Rare
            {
                [NamedBy<ABILITY_CONDITION_TARGET_TYPE>] public byte target;
                [NamedBy<MONSTER_RARE_TYPE>] public byte rare;
                public byte validate;
            }

            [Record]
            public partial class UnitType
            {
                [NamedBy<ABILITY_CONDITION_TARGET_TYPE>] public byte target;
                public byte validate;
                public byte subValidate;
                [NamedBy<UNIT_TYPE>] public byte mainType;
                public byte subType; // 255 for any
            }

            [Record]
            public partial class DamageType
            {
                [NamedBy<ABILITY_CONDITION_TARGET_TYPE>] public byte target;
                [NamedBy<SKILL_DAMAGE_TYPE>] public byte type;
                public byte validate;
            }
        }
    }

    /// <summary>What a combination of chips gives, by its level.</summary>
    [Record]
    public partial class ComboAbilityInfo
    {
        public int id;
        public LangText name;
        public List<LinkLevelDetail> linkLevelDetail;
    }

    [Record]
    public partial class LinkLevelDetail
    {
        public int level;
        [RowOf<ItemGenerateAttrInfo>] public uint abilityID;
        [SpriteName] public string icon;
    }

    public enum ABILITY_CONDITION_TYPE : byte
    {
        ACT_TAG,
        ACT_RARE,
        ACT_TYPE,
        ACT_DAMAGE_TYPE,
    }

    public enum ABILITY_CONDITION_TARGET_TYPE : byte
    {
        ACTT_ATTACKER,
        ACTT_DEFENDER,
        ACTT_SKILL,
        ACTT_RESULT_SKILLINFO,
        ACTT_CALC_DAMAGE,
    }

    public enum ABILITY_CHANGE_TYPE : byte
    {
        ACT_ADD,
        ACT_MUL,
        ACT_SET,
        ACT_MULMUL,
        ACT_COUNT,
    }
}
