namespace brav.vrk.pay;

public enum RealMonthCardType
{
    SingleMonth,
    Forever,
    Count,
}

/// <summary>The account's two month cards. Each pays a reward once a day while it is active.</summary>
public sealed class RealMonthCardControl
{
    /// <summary>Indexed by <see cref="RealMonthCardType"/>; null for a card that the table lacks.</summary>
    private YueKaCommodityData?[] cards => field ??= [createCard(RealMonthCardType.SingleMonth), createCard(RealMonthCardType.Forever)];

    public static RealMonthCardInfo? getMonthCardInfo(RealMonthCardType type) => type switch
    {
        RealMonthCardType.SingleMonth => RealMonthCardReader.getInstance().singleMonthCardInfo,
        RealMonthCardType.Forever => RealMonthCardReader.getInstance().foreverMonthCardInfo,
        _ => null,
    };

    public static bool isActive(YueKaCommodityData? card) =>
        card != null && (card.endTime == YueKaCommodityData.FOREVER || time.now() < card.endTime);

    /// <summary>A card with an end can be renewed; one that is owned for ever can't.</summary>
    public static bool canBuy(YueKaCommodityData? card) => card?.endTime != YueKaCommodityData.FOREVER;

    public static bool canTakeReward(YueKaCommodityData? card) => isActive(card) && !isToken(card);

    /// <summary>Whether today's reward has been taken.</summary>
    public static bool isToken(YueKaCommodityData? card) => isActive(card) && time.isToday((int)card!.lastTakeTime);

    public void resetData()
    {
        foreach (var card in cards)
            card?.reset();
    }

    public void loadRealMonthCards(List<RealMonthCard> owned)
    {
        resetData();
        owned.ForEach(loadRealMonthCard);
    }

    public void loadRealMonthCard(RealMonthCard card) => getDataByID(card.id)?.loadData(card);

    public YueKaCommodityData? getDataByID(uint realMonthCardID) => Array.Find(cards, card => card?.payInfoID == realMonthCardID);

    public YueKaCommodityData? getData(RealMonthCardType type) => type is >= 0 and < RealMonthCardType.Count ? cards[(int)type] : null;

    public YueKaCommodityData? getSingleMonthYueka() => getData(RealMonthCardType.SingleMonth);

    public YueKaCommodityData? getForeverYueka() => getData(RealMonthCardType.Forever);

    public bool canTakeAnyReward() => canTakeReward(getSingleMonthYueka()) || canTakeReward(getForeverYueka());

    private static YueKaCommodityData? createCard(RealMonthCardType type) => getMonthCardInfo(type) is { } row ? new(row) : null;
}
