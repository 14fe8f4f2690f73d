using static ProtoC.EQUIP_TYPE;
using static ProtoC.WEAPON_COMBINED_TYPE;

public static partial class ProtoC
{
    // The weapon combination, by which challenge runs are ranked.
    public partial class EquipControl
    {
        /// <summary>The value of <see cref="startBattleWeapon"/> once the hero has changed to another combination.</summary>
        public const byte WEAPON_CHANGED = 255;

        /// <summary>The WEAPON_COMBINED_TYPE with which the hero entered the battle.</summary>
        public byte startBattleWeapon;

        /// <summary>ET_COUNT stands for an empty hand.</summary>
        public static WEAPON_COMBINED_TYPE getCombineWeaponType(EQUIP_TYPE main, EQUIP_TYPE assistant) => main switch
        {
            ET_ONE_HAND_SWORD or ET_ONE_HAND_HAMMER =>
                assistant is ET_ONE_HAND_SWORD or ET_ONE_HAND_HAMMER ? WCT_TWOHAND_WP : WCT_SWORD_SHIELD,
            ET_TWO_HAND_SWORD => WCT_TWOHAND_SWORD,
            ET_AXE => WCT_TWOHAND_AXE,
            ET_WAND or ET_STAVES => WCT_WAND,
            ET_TWO_HAND_HAMMER => WCT_TWOHAND_HAMMER,
            ET_LONG_HANDLE_WEAPONS => WCT_SPEAR,
            ET_BOW or ET_CROSSBOW => WCT_BOW,
            ET_SCYTHE => WCT_SCYTHE,
            _ => WCT_NONE,
        };

        public static WEAPON_COMBINED_TYPE getCombineWeaponType(Item? main, Item? assistant) =>
            getCombineWeaponType(getEquipType(main), getEquipType(assistant));

        /// <summary>The combination that is worn now.</summary>
        public WEAPON_COMBINED_TYPE getWeaponType() =>
            getCombineWeaponType(getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON), getEquip(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON));

        /// <summary>Sets <see cref="WEAPON_CHANGED"/> if the worn combination differs from the starting one.</summary>
        public void checkWeaponType()
        {
            WEAPON_COMBINED_TYPE current = getWeaponType();
            if (current != WCT_NONE && (byte)current != startBattleWeapon)
                startBattleWeapon = WEAPON_CHANGED;
        }

        /// <summary>Whether the slot holds equipment of a type; ET_COUNT asks for an empty slot.</summary>
        public bool checkEquipTypeBySlotType(EQUIP_SLOT_TYPE slot, EQUIP_TYPE type) => getEquipType(getEquip(slot)) == type;

        private static EQUIP_TYPE getEquipType(Item? item) => (EQUIP_TYPE?)item?.getInfo().body.equip?.type ?? ET_COUNT;
    }
}
