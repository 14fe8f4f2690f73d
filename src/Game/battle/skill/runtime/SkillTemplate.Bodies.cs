public static partial class ProtoC
{
    // Selects and resets the bodies that several templates share.
    public partial class SkillTemplate
    {
        public void useSetAttributeBody()
        {
            type = (byte)TEMPLATE_TYPE.STT_SET_ATTRIBUTE;
            body.setAttribute ??= new();
            body.setAttribute.value = 0;
            body.setAttribute.layer = NONE;
        }

        public void useForbidBody()
        {
            type = (byte)TEMPLATE_TYPE.STT_FORBID_ABILITY;
            (body.forbidAbility ??= new()).forbidFlag = false;
        }

        public partial class BODY
        {
            public partial class ReplaceSkill
            {
                /// <summary>Whether the skill came from another slot, which holds the old one meanwhile. No skill has level 0.</summary>
                public bool isSwap => oldSkillLevel == 0 && oldEquipSlotIndex != SkillSlot.INVALID_INDEX;

                /// <param name="other">The slot that the new skill comes from, or -1.</param>
                public void store(SkillSlot replaced, int other)
                {
                    (slot, oldSkillID) = ((byte)replaced.getIndex(), replaced.id);
                    (oldSkillLevel, oldEquipSlotIndex) = other == SkillControl.NO_SLOT
                        ? (replaced.level, replaced.equipSlotIndex)
                        : ((byte)0, (byte)other);
                }
            }
        }
    }
}
