using brav.vrk.account;
using brav.vrk.mpraid.etc;

namespace LocalServer.Game;

/// <summary>A user's team raids: when the reward of each level was last taken, and the reward that waits.</summary>
[Record]
public sealed partial class RaidLog
{
    public List<MPRaidData> history = [];
    public List<Reward> pending = []; // at most one

    /// <summary>Drawn in advance, with its equipment already made, so that the player gets exactly what was shown.</summary>
    [Record]
    public sealed partial class Reward
    {
        public uint raidID;
        public byte level;
        public bool isRedrawn;
        public List<Item> items = [];
        public List<Amount> amounts = [];
    }

    [Record]
    public sealed partial class Amount
    {
        public RewardBagItem entry;
        public int count;
    }
}

public static class RaidRules
{
    public static bool MayEnterRaid(this Player player, uint raidID) =>
        MPRaidInfoReader.getInstance().getItem(raidID) is { } raid && player.User.Characters.Any(character => character.MeetsGroup(raid.openCondGrpID));

    /// <summary>A level counts as passed once its reward has been taken. Returns -1 for none.</summary>
    public static int MaxPassedLevel(this User user, uint raidID) => user.Section<RaidLog>().history.getMaxPassedLevel(raidID);

    public static bool HasTakenRaidReward(this Player player, uint raidID, int level) =>
        player.User.Section<RaidLog>().history.Find(raid => raid.instanceID == raidID)?.dataList.Find(entry => entry.level == level)?.takeTime
            >= RaidRenewal.last(player.Now, ServerClock.TimeZone);
}
