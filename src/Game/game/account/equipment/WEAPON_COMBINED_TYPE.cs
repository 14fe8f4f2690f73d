public static partial class ProtoC
{
    /// <summary>The weapon categories of the rankings.</summary>
    public enum WEAPON_COMBINED_TYPE : byte
    {
        WCT_NONE,
        WCT_TWOHAND_WP,
        WCT_SWORD_SHIELD,
        WCT_TWOHAND_HAMMER,
        WCT_TWOHAND_AXE,
        WCT_TWOHAND_SWORD,
        WCT_SPEAR,
        WCT_BOW,
        WCT_WAND,
        WCT_SCYTHE,
        /// <summary>
        /// Not a category but the number of values above it, WCT_NONE included: 10 now, and one
        /// more for each value inserted before it.
        /// </summary>
        WCT_COUNT,
    }
}
