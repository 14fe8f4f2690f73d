using brav.vrk.account.season.etc;

namespace brav.vrk.account.season;

/// <summary>The client's copy of the account's season pass.</summary>
public sealed class AccountSeasonControl
{
    public ushort seasonIndex;
    public int startTime;
    public ushort duration; // in days

    /// <summary>The card granted last, which may have expired: see <see cref="getActiveCard"/>.</summary>
    public byte card;
    public int deadline;
    public byte level;
    public uint exp;
    public readonly List<SeasonLevelAwardLog> awardLogs = [];

    private int m_firstWeek;

    /// <summary>The number of the season's current week. The server only tells it at the sign-in.</summary>
    public int weekIndex => m_firstWeek + weeksPassed;

    private int weeksPassed => (time.now() - startTime) / time.SECS_PER_WEEK;

    public int endTime => startTime + duration * time.SECS_PER_DAY;

    public void setData(P_SC_LoadSeasonInfo_Ack season)
    {
        (seasonIndex, startTime, duration) = (season.seasonIndex, season.startTime, season.duration);
        m_firstWeek = season.weekIndex - weeksPassed;
        (card, deadline, level, exp) = (season.card, season.deadline, season.level, season.exp);
        awardLogs.Clear();
        awardLogs.AddRange(season.awardLogs);
    }

    public void updateCard(byte card, int deadline) => (this.card, this.deadline) = (card, deadline);

    public void updateExp(byte level, uint exp)
    {
        (this.level, this.exp) = (level, exp);
        EventModule.getInstance().dispatchEvent(SeasonExpChangeEvent.Instance);
    }

    public void updateAwardLog(byte level, byte card) => awardLogs.record(level, card);

    public byte getActiveCard() => SeasonCardUtils.getActiveCardLevel(card, deadline);

    /// <summary>Also true if the level has no reward for the card.</summary>
    public bool hasClaimedLevelReward(int level, int card) =>
        card == SeasonCardUtils.NONE || !SeasonLevelInfoReader.getInstance().hasRewardTable(card, level) || awardLogs.contains(level, card);

    /// <summary>Looks only at the rewards of the active card, not at those of the cards below it.</summary>
    public bool hasWaitClaimLevelReward()
    {
        foreach (var row in SeasonLevelInfoReader.getInstance().getAllItem().Values)
            if (row.level <= level && !hasClaimedLevelReward(row.level, getActiveCard()))
                return true;
        return false;
    }
}

public sealed class SeasonExpChangeEvent : EventBase
{
    public static readonly SeasonExpChangeEvent Instance = new();
}
