using brav.vrk.battle.logic.net.command;

public static partial class ProtoC
{
    // Which skill sits in which slot, and the records that tell the server about it.
    public partial class SkillControl
    {
        public const int NO_SLOT = -1;
        public const int BONUS_SKILL_SLOT_INDEX = 4;

        /// <summary>The server's list has one more entry than there are records here.</summary>
        private const int STORED_SKILL_COUNT = 6;

        private readonly List<ushort> t_slotSkillIDList = [];
        private bool m_uploadEquipedSKill;
        private bool m_hasChangedRecords;

        /// <summary>Returns whether a slot accepts an assignment: it must be neither cooling down nor locked.</summary>
        public bool trySetSlot(byte index) => getSlot(index) is { cooldown: 0, locked: false };

        /// <summary>Assigns a skill to a slot; id 0 empties it. A replaced skill changes below the one that covers it.</summary>
        /// <param name="level">The base level, without enhancements.</param>
        /// <param name="canReduplicate">If false, another active slot that holds the skill swaps with this one.</param>
        public bool setSlot(byte index, ushort newSkillID, byte level, byte equipSlotIndex, bool canReduplicate)
        {
            if (!trySetSlot(index))
                return false;
            using var _ = uncover();
            if (newSkillID == 0)
            {
                deleteSkill(index);
                return true;
            }
            if (!canReduplicate && !tryReplaceDuplicates(slots[index], newSkillID))
                return false;
            changeSkill(index, newSkillID, level, equipSlotIndex);
            return true;
        }

        /// <summary>Swaps the hero's own skills in two slots. Returns false if the first has none, or if one accepts no assignment.</summary>
        public bool exchangeSlots(byte from, byte to)
        {
            if (!trySetSlot(from) || !trySetSlot(to))
                return false;
            using var _ = uncover();
            SkillSlot source = slots[from];
            return source.id != 0 && setSlot(to, source.id, source.level, source.equipSlotIndex, canReduplicate: false);
        }

        public void changeSkill(byte index, ushort skillID, byte level, byte equipSlotIndex)
        {
            SkillSlot slot = slots[index];
            if (slot.hasChange(skillID, level, equipSlotIndex))
                slot.setSkill(skillID, level, equipSlotIndex);
            if (equipSlotIndex != SkillSlot.INVALID_INDEX)
                changeEquipedSkill(slot);
        }

        public void deleteSkill(byte index)
        {
            SkillSlot slot = slots[index];
            bool wasEquipped = slot.equipSlotIndex != SkillSlot.INVALID_INDEX;
            slot.clear();
            if (wasEquipped)
                changeEquipedSkill(slot);
        }

        /// <summary>Updates a slot's record. The records are uploaded once the whole change is done.</summary>
        public void changeEquipedSkill(SkillSlot slot)
        {
            if (slot.getIndex() >= equipedSlots.Count || !equipedSlots[slot.getIndex()].hasChange(slot))
                return;

            foreach (EquipedSkill record in equipedSlots)
                if (record.id == slot.id)
                    record.resetData();
            equipedSlots[slot.getIndex()].setData(slot.id, slot.getLevel(), slot.equipSlotIndex);
            m_hasChangedRecords = true;
        }

        public void closeUploadEquipedSkill() => m_uploadEquipedSKill = false;

        /// <summary>Returns whether the server's list matches the records.</summary>
        public bool compareEquipedSkills(List<EquipedSkill> other) =>
            other.Count == STORED_SKILL_COUNT && equipedSlots.Zip(other).All(static pair => pair.First.compare(pair.Second));

        public bool hasBonusSkillSlot() => getOwner().ability.hasAbility(ABILITY_TYPE.AT_ADD_SKILLSLOT);

        public int getLastUseableSlotIndex() => hasBonusSkillSlot() ? BONUS_SKILL_SLOT_INDEX : BONUS_SKILL_SLOT_INDEX - 1;

        /// <summary>Returns the skills in the usable slots. The next call reuses the list.</summary>
        public List<ushort> getSlotSkillIDList()
        {
            t_slotSkillIDList.Clear();
            for (int i = 0, last = getLastUseableSlotIndex(); i <= last; i++)
                if (getSlot(i) is { id: not 0 } slot)
                    t_slotSkillIDList.Add(slot.id);
            return t_slotSkillIDList;
        }

        /// <summary>Returns the first usable slot that is empty, or -1.</summary>
        public int getEmptySlotIndex() => findEmptySlot(static _ => true);

        /// <summary>Returns the first slot that holds a skill, or -1.</summary>
        public int getSlotIndexBySkillID(ushort skillID)
        {
            for (var i = 0; i < slots.Count; i++)
                if (slots[i].id == skillID)
                    return i;
            return NO_SLOT;
        }

        private int findEmptySlot(Predicate<SkillSlot> isWanted)
        {
            for (int i = 0, last = getLastUseableSlotIndex(); i <= last; i++)
                if (getSlot(i) is { id: 0 } slot && isWanted(slot) && !isHeld(i))
                    return i;
            return NO_SLOT;
        }

        /// <summary>Takes a skill out of the other active slots. The first of them gets the target's old skill, if it has one.</summary>
        private bool tryReplaceDuplicates(SkillSlot target, ushort skillID)
        {
            for (byte i = 1; i <= BONUS_SKILL_SLOT_INDEX; i++)
            {
                if (slots[i] == target || slots[i].id != skillID)
                    continue;
                if (!trySetSlot(i))
                    return false;
                if (target.id != 0)
                {
                    // The base level moves. The enhanced one would grow with every swap.
                    changeSkill(i, target.id, target.level, target.equipSlotIndex);
                    return true;
                }
                deleteSkill(i);
            }
            return true;
        }

        /// <summary>
        /// Uploads changed records if the own hero is in the lobby. A swap changes two, and the connection could break between
        /// them.
        /// </summary>
        private void uploadChangedRecords()
        {
            if (m_hasChangedRecords && m_uploadEquipedSKill && getOwner().shouldSaveDB() && getOwner().getBattle().floor.isLobby())
                CommandModule.getInstance().addCommand(new SetEquipedSkillCommand(equipedSlots));
            m_hasChangedRecords = false;
        }

        private void resetEquipedSkills()
        {
            foreach (EquipedSkill record in equipedSlots)
                record.resetData();
        }
    }
}
