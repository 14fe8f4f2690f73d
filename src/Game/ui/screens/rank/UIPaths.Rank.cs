namespace brav.ui;

public static partial class UIPaths
{
    public const string FLOOR_RANK = "VRK/FloorRankUI";
    public const string WEAPON_RANK = "VRK/RankUI";
}
