namespace brav.ui;

public static partial class UIPaths
{
    public const string DEBUG_WINDOW = "Common/DebugWindow";
}
