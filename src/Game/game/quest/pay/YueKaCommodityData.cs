using brav.vrk.battle.logic.reward.etc;

namespace brav.vrk.pay;

/// <summary>One month card: what it pays each day, and whether the account owns it.</summary>
public sealed class YueKaCommodityData(RealMonthCardInfo row)
{
    /// <summary>The <see cref="endTime"/> of a card that never ends.</summary>
    public const long FOREVER = 0;

    private const long NEVER = -1;

    public readonly RealMonthCardInfo row = row;
    public long endTime = NEVER;
    public long lastTakeTime = NEVER;

    public uint payInfoID => row.id;

    public PayInfo product => PayReader.getInstance().getItem(row.id)!;

    /// <summary>The daily rewards, in the order they are shown.</summary>
    public List<RewardNameInfo> rewards => field ??=
    [
        .. row.getDailyRewards().Select(static id =>
            RewardGroupReader.getInstance().getRewardGroupLevelItem(id, (uint)DIFFICULTY_TYPE.DT_LOBBY, level: 1).nameInfo),
    ];

    public void reset() => endTime = lastTakeTime = NEVER;

    public void loadData(RealMonthCard card)
    {
        if (card.id == payInfoID)
            (lastTakeTime, endTime) = (card.tokenTime, card.endTime);
    }
}
