using brav.vrk.account;
using brav.vrk.mpraid.etc;

namespace LocalServer.Game;

/// <summary>A user's team raids: when each level's reward was last paid, and the rewards that are still open.</summary>
[Record]
public sealed partial class RaidLog
{
    public List<MPRaidData> history = [];
    public List<Reward> pending = []; // shown but not claimed; at most one
    public List<Reward> held = []; // claimed, but not confirmed by a validator yet

    /// <summary>
    /// Returns the history including the held rewards, so that a team needn't wait to play the next level. A reward that was
    /// claimed at a later date than now, which was wrong, counts as renewed.
    /// </summary>
    public List<MPRaidData> Claims(int now)
    {
        var claims = history.ConvertAll(ProtoTypeClone);
        foreach (var claim in claims.SelectMany(raid => raid.dataList).Where(claim => claim.takeTime > now))
            claim.takeTime = 0;
        held.ForEach(reward => claims.record(reward.raidID, reward.level, reward.claimedAt));
        return claims;
    }

    /// <summary>Drawn in advance, with its equipment already generated, so that the player gets exactly what was shown.</summary>
    [Record]
    public sealed partial class Reward
    {
        public uint raidID;
        public byte level;
        public bool isRedrawn;
        public List<Item> items = [];
        public List<DrawnReward> amounts = [];
        public string battleID = ""; // empty once a validator has confirmed the pass
        public int claimedAt;
    }
}

public static class RaidRules
{
    public static bool MayEnterRaid(this Player player, uint raidID) =>
        MPRaidInfoReader.getInstance().getItem(raidID) is { } raid && player.User.MeetsGroup(raid.openCondGrpID);

    /// <summary>A level counts as passed once its reward has been taken. Returns -1 for none.</summary>
    public static int MaxPassedLevel(this User user, uint raidID) => user.Section<RaidLog>().Claims(user.Game.Clock.Now).getMaxPassedLevel(raidID);

    /// <summary>Returns the first open level that would pay the player, or the last open one if none does.</summary>
    public static byte NextRaidLevel(this Player player, uint raidID)
    {
        var last = Math.Min(player.User.MaxPassedLevel(raidID) + 1, MPRaidInfoReader.getInstance().getItem(raidID)!.levels.Count - 1);
        return (byte)Enumerable.Range(0, last).FirstOrDefault(level => !player.HasTakenRaidReward(raidID, level), last);
    }

    public static bool HasTakenRaidReward(this Player player, uint raidID, int level)
    {
        var claims = player.User.Section<RaidLog>().Claims(player.Now).Find(raid => raid.instanceID == raidID)?.dataList;
        return claims?.Find(entry => entry.level == level)?.takeTime >= RaidRenewal.last(player.Now, ServerClock.TimeZone);
    }
}
