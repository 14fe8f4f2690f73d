public static partial class ProtoC
{
    public partial class EquipControl
    {
        [Pending]
        public void addEquipItemAttr(ITEM_ATTR_TYPE type, VALUE_TYPE valueType, int value) { }

        /// <summary>Whether the slot holds an item of a type; ET_COUNT stands for an empty slot.</summary>
        [Pending]
        public bool checkEquipTypeBySlotType(EQUIP_SLOT_TYPE slot, EQUIP_TYPE type) => type == EQUIP_TYPE.ET_COUNT;

        /// <summary>The worn items that are or were cursed.</summary>
        [Pending]
        public int getCurseCount() => 0;

        /// <summary>The worn items with a random affix of this level or a higher one.</summary>
        [Pending]
        public int getEquipAffixCount(byte level) => 0;

        [Pending]
        public Item? getEquip(EQUIP_SLOT_TYPE slot) => equips[(int)slot];

        /// <summary>The worn items of a quality.</summary>
        [Pending]
        public int getEquipCount(ITEM_QUALITY_TYPE quality) => 0;

        /// <summary>What the worn equipment adds up to in one kind of item attribute.</summary>
        [Pending]
        public int getEquipItemAttrValueByType(ITEM_ATTR_TYPE type) => 0;

        /// <summary>Whether the slot holds an item that may be worn.</summary>
        [Pending]
        public bool isEquipActive(EQUIP_SLOT_TYPE slot) => equips[(int)slot] != null;

        [Pending]
        public bool isSlotValid(EQUIP_SLOT_TYPE slot) => equips[(int)slot] != null;

        /// <summary>The skills that the worn items offer, by skill id.</summary>
        [Pending]
        public OrderedDictionary<uint, List<EquipedSkill>> getEquipSkills() => [];

        [Pending]
        public void removeEquipItemAttr(ITEM_ATTR_TYPE type, VALUE_TYPE valueType, int value) { }
    }
}
