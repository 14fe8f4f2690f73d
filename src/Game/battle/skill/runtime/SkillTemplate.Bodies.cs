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
                /// <summary>
                /// The level that marks a swap. No skill has it. The number of the other slot then stands in place of the old
                /// skill's item.
                /// </summary>
                private const byte SWAPPED = 0;

                /// <summary>The slot that the new skill came from and that holds the old one meanwhile, or -1.</summary>
                public int swappedSlot =>
                    oldSkillLevel == SWAPPED && oldEquipSlotIndex != SkillSlot.INVALID_INDEX ? oldEquipSlotIndex : SkillControl.NO_SLOT;

                /// <param name="other">The slot that the new skill comes from, or -1.</param>
                public void store(SkillSlot replaced, int other)
                {
                    (slot, oldSkillID) = ((byte)replaced.getIndex(), replaced.id);
                    (oldSkillLevel, oldEquipSlotIndex) = other == SkillControl.NO_SLOT
                        ? (replaced.level, replaced.equipSlotIndex)
                        : (SWAPPED, (byte)other);
                }
            }
        }
    }
}
