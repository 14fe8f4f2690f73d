/*
 * Names the UI paths of result windows, such as RAID_REWARD for RaidRewardUIData.
 */
namespace brav.ui;

public static partial class UIPaths
{
    public const string BATTLE_END = "VRK/BattleEndUI";
    public const string RAID_PASS = "VRK/RaidPassUI";
    public const string RAID_REWARD = "VRK/RaidRewardUI";
    public const string FUBEN_END = "VRK/FubenEndUI";
}
