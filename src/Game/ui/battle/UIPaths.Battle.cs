/*
 * Adds battle-related entries to the constants that name screens for UIModule.
 */
namespace brav.ui;

public static partial class UIPaths
{
    public const string BOTTOM_TIP = "Common/BottomTip";
    public const string WARNING = "VRK/WarningUI";
    public const string CURSE_ALTAR = "VRK/CurseAltarUI";
}
