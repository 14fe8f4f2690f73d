/*
 * Answers when a shop restocks, and how often, at what cost and under what label a player can
 * refresh it. The restock time comes from the shop's own row, the rest from the RefreshInfoReader
 * row that the shop names.
 */
namespace brav.vrk.common.etc;

public sealed class ShopReader : DataReader<ShopReader, ShopInfo>
{
    /// <summary>Returns when the shop next restocks; 0 for a shop that never does.</summary>
    public int getNextRefreshTime(uint shopID)
    {
        var now = time.now();
        // The shop must exist here, unlike in the refresh methods below, which accept an unknown
        // id.
        switch ((SHOP_REFRESH_PERIOD)getItem(shopID)!.refreshPeriod)
        {
            case SHOP_REFRESH_PERIOD.SRP_NONE:
                return 0;
            case SHOP_REFRESH_PERIOD.SRP_DAY:
                return time.beginOfDay(now) + time.SECS_PER_DAY;
            case SHOP_REFRESH_PERIOD.SRP_WEEK:
                return time.beginOfWeek(now) + time.SECS_PER_WEEK;
            case SHOP_REFRESH_PERIOD.SRP_MONTH:
                // Months differ in length, so no fixed number of seconds can be added as for days
                // and weeks.
                return time.beginOfNextMonth(now);
            default:
                debuger.assert(false);
                return 0;
        }
    }

    /// <summary>How often the player can refresh the shop.</summary>
    public int getTotalRefreshTimes(uint shopID) => getRefreshRule(shopID)?.levels.Count ?? 0;

    /// <param name="times">The number of the refresh, from 1.</param>
    public List<CostDetail>? getRefreshCost(uint shopID, int times) =>
        getRefreshRule(shopID) is { } rule && times <= rule.levels.Count ? rule.levels[times - 1].costList : null;

    public string getRefreshDesc(uint shopID) => (getRefreshRule(shopID)?.name ?? StringTable.getText("刷新")).getText() ?? "";

    private RefreshInfo? getRefreshRule(uint shopID) =>
        getItem(shopID) is { } shop ? RefreshInfoReader.getInstance().getItem(shop.refreshRule) : null;
}
