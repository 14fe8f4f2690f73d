using brav.vrk.battle.logic.attribute;
using brav.vrk.item;
using game.ui.uidata.bag;

public static partial class ProtoC
{
    public partial class EquipControl
    {
        private const int SLOT_COUNT = (int)EQUIP_SLOT_TYPE.EST_COUNT;

        /// <summary>By slot: the worn item's wear condition holds. The slot's attribute updater writes it.</summary>
        private readonly bool[] m_slotValid = new bool[SLOT_COUNT];

        /// <summary>Modifiers of the equipment as a whole, by ITEM_ATTR_TYPE.</summary>
        private readonly int[] m_equipItemAttrValueMap = new int[(int)ITEM_ATTR_TYPE.IAT_COUNT];

        /// <summary>The part of those modifiers that skills add. After a load, only the equipment adds its own again.</summary>
        private int m_demandOfSkills;

        private EquipControlUpdater? m_updater;

        /// <summary>The worn items in slot order.</summary>
        public ItemPlaces.ItemEnumerator items => equips.upTo(SLOT_COUNT);

        public override void open()
        {
            equips.Clear();
            if (isShadow())
                return; // It copies its hero's slots.

            equips[SLOT_COUNT - 1] = null; // the slots are there, but empty
            Array.Clear(m_slotValid);
            Array.Clear(m_equipCount);
            m_lastUpdateFrame = 0;
            startBattleWeapon = (byte)WEAPON_COMBINED_TYPE.WCT_NONE;
            attachUpdater();
        }

        public override void openFromBuff()
        {
            startBattleWeapon = (byte)getWeaponType();
            attachUpdater();
        }

        public override void close()
        {
            releaseEquipSkills();
            Array.Clear(m_equipItemAttrValueMap);
            m_demandOfSkills = 0;
        }

        /// <summary>Returns null for an empty slot and for a slot out of range.</summary>
        public Item? getEquip(EQUIP_SLOT_TYPE slot) => equips[(int)slot];

        /// <summary>Writes the location into the item and stores a copy; null empties the slot.</summary>
        public void setItem(EQUIP_SLOT_TYPE slot, Item? item)
        {
            equips.store(ItemPlaces.NOWHERE, (int)slot, item);
            if (m_updater == null)
                return;

            m_updater.setupEquipSlot(slot);
            if (slot == EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)
                getOwner().fashionControl.onMainWeaponChanged();
        }

        public void deleteItem(EQUIP_SLOT_TYPE slot)
        {
            debuger.assert(getEquip(slot) != null);
            setItem(slot, null);
        }

        /// <summary>Installs the items that a hero enters the battle with; each one's position is its slot.</summary>
        public void initEquipData(List<Item> worn)
        {
            foreach (Item item in worn)
                if (item.pos is >= 0 and < SLOT_COUNT)
                    setItem((EQUIP_SLOT_TYPE)item.pos, item);
            startBattleWeapon = (byte)getWeaponType();
        }

        /// <summary>Copies the slots whose item id differs.</summary>
        public void copyFrom(EquipControl other)
        {
            for (EQUIP_SLOT_TYPE slot = 0; slot < EQUIP_SLOT_TYPE.EST_COUNT; slot++)
                if (getEquip(slot)?.id != other.getEquip(slot)?.id)
                    setItem(slot, other.getEquip(slot));
        }

        public void setSlotValid(EQUIP_SLOT_TYPE slot, bool isValid) => m_slotValid[(int)slot] = isValid;

        // A shadow reads its hero's flags: a copy of them would be lost in a save.
        public bool isSlotValid(EQUIP_SLOT_TYPE slot) =>
            (isShadow() ? getOwner().getLinkUnit()?.equip : this)?.m_slotValid[(int)slot] == true;

        /// <summary>Whether the slot holds an item whose wear condition holds.</summary>
        public bool isEquipActive(EQUIP_SLOT_TYPE slot) => getEquip(slot) != null && isSlotValid(slot);

        public void addEquipItemAttr(ITEM_ATTR_TYPE type, VALUE_TYPE valueType, int value)
        {
            if (type < ITEM_ATTR_TYPE.IAT_COUNT)
                m_equipItemAttrValueMap[(int)type] += BagUIUtils.getAttributeValue(valueType, value);
        }

        public void removeEquipItemAttr(ITEM_ATTR_TYPE type, VALUE_TYPE valueType, int value) =>
            addEquipItemAttr(type, valueType, -value);

        /// <summary>Lets a skill lower the attribute demands of all worn items by a percentage, or take that back.</summary>
        public void changeDemand(int percent)
        {
            m_demandOfSkills += percent;
            addEquipItemAttr(ITEM_ATTR_TYPE.IAT_ATTR_DEMAND, VALUE_TYPE.VT_FIX, percent);
        }

        public int getEquipItemAttrValueByType(ITEM_ATTR_TYPE type) =>
            type < ITEM_ATTR_TYPE.IAT_COUNT ? m_equipItemAttrValueMap[(int)type] : 0;

        private bool isShadow() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_SHADOW;

        // Monsters and bullets wear nothing and are spawned often, so they get no updater tree.
        private void attachUpdater()
        {
            if ((UNIT_TYPE)getOwner().type is not (UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_CORPSE))
                return;
            m_updater ??= new(getOwner());
            m_updater.open();
            getOwner()._attribute.addUpdater(m_updater);
        }
    }
}
