/*
 * Names the two compass overlays, which open each other through these paths.
 */
namespace brav.ui;

public static partial class UIPaths
{
    public const string COMPASS_ALTAR = "VRK/AltarTaoismCompass";
    public const string COMPASS_REVERT = "VRK/TaoismRevert";
}
