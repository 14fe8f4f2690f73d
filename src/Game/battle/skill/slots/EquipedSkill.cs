public static partial class ProtoC
{
    /// <summary>The content of a skill slot as the server stores it.</summary>
    [Record]
    public partial class EquipedSkill
    {
        private const string DESCRIPTION = "保存预设技能  index: {0} ID: {1} level: {2} equipSlotIndex: {3}";

        public int index;
        public ushort id; // 0 for an empty slot
        public byte level;
        public byte equipSlotIndex; // the item that provides the skill, 255 for none

        /// <summary>Orders by ascending level.</summary>
        public static int sortByLevel(EquipedSkill lhs, EquipedSkill rhs) => Math.Sign(lhs.level - rhs.level);

        public static int compare(EquipedSkill lhs, EquipedSkill rhs) => sortByLevel(lhs, rhs);

        public void initData(int index)
        {
            this.index = index;
            resetData();
        }

        public void resetData() => setData(skillID: 0, skillLevel: 0, SkillSlot.INVALID_INDEX);

        public void setData(ushort skillID, byte skillLevel, byte equipSlotIndex)
        {
            id = skillID;
            level = skillLevel;
            this.equipSlotIndex = equipSlotIndex;
        }

        public bool hasChange(SkillSlot slot) =>
            (index, id, level, equipSlotIndex) != (slot.getIndex(), slot.id, slot.getLevel(), slot.equipSlotIndex);

        /// <summary>Returns whether all fields are equal.</summary>
        public bool compare(EquipedSkill other) =>
            (index, id, level, equipSlotIndex) == (other.index, other.id, other.level, other.equipSlotIndex);

        public override string ToString() =>
            xstring.get().format(StringTable.getText(DESCRIPTION).getText() ?? DESCRIPTION, index, id, level, equipSlotIndex);
    }
}
