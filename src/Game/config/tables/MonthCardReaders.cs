/*
 * Picks the month card offers: MonthCardReader by season card level, and RealMonthCardReader by
 * whether a card runs out. Both prepare their results in onLoaded, so they are valid only after
 * loading.
 */
namespace brav.vrk.common.etc;

public sealed class MonthCardReader : DataReader<MonthCardReader, MonthCardInfo>
{
    private const uint LOWEST_LEVEL = 1;

    private readonly Dictionary<uint, MonthCardInfo> m_monthCardMap = [];

    /// <summary>What is on offer to someone whose season card has this level.</summary>
    public MonthCardInfo getMonthCardInfoByCardLevel(byte cardLevel) =>
        m_monthCardMap.GetValueOrDefault(cardLevel) ?? m_monthCardMap[LOWEST_LEVEL];

    protected override void onLoaded()
    {
        m_monthCardMap.Clear();
        foreach (var row in getAllItem().Values)
            m_monthCardMap.TryAdd(row.conditionCardLevel, row);
    }
}

public sealed class RealMonthCardReader : DataReader<RealMonthCardReader, RealMonthCardInfo>
{
    public RealMonthCardInfo? singleMonthCardInfo;
    public RealMonthCardInfo? foreverMonthCardInfo;

    protected override void onLoaded()
    {
        // A card with 0 days lasts forever; each field takes the first row of its kind and is null
        // without one.
        singleMonthCardInfo = findFirst(0u, static (row, forever) => row.days != forever);
        foreverMonthCardInfo = findFirst(0u, static (row, forever) => row.days == forever);
    }
}
