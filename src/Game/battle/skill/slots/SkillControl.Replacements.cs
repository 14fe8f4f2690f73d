using brav.vrk.battle.logic.skill.templates;

public static partial class ProtoC
{
    // Running templates can keep other skills in the slots. Those cover the hero's own skills, and only those ever change:
    // by the player, by the equipment, or by a load. Each template's state records what it covers.
    public partial class SkillControl
    {
        private readonly List<(Skill skill, SkillTemplate state, ReplaceSkillBase template)> t_replacements = [];

        /// <summary>The covering skills that were taken away last, by skill id. Only those of the current frame count.</summary>
        private readonly Dictionary<ushort, (uint frame, SkillSlot.Content content)> m_uncovered = [];

        private bool m_isUncovered;

        /// <summary>Call when a template that replaces a skill has started or ended.</summary>
        public void updateReplacements() => uncover().Dispose();

        /// <summary>Whether a template holds the slot itself, rather than following a skill. Its own skill can't be changed then.</summary>
        public bool isHeld(int index)
        {
            findReplacements();
            foreach ((_, SkillTemplate state, ReplaceSkillBase template) in t_replacements)
                if (template.holdsSlot && state.body.replaceSkill.slot == index)
                    return true;
            return false;
        }

        /// <summary>Shows the hero's own skills in all slots until the result is disposed.</summary>
        private Uncovering uncover()
        {
            if (m_isUncovered)
                return default;

            m_isUncovered = true;
            findReplacements();
            for (int i = t_replacements.Count - 1; i >= 0; i--)
            {
                SkillTemplate.BODY.ReplaceSkill covered = t_replacements[i].state.body.replaceSkill;
                if (getSlot(covered.slot) is not { } slot)
                    continue;
                m_uncovered[slot.id] = (getOwner().getBattle().frame.currentFrame, slot.content);
                slot.content = new(covered.oldSkillID, covered.oldSkillLevel, covered.oldEquipSlotIndex);
            }
            return new(this);
        }

        /// <summary>Adds the hero's own skills, without those that cover them.</summary>
        public void storeSlots(Pool<EquipedSkill> saved)
        {
            using var _ = uncover();
            for (var i = 0; i < slots.Count; i++)
                saved.Add(slots[i].convertToEquipedSkill(i));
        }

        public void restoreSlots(IEnumerable<EquipedSkill> saved)
        {
            using var _ = uncover();
            foreach (EquipedSkill skill in saved)
            {
                // Earlier versions stored the covering skill of a slot.
                if (skill is { index: > NORMAL_SKILL_SLOT_INDEX and <= BONUS_SKILL_SLOT_INDEX, id: not 0, equipSlotIndex: SkillSlot.INVALID_INDEX })
                    continue;
                if (getSlot(skill.index) is { } slot && slot.hasChange(skill.id, skill.level, skill.equipSlotIndex))
                    slot.setSkill(skill.id, skill.level, skill.equipSlotIndex);
            }
        }

        private void cover()
        {
            foreach ((Skill skill, SkillTemplate state, ReplaceSkillBase template) in t_replacements)
            {
                SkillTemplate.BODY.ReplaceSkill covered = state.body.replaceSkill;
                covered.slot = SkillSlot.INVALID_INDEX;

                // No skill lies in two slots: its cooldown would only start in the first.
                if (!state.isRunning || getSlotIndexBySkillID(template.replacement) != NO_SLOT
                    || getSlot(template.findSlot(this)) is not { } slot)
                    continue;
                if (template.reverts)
                    (covered.slot, covered.oldSkillID, covered.oldSkillLevel, covered.oldEquipSlotIndex) =
                        ((byte)slot.getIndex(), slot.id, slot.level, slot.equipSlotIndex);
                cover(slot, template.replacement, skill.getLevel());
            }
            m_isUncovered = false;
            uploadChangedRecords();
        }

        /// <summary>
        /// Recalculating the attributes restarts the buffs of worn items, and moving a skill uncovers it for a moment. So one
        /// that returns in the same frame keeps its cooldown.
        /// </summary>
        private void cover(SkillSlot slot, ushort skillID, byte level)
        {
            if (m_uncovered.TryGetValue(skillID, out var last) && last.frame == getOwner().getBattle().frame.currentFrame)
            {
                slot.content = last.content with { level = level };
                return;
            }
            slot.content = new(skillID, level, SkillSlot.INVALID_INDEX);
            slot.resetSkillCD(0);
        }

        /// <summary>Lists the templates that replace this unit's skills, or have just ended, the oldest first.</summary>
        private void findReplacements()
        {
            t_replacements.Clear();
            if (slots.Count == 0)
                return;
            foreach (Skill skill in skillPool)
                foreach (SkillTemplate state in skill.templates)
                    if (state.type == (byte)TEMPLATE_TYPE.STT_REPLACE_SKILL && state.getTemplate() is ReplaceSkillBase template
                        && skill.getUnit(template.target) == getOwner())
                        t_replacements.Add((skill, state, template));
            t_replacements.Sort(static (left, right) =>
                (left.skill.handle.serial, left.state.index).CompareTo((right.skill.handle.serial, right.state.index)));
        }

        private readonly ref struct Uncovering(SkillControl? control)
        {
            public void Dispose() => control?.cover();
        }
    }
}
