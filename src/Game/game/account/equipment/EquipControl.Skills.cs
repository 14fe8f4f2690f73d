using brav.vrk.battle.logic.attribute.e;

public static partial class ProtoC
{
    // The skills that worn items grant.
    public partial class EquipControl
    {
        private readonly OrderedDictionary<uint, List<EquipedSkill>> m_equipSkills = [];

        /// <summary>Returns the skill as the slot's item grants it, or null.</summary>
        public SkillDetail? findSkill(EQUIP_SLOT_TYPE slot, uint skillID) =>
            getEquip(slot)?.body.equip.skillList.Find(skill => skill.skillID == skillID);

        public bool hasSkillByID(EQUIP_SLOT_TYPE slot, uint skillID) => findSkill(slot, skillID) != null;

        /// <summary>Rebuilds the table of the skills that active items grant: by skill id, lowest level first.</summary>
        public OrderedDictionary<uint, List<EquipedSkill>> getEquipSkills()
        {
            releaseEquipSkills();
            for (EQUIP_SLOT_TYPE slot = 0; slot < EQUIP_SLOT_TYPE.EST_COUNT; slot++)
                if (isEquipActive(slot))
                    foreach (SkillDetail skill in getEquip(slot)!.body.equip.skillList)
                        addEquipSkill(slot, skill);
            return m_equipSkills;
        }

        private void addEquipSkill(EQUIP_SLOT_TYPE slot, SkillDetail skill)
        {
            if (!m_equipSkills.TryGetValue(skill.skillID, out List<EquipedSkill>? offers))
            {
                offers = ClassObjectPool<List<EquipedSkill>>.getInstance().get();
                offers.Clear();
                m_equipSkills.Add(skill.skillID, offers);
            }

            EquipedSkill offer = ClassObjectPool<EquipedSkill>.getInstance().get();
            offer.index = -1;
            offer.id = (ushort)skill.skillID;
            offer.level = (byte)skill.skillLevel;
            offer.equipSlotIndex = (byte)slot;

            int index = offers.Count;
            while (index > 0 && offers[index - 1].level > offer.level)
                index--;
            offers.Insert(index, offer);
        }

        private void releaseEquipSkills()
        {
            foreach ((_, List<EquipedSkill> offers) in m_equipSkills)
            {
                foreach (EquipedSkill offer in offers)
                    ClassObjectPool<EquipedSkill>.getInstance().release(offer);
                ClassObjectPool<List<EquipedSkill>>.getInstance().release(offers);
            }
            m_equipSkills.Clear();
        }

        /// <summary>New attributes can change which items are active, and so which skills a hero has.</summary>
        [RegisterEvent(typeof(UpdateAttributeEvent))]
        public sealed class onUpdateAttributeEvent : EventHandler
        {
            public override void onEvent(EventBase e)
            {
                // A loaded unit already has the skill slots that were saved. A dead one keeps its own until it is revived, because
                // the buffs that it lacks may be what makes its equipment valid.
                if (((UpdateAttributeEvent)e).context is { isFromBuff: false, unit: { } unit } && unit.isHero() && !unit.hasDeadAction())
                    unit.skill.checkSkillValid();
            }
        }
    }
}
