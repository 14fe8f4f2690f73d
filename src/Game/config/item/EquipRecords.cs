public static partial class ProtoC
{
    [Record]
    public partial class EquipAbility
    {
        public byte level;
        public uint abilityID;
    }

    [Record]
    public partial class SkillDetail
    {
        [RowOf<SkillInfo>] public uint skillID;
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
}
