public static partial class ProtoC
{
    /// <summary>A hero's skill slot.</summary>
    [Record]
    public partial class EquipedSkill
    {
        public int index;
        public ushort id; // 0 for an empty slot
        public byte level;
        public byte equipSlotIndex; // the item that provides the skill, 255 for none
    }
}
