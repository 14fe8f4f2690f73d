using brav.vrk.battle.logic.skill.templates;

public static partial class ProtoC
{
    // Running templates can keep other skills in the slots. Those cover the hero's own skills, and only those ever change:
    // by the player, by the equipment, by a load, or for good by a template. Each running template's state records what it covers.
    public partial class SkillControl
    {
        /// <summary>
        /// Marks a saved list without covering skills by a record that belongs to no slot. Earlier versions also stored those skills.
        /// </summary>
        private const int OWN_SKILLS_ONLY = NO_SLOT;

        private readonly List<(Skill skill, SkillTemplate state, ReplaceSkillBase template)> t_replacements = [];

        /// <summary>The covering skills that were taken away last, by skill id. Only those of the current frame count.</summary>
        private readonly Dictionary<ushort, (uint frame, SkillSlot.Content content)> m_uncovered = [];

        private bool m_isUncovered;

        /// <summary>Call when a template that replaces a skill has started or ended.</summary>
        public void updateReplacements() => uncover().Dispose();

        /// <summary>Returns the hero's own skill in a slot, which another one may cover; 0 for none.</summary>
        public ushort getOwnSkillID(int index)
        {
            findReplacements();
            foreach ((_, SkillTemplate state, _) in t_replacements)
            {
                SkillTemplate.BODY.ReplaceSkill covered = state.body.replaceSkill;
                if (covered.slot == index)
                    return covered.oldSkillID;
                if (covered.swappedSlot == index && getSlot(covered.slot) is { } other)
                    return other.id;
            }
            return slots[index].id;
        }

        /// <summary>
        /// Whether the slot's own skill can't be changed: the hero lacks the ability for the bonus slot, or a template holds the slot
        /// itself, rather than following a skill.
        /// </summary>
        public bool isHeld(int index)
        {
            if (index > getLastUseableSlotIndex())
                return true;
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
                if (covered.swappedSlot != NO_SLOT)
                {
                    swap(slot, slots[covered.swappedSlot]);
                    continue;
                }
                m_uncovered[slot.id] = (getOwner().getBattle().frame.currentFrame, slot.content);
                slot.content = new(covered.oldSkillID, covered.oldSkillLevel, covered.oldEquipSlotIndex);
            }
            return new(this);
        }

        /// <summary>Puts a template's skill among the hero's own, where it stays.</summary>
        public void replaceForGood(ReplaceSkillBase template, byte level)
        {
            using var _ = uncover();
            replace(template, level, covered: null);
        }

        /// <summary>Adds the hero's own skills, without those that cover them.</summary>
        public void storeSlots(Pool<EquipedSkill> saved)
        {
            using var _ = uncover();
            for (var i = 0; i < slots.Count; i++)
                saved.Add(slots[i].convertToEquipedSkill(i));
            saved.Add(new EquipedSkill { index = OWN_SKILLS_ONLY });
        }

        /// <summary>Restores what <see cref="storeSlots"/> has added.</summary>
        public void restoreSlots(IEnumerable<EquipedSkill> saved)
        {
            bool hasOnlyOwn = saved.Any(static skill => skill.index == OWN_SKILLS_ONLY);
            setSlots(saved.Where(skill => hasOnlyOwn || !isCovering(skill)));
        }

        public void setSlots(IEnumerable<EquipedSkill> saved)
        {
            using var _ = uncover();
            foreach (EquipedSkill skill in saved)
                if (getSlot(skill.index) is { } slot && slot.hasChange(skill.id, skill.level, skill.equipSlotIndex))
                    slot.setSkill(skill.id, skill.level, skill.equipSlotIndex);
        }

        private void cover()
        {
            foreach ((Skill skill, SkillTemplate state, ReplaceSkillBase template) in t_replacements)
            {
                SkillTemplate.BODY.ReplaceSkill covered = state.body.replaceSkill;
                covered.slot = SkillSlot.INVALID_INDEX;

                if (state.isRunning)
                    replace(template, skill.getLevel(), covered);
            }
            m_isUncovered = false;
            uploadChangedRecords();
        }

        /// <summary>Puts a template's skill into its slot. A skill that lies in another slot changes places with the one there.</summary>
        private void replace(ReplaceSkillBase template, byte level, SkillTemplate.BODY.ReplaceSkill? covered)
        {
            if (getSlot(template.findSlot(this)) is not { } slot || slot.id == template.replacement)
                return;
            int other = template.replacement == 0 ? NO_SLOT : getSlotIndexBySkillID(template.replacement);

            // No skill lies in two slots: its cooldown would only start in the first.
            if (other is NORMAL_SKILL_SLOT_INDEX or > BONUS_SKILL_SLOT_INDEX)
                return;
            covered?.store(slot, other);
            if (other != NO_SLOT)
                swap(slot, slots[other]);
            else
                cover(slot, template.replacement, level);
        }

        /// <summary>Tells a covering skill in an earlier version's list by the missing item.</summary>
        private static bool isCovering(EquipedSkill saved) => saved is
        {
            index: > NORMAL_SKILL_SLOT_INDEX and <= BONUS_SKILL_SLOT_INDEX, id: not 0, equipSlotIndex: SkillSlot.INVALID_INDEX,
        };

        private static void swap(SkillSlot one, SkillSlot other) => (one.content, other.content) = (other.content, one.content);

        /// <summary>
        /// Recalculating the attributes restarts the buffs of worn items, and moving a skill uncovers it for a moment. So one
        /// that returns in the same frame keeps its cooldown.
        /// </summary>
        private void cover(SkillSlot slot, ushort skillID, byte level)
        {
            if (skillID == 0)
            {
                slot.content = SkillSlot.Content.Emptied;
                return;
            }
            if (m_uncovered.TryGetValue(skillID, out var last) && last.frame == getOwner().getBattle().frame.currentFrame)
            {
                slot.content = last.content with { level = level };
                return;
            }
            slot.content = new(skillID, level, SkillSlot.INVALID_INDEX);
            slot.resetSkillCD(0);
        }

        /// <summary>Lists the templates that replace this unit's skills for a time, or have just ended, the oldest first.</summary>
        private void findReplacements()
        {
            t_replacements.Clear();
            if (slots.Count == 0)
                return;
            foreach (Skill skill in skillPool)
                foreach (SkillTemplate state in skill.templates)
                    if (state.type == (byte)TEMPLATE_TYPE.STT_REPLACE_SKILL && state.getTemplate() is ReplaceSkillBase { reverts: true } template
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
