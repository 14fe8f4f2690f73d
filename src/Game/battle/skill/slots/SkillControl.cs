public static partial class ProtoC
{
    /// <summary>Starts a unit's skills and scripts. Only heroes have slots.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class SkillControl : UnitControlBase
    {
        public List<SkillSlot> slots;
        public List<EquipedSkill> equipedSlots; // mirrors slots 0 to 4 for the server
        public Handle curSkill; // the skill started last
        public byte bulletTimes; // the unit's skills run slowly while this isn't 0
    }
}
