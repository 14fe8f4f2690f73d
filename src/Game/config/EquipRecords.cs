public static partial class ProtoC
{
    /// <summary>An attribute of an item, made of one or more values.</summary>
    [Record]
    public partial class ItemAttr
    {
        public byte type; // ITEM_ATTR_TYPE
        public PyxoArray<SubItemAttr> subItemAttr = new();
    }

    [Record]
    public partial class SubItemAttr
    {
        public byte type; // BATTLE_ATTRIBUTE_TYPE
        public byte valueType; // VALUE_TYPE
        public int value;
    }

    [Record]
    public partial class EquipAbility
    {
        public byte level;
        public uint abilityID;
    }

    [Record]
    public partial class SkillDetail
    {
        public uint skillID;
        public uint skillLevel;
    }

    /// <summary>What a worn item adds to a skill.</summary>
    [Record]
    public partial class SkillStrength
    {
        public int skillID;
        public byte strengthType; // EQUIP_SKILL_STRENGTH_TYPE
        public int value;
    }

    [Record]
    public partial class EquipAffix
    {
        public uint exp;
        public byte level;
        public uint affixID;
        public EquipEntry data;
    }

    /// <summary>What an affix, a curse or a magic block gives.</summary>
    [Record]
    public partial class EquipEntry
    {
        public byte detailType; // EQUIP_DETAIL_TYPE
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
                public ItemAttr attr;
            }

            [Record]
            public partial class Ability
            {
                public int abilityID;
                public byte level;
            }

            [Record]
            public partial class SkillStrength
            {
                public int skillID;
                public byte strengthType; // EQUIP_SKILL_STRENGTH_TYPE
                public int value;
            }

            [Record]
            public partial class Buff
            {
                public int buffID;
            }
        }
    }
}
