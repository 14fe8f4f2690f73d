namespace brav.ui;

public static partial class UIPaths
{
    public const string FLOOR_RANK = "VRK/FloorRankUI";
}
