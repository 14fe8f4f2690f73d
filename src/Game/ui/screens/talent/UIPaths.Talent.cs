/*
 * Holds the path of the talent screen's UI as a constant.
 */
namespace brav.ui;

public static partial class UIPaths
{
    public const string TALENT = "VRK/Talent";
}
