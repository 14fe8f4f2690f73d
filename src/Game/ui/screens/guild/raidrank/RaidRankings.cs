using brav.vrk.mpraid.etc;

namespace game.ui.uidata.guild;

/// <summary>What the guild screen and the all-rank screen both show of the guilds' raid rankings.</summary>
public static class RaidRankings
{
    /// <summary>Returns the raids whose floors all have a ranking. The newest, which is the last of the table, comes first.</summary>
    public static IEnumerable<MPRaidInfo> listRaids() =>
        MPRaidInfoReader.getInstance().getAllItem().Values.Where(hasRanking).Reverse();

    /// <summary>Returns the contribution that a place earns, or null if it has no reward.</summary>
    public static uint? findReward(int rank, bool isByFirstPass) => isByFirstPass
        ? GuildFirstRankRewardReader.getInstance().getItem((uint)rank)?.contribution
        : GuildSpeedRankRewardReader.getInstance().getItem((uint)rank)?.contribution;

    /// <summary>Returns the date of the first pass, or the duration of the fastest.</summary>
    public static string describeTime(RaidRankData entry, bool isByFirstPass) =>
        isByFirstPass ? GuildTexts.dateAndTime(entry.sendTime) : time.getTimeStr((uint)entry.usedTime);

    private static bool hasRanking(MPRaidInfo raid) =>
        raid.levels.Count > 0
        && raid.levels.TrueForAll(static level => RaidRankCheckInfoReader.getInstance().checkRank(level.floor));
}
