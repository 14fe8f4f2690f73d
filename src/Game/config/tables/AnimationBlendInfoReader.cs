namespace brav.vrk.battle.perform.etc;

/// <summary>A unit's stance for the weapons that it holds.</summary>
public sealed class AnimationBlendInfoReader : DataReader<AnimationBlendInfoReader, AnimationBlendInfo>
{
    public byte calcBlendParam(ItemInfo? mainWeapon, ItemInfo? assistWeapon) =>
        calcBlendParam(getWeaponType(mainWeapon), getWeaponType(assistWeapon));

    /// <summary>Without a second weapon any stance with the first one will do.</summary>
    public byte calcBlendParam(EQUIP_TYPE mainWeapon, EQUIP_TYPE assistWeapon) =>
        findFirst((mainWeapon, assistWeapon), static (row, asked) =>
            row.mainWeapon == (byte)asked.mainWeapon
            && (row.assistWeapon == (byte)asked.assistWeapon || asked.assistWeapon == EQUIP_TYPE.ET_COUNT))?.blendParam ?? 0;

    private static EQUIP_TYPE getWeaponType(ItemInfo? weapon) =>
        weapon is { type: (byte)ITEM_TYPE.IT_EQUIP } ? (EQUIP_TYPE)weapon.body.equip.type : EQUIP_TYPE.ET_COUNT;
}
