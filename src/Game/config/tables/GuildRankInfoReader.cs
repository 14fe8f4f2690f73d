/*
 * Maps a guild's place to its rewards through rows that each cover a range of places, and works
 * out the last rewarded place once on loading.
 */
namespace brav.vrk.common.etc;

public sealed class GuildRankInfoReader : DataReader<GuildRankInfoReader, GuildRankInfo>
{
    private int m_maxRewardRank;

    /// <summary>The last place that is rewarded; -1 when none is.</summary>
    public int getMaxRewardRank() => m_maxRewardRank;

    /// <summary>
    /// Both ends count, so a row from 4 to 10 covers places 4 and 10; a place outside the rows
    /// gives null.
    /// </summary>
    public List<int>? getRewardsList(int rank) =>
        findFirst(rank, static (row, rank) => row.rankLeft <= rank && rank <= row.rankRight)?.rewards;

    protected override void onLoaded()
    {
        m_maxRewardRank = -1;
        foreach (var row in getAllItem().Values)
            if (row.rankRight > m_maxRewardRank)
                m_maxRewardRank = (int)row.rankRight;
    }
}
