namespace brav.ui;

public static partial class UIPaths
{
    public const string GUILD = "VRK/Guild";
    public const string GUILD_RAID_RANK = "VRK/Paihangbang";
}
