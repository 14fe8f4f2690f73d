namespace brav.ui;

public static partial class UIPaths
{
    public const string ENDLESS = "VRK/WujinUI";
}
