namespace brav.vrk.guild;

// The ranking of all guilds, and their rankings on a raid floor.
public sealed partial class GuildControl
{
    public const int UNRANKED = -1;

    public readonly List<GuildRankData> guildRankList = [];

    /// <summary>The place of the player's guild in <see cref="guildRankList"/>.</summary>
    public int myRank = UNRANKED;

    private readonly List<RaidRankData> m_guildRaidRankList = [];

    public void addGuildRankList(List<GuildRankData> ranks) => guildRankList.AddRange(ranks);

    public void clearGuildRankList() => guildRankList.Clear();

    public void updateMyRank() => myRank = guildRankList.Find(entry => isMyGuild(entry.guildName))?.rank ?? UNRANKED;

    public void copyGuildRaidRankInfo(List<RaidRankData> ranks)
    {
        resetGuildRankInfo();
        m_guildRaidRankList.AddRange(ranks);
    }

    public void resetGuildRankInfo() => m_guildRaidRankList.Clear();

    public List<RaidRankData> getGuildRaidRankList() => m_guildRaidRankList;

    public bool isMyGuild(string realName) => realName == mainInfo.getGuildRealName();
}
