/*
 * Adds the achievement screen's path to the table of UI paths.
 */
namespace brav.ui;

public static partial class UIPaths
{
    public const string ACHIEVEMENT = "VRK/Achievement";
}
