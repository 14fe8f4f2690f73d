/*
 * Builds a table of flags, indexed by attribute type, from a short list of the types that may be
 * negative.
 */
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    /// <summary>For each stored battle attribute, whether its computed value may stay below zero.</summary>
    public static readonly bool[] BattleAttributeAllowNegative = allowNegative(
        ATTACK_SPEED_INCREASE,
        MAGIC_DMG,
        FLAME_DMG_INCREASE,
        FREEZE_DMG_INCREASE,
        FLASH_DMG_INCREASE,
        LIGHT_DMG_INCREASE,
        DARK_DMG_INCREASE,
        VISION_RANGE,
        EXTRA_HP,
        LUCKY);

    private static bool[] allowNegative(params ReadOnlySpan<BATTLE_ATTRIBUTE_TYPE> attributes)
    {
        // Entries start as false, so a type that isn't listed may not stay negative. A listed type
        // must be below COUNT.
        var allowed = new bool[(int)COUNT];
        foreach (BATTLE_ATTRIBUTE_TYPE attribute in attributes)
            allowed[(int)attribute] = true;
        return allowed;
    }
}
