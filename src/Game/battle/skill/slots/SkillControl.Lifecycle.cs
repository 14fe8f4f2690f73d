public static partial class ProtoC
{
    public partial class SkillControl
    {
        public const int NORMAL_SKILL_SLOT_INDEX = 0;
        public const int SPECIAL_SKILL_SLOT_START = 5;
        public const int FINAL_SKILL_SLOT_INDEX = 10;
        public const int SKILL_SLOT_CNT = 11;

        /// <summary>The damage that the unit is about to take. Scripts that run before it is applied may overwrite it.</summary>
        public int hurt;

        public override int doStart()
        {
            slots ??= [];
            equipedSlots ??= [];
            if (!getOwner().isHero())
                return 0;

            while (slots.Count < SKILL_SLOT_CNT)
                slots.Add(new SkillSlot());
            while (equipedSlots.Count < SPECIAL_SKILL_SLOT_START)
            {
                var record = new EquipedSkill();
                record.initData(equipedSlots.Count);
                equipedSlots.Add(record);
            }

            // A save doesn't record a slot's class, so a loaded control has a plain slot here too.
            var finalSlot = new FinalSkillSlot();
            ProtoTypeCopy<SkillSlot>(slots[FINAL_SKILL_SLOT_INDEX], finalSlot);
            slots[FINAL_SKILL_SLOT_INDEX] = finalSlot;
            return 0;
        }

        public override void open()
        {
            m_uploadEquipedSKill = true;
            for (var i = 0; i < slots.Count; i++)
                slots[i].open(getOwner(), i);
            resetEquipedSkills();
            curSkill = Handle.INVALID;
            hurt = 0;
            resetGuideSkill();
            debuger.assert(bulletTimes == 0);
        }

        public override void openFromBuff()
        {
            m_uploadEquipedSKill = true;
            for (var i = 0; i < slots.Count; i++)
                slots[i].openFromBuff(getOwner(), i);
        }

        public override void routine(int deltaTime)
        {
            foreach (SkillSlot slot in slots)
                slot.routine(deltaTime);
            if (!getOwner().isHero())
                return;
            tryCastCachedSkill(getOwner());
            checkClosedSlot();
        }

        public override void close()
        {
            if (bulletTimes != 0)
                getOwner().getBattle().skillPool.addBulletTimes(-bulletTimes);
            bulletTimes = 0;
            resetEquipedSkills();
            m_uncovered.Clear();
            if (getOwner().isHero())
                getOwner().asHero().cacheSkillInfo?.clear();
        }

        /// <summary>Returns null for an index outside the slot list.</summary>
        public SkillSlot? getSlot(int index) => (uint)index < (uint)slots.Count ? slots[index] : null;

        public int getSlotsCount() => slots.Count;

        public override string ToString() => string.Concat(slots.Select(static slot => slot.getCurrentSkill() is { } skill
            ? $" slotIndex:{slot.getIndex()} currentSkill:{skill.handle} "
            : "currentSkill = null"));
    }
}
