public static partial class ProtoC
{
    // The skill button that the tutorial points at.
    public partial class SkillControl
    {
        private const int NO_GUIDE = -1;

        private GuideSkill m_guideSkill = new(NO_GUIDE, angle: 0); // 0 would match the record of an empty slot

        public void setGuideSkill(int skillID, int angle) => m_guideSkill = new GuideSkill(skillID, angle);

        public void resetGuideSkill() => setGuideSkill(NO_GUIDE, angle: 0);

        public int getGuideSkillID() => m_guideSkill.skillID;

        public int getGuideAngle() => m_guideSkill.angle;

        /// <summary>Returns the slot that holds the guide skill, or -1 if none does or it can't be used now.</summary>
        public int getGuideSkillSlotIndex()
        {
            for (var i = 0; i < equipedSlots.Count; i++)
                if (equipedSlots[i].id == m_guideSkill.skillID && canUseSkill(i) == UseSkillErrorCode.OK)
                    return i;
            return NO_SLOT;
        }

        private readonly record struct GuideSkill(int skillID, int angle);
    }
}
