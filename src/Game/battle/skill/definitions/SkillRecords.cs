public static partial class ProtoC
{
    [Record]
    public partial class SkillInfo
    {
        public ushort id;
        public LangText name;
        public string templatePath; // the skill's definition file
        public uint attackRange;
        [NamedBy<SKILL_CAST_TYPE>] public byte skillCastType;
        public byte skillTargetType;
        public byte skillPrepareType; // the kind of aiming indicator
        public uint skillPrepareRange;
        public byte continuousLock; // what a long press of the button does
        public List<uint> skillPrepareParams;
        public byte breakCurrentSkill;
        [NamedBy<SKILL_SPELL_TYPE>] public byte spellType;
        public uint coolDown; // milliseconds
        [NamedBy<SKILL_COST_TYPE>] public byte baseCostType;
        public uint baseCostValue;
        public uint costIncrement; // for each level above 1
        public uint maxStorageCount;
        [SpriteName] public string icon;
        [RowOf<SkillTagInfo>] public List<ushort> skillTagList;
        public LangText desc;
        [RowOf<SkillParamInfo>] public List<int> descIDList; // the values that fill the description
        public string templateOnEnemy; // combine scripts for what the skill hits
        public string templateOnAlly;
        public string templateOnSelf;
        public string templateOnWall;
    }

    /// <summary>Lists of numbers for a skill. The template that reads a row defines their meaning.</summary>
    [Record]
    public partial class SkillParamInfo
    {
        public uint id;
        public string name;
        public uint effectID; // what the value is, for the skill's description
        public bool isPercent;
        public int rate; // divisor of the value shown
        public int endTime; // milliseconds
        public List<skilParamList> paramList;
    }

    [Record]
    public partial class skilParamList
    {
        public List<int> paramListItems;
    }

    [Record]
    public partial class SkillTagInfo
    {
        public uint id;
        public string name;
        public LangText displayName;
    }

    [Record]
    public partial class FinalSkillInfo
    {
        public int id;
        [RowOf<SkillInfo>] public int skillID;
        public int maxEnergy; // for each charge
        public int maxCount;
    }

    /// <summary>The normal attack with a pair of weapons.</summary>
    [Record]
    public partial class TwoHandSkillInfo
    {
        public int id;
        [NamedBy<EQUIP_TYPE>] public byte mainType;
        [NamedBy<EQUIP_TYPE>] public byte assistantType;
        [RowOf<SkillInfo>] public int skillID;
    }

    [Record]
    public partial class MechanismSkillInfo
    {
        [RowOf<UnitInfo>] public int id;
        public string skillcombinePath;
    }

    public enum SKILL_COST_TYPE : byte
    {
        SCT_MP,
        SCT_HP,
        SCT_ITEM, // the item that casts the skill
    }

    public enum SKILL_SPELL_TYPE : byte
    {
        SST_TIMING,
        SST_SPELL,
        SST_GUIDE,
    }

    /// <summary>The tags that the code refers to. Tables can define more.</summary>
    public enum SKILL_TAG_TYPE : byte
    {
        STT_MGAIC,
        STT_MELEE,
        STT_PHY,
        STT_FLAME,
        STT_FORZEN,
        STT_FLASH,
        STT_LIGHT,
        STT_DARK,
        STT_SING,
        STT_BULLTE,
        STT_RANGEATK,
        STT_TRANSLATE,
        STT_ASSIST,
        STT_AURA,
        STT_NORMALATK,
        STT_BARRAGE,
        STT_COUNT,
    }
}
