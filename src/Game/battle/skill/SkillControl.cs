public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class SkillControl : UnitControlBase
    {
        public List<SkillSlot> slots;
        public List<EquipedSkill> equipedSlots;
        public Handle curSkill;
        public byte bulletTimes;
    }

    [Record]
    public partial class SkillSlot
    {
        public ushort id; // 0 for an empty slot
        public byte level;
        public int cooldown; // in milliseconds
        public Handle currentSkill;
        public byte equipSlotIndex; // the item that provides the skill, 255 for none
        public bool locked;
    }
}
