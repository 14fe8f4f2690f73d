/*
 * Reads the item table and sorts equipment types into two-handed weapons, weapons, armor and
 * jewelry. The checks look only at the type, except isTwoHandWeapon, which takes it from an item
 * and returns false for null.
 */
namespace brav.vrk.common.etc;

public sealed class ItemReader : DataReader<ItemReader, ItemInfo>
{
    public bool isTwoHandWeapon(Item? item) =>
        item != null && checkTwoHandWeapon((EQUIP_TYPE)item.getInfo().body.equip.type);

    public bool checkTwoHandWeapon(EQUIP_TYPE type) => type
        is EQUIP_TYPE.ET_TWO_HAND_SWORD or EQUIP_TYPE.ET_AXE or EQUIP_TYPE.ET_STAVES or EQUIP_TYPE.ET_TWO_HAND_HAMMER
        or EQUIP_TYPE.ET_LONG_HANDLE_WEAPONS or EQUIP_TYPE.ET_BOW or EQUIP_TYPE.ET_CROSSBOW or EQUIP_TYPE.ET_SCYTHE;

    /// <summary>A shield is a weapon too.</summary>
    public bool isWeapon(EQUIP_TYPE type) =>
        type is (>= EQUIP_TYPE.ET_ONE_HAND_SWORD and <= EQUIP_TYPE.ET_SHIELD) or EQUIP_TYPE.ET_SCYTHE;

    public bool isArmor(EQUIP_TYPE type) => type is >= EQUIP_TYPE.ET_ARMOR and <= EQUIP_TYPE.ET_SHOES;

    public bool isJewelry(EQUIP_TYPE type) => type is EQUIP_TYPE.ET_NECKLACE or EQUIP_TYPE.ET_RING;
}
