public static partial class ProtoC
{
    // Extra levels and damage by skill id. Not saved: every attribute recalculation refills them.
    public partial class SkillControl
    {
        private readonly Dictionary<ushort, byte> m_skillEnhanceLevel = [];
        private readonly Dictionary<ushort, int> m_skillEnhanceDamage = [];

        public void addSkillEnhanceLevel(ushort skillID, byte level) =>
            m_skillEnhanceLevel[skillID] = (byte)(getSkillEnhanceLevel(skillID) + level);

        public void addSkillEnhanceDamage(ushort skillID, int damage) =>
            m_skillEnhanceDamage[skillID] = getSkillEnhanceDamage(skillID) + damage;

        public byte getSkillEnhanceLevel(ushort skillID) => m_skillEnhanceLevel.GetValueOrDefault(skillID);

        public int getSkillEnhanceDamage(ushort skillID) => m_skillEnhanceDamage.GetValueOrDefault(skillID);

        public void resetSkillEnhance()
        {
            m_skillEnhanceLevel.Clear();
            m_skillEnhanceDamage.Clear();
        }
    }
}
