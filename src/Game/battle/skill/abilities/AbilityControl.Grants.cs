public static partial class ProtoC
{
    public partial class AbilityControl
    {
        /// <summary>Grants an ability for as long as a buff lasts.</summary>
        /// <param name="limitSkill">Only this skill and its scripts may use it.</param>
        public void addAbilityByBuff(uint id, Skill buff, Skill? limitSkill)
        {
            if (hasAbility(id) || !checkUnion(id))
                return;

            Ability? granted = findAbilityByBuff(buff, id);
            if (granted == null)
            {
                granted = Ability.get(id, ABILITY_RESOURCE_TYPE.ART_BUFF, buff.getLevel());
                insert(granted);
            }
            granted.count = granted.getInfo().count;
            granted.body.buff.handle = buff.handle;
            granted.setSkillLimit(limitSkill?.handle ?? Handle.INVALID, limitSkill?.getOriginInfo()?.getInfo().id ?? 0);
        }

        public void addAbilityByGm(uint id)
        {
            if (!hasAbility(id) && checkUnion(id))
                insert(Ability.get(id, ABILITY_RESOURCE_TYPE.ART_GM, level: 1));
        }

        /// <summary>Grants an ability, even if the unit already has it.</summary>
        public void addAbility(uint abilityID, byte level, int addtion)
        {
            if (!checkUnion(abilityID))
                return;
            Ability granted = Ability.get(abilityID, ABILITY_RESOURCE_TYPE.ART_GM, level);
            granted.addtion = addtion;
            insert(granted);
        }

        /// <summary>Grants an ability for a worn item. Several items can grant the same ability.</summary>
        public void addAbilityByEquipSlot(EQUIP_SLOT_TYPE slot, uint abilityID, byte level, int addtion)
        {
            if (hasAbility(abilityID))
            {
                appendEquipSlot(abilityID, slot);
                return;
            }
            if (!checkUnion(abilityID))
                return;
            Ability granted = Ability.get(abilityID, ABILITY_RESOURCE_TYPE.ART_EQUIP, level);
            granted.body.equip.equipSlot.Add((byte)slot);
            granted.addtion = addtion;
            insert(granted);
        }

        public void appendEquipSlot(uint abilityID, EQUIP_SLOT_TYPE slot)
        {
            for (var i = 0; i < ability.Count; i++)
            {
                if (!isFromEquip(ability[i], abilityID))
                    continue;
                ability[i].body.equip.equipSlot.Add((byte)slot);
                return;
            }
        }

        /// <summary>Removes an item as a source of an ability, and the ability with its last source.</summary>
        public void removeEquipAbility(uint abilityID, EQUIP_SLOT_TYPE slotType)
        {
            for (int i = ability.Count - 1; i >= 0; i--)
            {
                if (!isFromEquip(ability[i], abilityID))
                    continue;
                List<byte> slots = ability[i].body.equip.equipSlot;
                slots.Remove((byte)slotType);
                if (slots.Count == 0)
                    removeAt(i);
            }
        }

        public void removeAbilityByID(uint id)
        {
            for (int i = ability.Count - 1; i >= 0; i--)
                if (ability[i].id == id)
                    removeAt(i);
        }

        /// <summary>Returns whether the ability exists and none of the unit's abilities excludes it.</summary>
        public bool checkUnion(uint abilityID)
        {
            if (AbilityReader.getInstance().getItem(abilityID) is not { } info)
            {
                debuger.error("find ability:{0} failed", abilityID);
                return false;
            }

            for (var i = 0; i < ability.Count; i++)
            {
                if (ability[i].checkUnion(info.unionTagList))
                    continue;
                debuger.error("ability:{0} check union failed", abilityID);
                return false;
            }
            return true;
        }

        /// <summary>Removes all abilities, whatever granted them.</summary>
        public void clearAbility()
        {
            foreach (Ability held in ability)
                Ability.release(getOwner().getBattle(), held);
            ability.Clear();
        }

        public override void close()
        {
            clearAbility();
            move = 0;
            rotate = 0;
            dialog = 0;
            dyingCount = 0;
            item = 0;
        }

        /// <summary>Keeps the list sorted by descending priority, then by descending id.</summary>
        private void insert(Ability added)
        {
            int place = ability.Count;
            while (place > 0 && !isBefore(ability[place - 1], added))
                place--;
            ability.Insert(place, added);
        }

        private void removeAt(int place)
        {
            Ability removed = ability[place];
            ability.RemoveAt(place);
            Ability.release(getOwner().getBattle(), removed);
        }

        private static bool isBefore(Ability a, Ability b) =>
            (a.getInfo().priority, a.id).CompareTo((b.getInfo().priority, b.id)) > 0;

        private static bool isFromEquip(Ability held, uint id) =>
            held.id == id && (ABILITY_RESOURCE_TYPE)held.type == ABILITY_RESOURCE_TYPE.ART_EQUIP;
    }
}
