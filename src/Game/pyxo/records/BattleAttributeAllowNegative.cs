public static partial class ProtoC
{
    /// <summary>For each stored battle attribute, whether its computed value may stay below zero.</summary>
    public static readonly bool[] BattleAttributeAllowNegative = allowNegative(
        16, // ATTACK_SPEED_INCREASE
        23, // MAGIC_DMG
        24, // FLAME_DMG_INCREASE
        25, // FREEZE_DMG_INCREASE
        26, // FLASH_DMG_INCREASE
        27, // LIGHT_DMG_INCREASE
        28, // DARK_DMG_INCREASE
        52, // VISION_RANGE
        53, // EXTRA_HP
        57); // LUCKY

    private static bool[] allowNegative(params ReadOnlySpan<int> attributes)
    {
        var allowed = new bool[80];
        foreach (int attribute in attributes)
            allowed[attribute] = true;
        return allowed;
    }
}
