namespace brav.ui;

public static partial class UIPaths
{
    public const string ALL_RANK = "VRK/AllRank";
    public const string FLOOR_RANK = "VRK/FloorRankUI";
    public const string WEAPON_RANK = "VRK/RankUI";
}
