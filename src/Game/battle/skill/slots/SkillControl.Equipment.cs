using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    // Keeps the slots in line with the skills that the worn equipment offers.
    public partial class SkillControl
    {
        public void checkSkillValid()
        {
            using var _ = uncover();
            checkNormalSkillValid();
            checkEquipSkillsValid();
            fillSkillSlots();
        }

        /// <summary>
        /// Takes a skill out of the closed bonus slot once another is free. Runs every frame, because a buff that has opened the slot can
        /// end without a change of attributes. The end of a covering skill is too early: a recalculation ends and restarts the buffs
        /// of worn items, and the slot seems closed meanwhile.
        /// </summary>
        private void checkClosedSlot()
        {
            if (slots[BONUS_SKILL_SLOT_INDEX].equipSlotIndex != SkillSlot.INVALID_INDEX && !isOpen(BONUS_SKILL_SLOT_INDEX)
                && findSlotToFill() != NO_SLOT && !getOwner().hasDeadAction())
                checkSkillValid();
        }

        /// <summary>Chooses the normal attack from the weapons in hand.</summary>
        public void checkNormalSkillValid()
        {
            Item? main = getValidEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON);
            Item? assistant = getValidEquip(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON);
            ushort id = TwoHandSkillReader.getInstance().getNormalSkillID(main, assistant);
            if (id == 0)
            {
                var unarmed = (ushort)GlobalConfigReader.getInstance().initial_attack;
                setSlot(NORMAL_SKILL_SLOT_INDEX, unarmed, level: 1, SkillSlot.INVALID_INDEX, canReduplicate: false);
                return;
            }

            var level = (byte)(main ?? assistant)!.getGenerateInfo().normalSkill.skillLevel;
            EQUIP_SLOT_TYPE hand = main != null ? EQUIP_SLOT_TYPE.EST_MAIN_WEAPON : EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON;
            setSlot(NORMAL_SKILL_SLOT_INDEX, id, level, (byte)hand, canReduplicate: false);
        }

        /// <summary>
        /// Updates or removes the skills that came from equipment. Cooling and locked slots wait for a later check, but follow an
        /// item that changes hands.
        /// </summary>
        private void checkEquipSkillsValid()
        {
            var offers = getOwner().equip.getEquipSkills();
            for (byte i = 1; i < slots.Count; i++)
            {
                if (slots[i] is { id: 0 } or { equipSlotIndex: SkillSlot.INVALID_INDEX })
                    continue;
                offers.TryGetValue(slots[i].id, out List<EquipedSkill>? offered);
                if (!trySetSlot(i))
                    slots[i].equipSlotIndex = offered?[0].equipSlotIndex ?? slots[i].equipSlotIndex;
                else if (offered != null)
                    changeSkill(i, offered[0].id, offered[0].level, offered[0].equipSlotIndex);
                else
                    deleteSkill(i);
            }
        }

        /// <summary>Fills the empty slots with offered skills that aren't in a slot yet.</summary>
        private void fillSkillSlots()
        {
            int empty = findSlotToFill();
            if (empty == NO_SLOT)
                return;

            List<ushort> assigned = getSlotSkillIDList();
            foreach ((_, List<EquipedSkill> offered) in getOwner().equip.getEquipSkills())
            {
                if (assigned.Contains(offered[0].id))
                    continue;
                setSlot((byte)empty, offered[0].id, offered[0].level, offered[0].equipSlotIndex, canReduplicate: false);
                empty = findSlotToFill();
                if (empty == NO_SLOT)
                    return;
            }
        }

        private int findSlotToFill() => findEmptySlot(static slot => !slot.isEmptied());

        private Item? getValidEquip(EQUIP_SLOT_TYPE slot) => getOwner().equip.isSlotValid(slot) ? getOwner().equip.getEquip(slot) : null;
    }
}
