public static partial class ProtoC
{
    public partial class SkillControl
    {
        /// <summary>The damage that the unit is taking; what runs before it counts may change it.</summary>
        [Pending] public int hurt;

        [Pending]
        public void addSkillEnhanceDamage(ushort skillID, int damage) { }

        [Pending]
        public void addSkillEnhanceLevel(ushort skillID, byte level) { }

        [Pending]
        public int getSkillEnhanceDamage(ushort skillID) => 0;

        [Pending]
        public SkillSlot? getSlot(int index) => index < slots?.Count ? slots[index] : null;

        [Pending]
        public void resetSkillEnhance() { }

        /// <summary>Uses the skill of a slot, if that is possible now.</summary>
        [Pending]
        public bool useSkill(byte index, SkillCastContext castContext) => false;

        /// <summary>Starts a skill that needs no slot.</summary>
        [Pending]
        public Skill? useSkillBySkillID(ushort skillID, byte level, SkillUseContext context) => null;

        [Pending]
        public Skill? useSkillCombine(string templatePath, SkillUseContext context, Skill? currentSkill, byte level) => null;
    }

    public partial class SkillSlot
    {
        /// <summary>Milliseconds until the slot is ready.</summary>
        [Pending]
        public int getSkillCD() => cooldown;

        /// <summary>Makes the slot ready so many milliseconds earlier.</summary>
        [Pending]
        public void setCoolDown(int amount) { }
    }
}
