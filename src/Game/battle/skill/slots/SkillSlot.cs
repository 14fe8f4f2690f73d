public static partial class ProtoC
{
    /// <summary>One of a hero's numbered skill slots, with its cooldown.</summary>
    [Record]
    public partial class SkillSlot
    {
        public ushort id; // 0 for an empty slot
        public byte level; // without enhancements
        public int cooldown; // in milliseconds
        public Handle currentSkill;
        public byte equipSlotIndex; // the item that provides the skill, 255 for none
        public bool locked; // a template holds the slot, so it accepts no assignment
    }
}
