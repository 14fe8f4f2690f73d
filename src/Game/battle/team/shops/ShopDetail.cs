/*
 * Keeps the configured goods of one shop and, separately, the shown copies whose leftCount drops
 * by what was bought. initCommodity has to run before setupCommodity or refreshAllCommodity, as
 * both copy from the configured list. The free list refers to shown entries and gains new ones
 * only in refreshFreeCommodityList, so call that after changing what is shown. Entries come from a
 * shared pool and go back to it when a list is trimmed, so callers must not hold on to them.
 */
namespace brav.vrk.shop;

/// <summary>A shop's goods as they are configured, and as they are shown with their remaining stock.</summary>
public sealed class ShopDetail(uint shopID, byte shopType)
{
    public readonly uint shopID = shopID;
    public readonly byte shopType = shopType; // SHOP_TYPE

    /// <summary>The goods that are shown.</summary>
    public readonly List<CommodityInfo> commodityInfoList = [];

    private readonly List<CommodityInfo> m_baseCommodityInfoList = [];
    private readonly List<CommodityInfo> m_freeCommodityInfoList = [];

    private static ClassObjectPool<CommodityInfo> pool => ClassObjectPool<CommodityInfo>.getInstance();

    /// <summary>Reads the configured goods, leaving out those that can't be sold here.</summary>
    public void initCommodity(byte difficulty, int level)
    {
        // Without this, a second call would list the goods twice. The shown list keeps its entries
        // until it is reset or refreshed.
        clear();
        if ((SHOP_TYPE)shopType == SHOP_TYPE.ST_REGULAR)
            initRegularCommodity(difficulty, level);
        else if ((SHOP_TYPE)shopType == SHOP_TYPE.ST_RANDOM)
            initRandomCommodity(difficulty, level);
    }

    /// <summary>Forgets the configured goods.</summary>
    public void clear() => trim(m_baseCommodityInfoList, 0);

    public CommodityInfo? findCommodityInfo(uint goodsID) => find(commodityInfoList, goodsID);

    public CommodityInfo? findBaseCommodityInfo(uint goodsID) => find(m_baseCommodityInfoList, goodsID);

    public bool containsGoodsID(uint goodsID) => findBaseCommodityInfo(goodsID) != null;

    /// <summary>Shows configured goods with their stock reduced by the number bought. Unknown goods are ignored.</summary>
    public void setupCommodity(uint goodsID, int bought)
    {
        if (findBaseCommodityInfo(goodsID) is not { } configured)
            return;
        CommodityInfo shown = findCommodityInfo(goodsID) ?? append(commodityInfoList);
        // The copy restores the full stock first, so bought is a total and not an increment: with
        // a stock of 5, calls with 2 and then 3 leave 2, not 0.
        shown.copyFrom(configured);
        shown.leftCount -= bought;
    }

    public void resetCommodityInfoList() => trim(commodityInfoList, 0);

    /// <summary>Shows all configured goods with their full stock.</summary>
    public void refreshAllCommodity()
    {
        // Shown entries are overwritten in place, and new ones are taken only past the end: with 5
        // configured and 3 shown, two are added.
        for (var i = 0; i < m_baseCommodityInfoList.Count; i++)
            (i < commodityInfoList.Count ? commodityInfoList[i] : append(commodityInfoList)).copyFrom(m_baseCommodityInfoList[i]);
        trim(commodityInfoList, m_baseCommodityInfoList.Count);
    }

    public void refreshFreeCommodityList()
    {
        m_freeCommodityInfoList.Clear();
        m_freeCommodityInfoList.AddRange(commodityInfoList.Where(static goods => goods.isFree));
    }

    public List<CommodityInfo> getFreeCommodityList() => m_freeCommodityInfoList;

    public bool hasFreeCommodity() => m_freeCommodityInfoList.Exists(static goods => goods.checkClaimEnable());

    private void initRegularCommodity(byte difficulty, int level)
    {
        // setData fills an entry that is already in the list, so a failed one has to be taken off
        // the end again.
        foreach (RegularShopItemList row in RegularShopReader.getInstance().getItem(shopID)?.itemList ?? [])
            if (!append(m_baseCommodityInfoList).setData(shopID, row, difficulty, level))
                trim(m_baseCommodityInfoList, m_baseCommodityInfoList.Count - 1);
    }

    private void initRandomCommodity(byte difficulty, int level)
    {
        foreach (RandomShopItemList row in RandomShopReader.getInstance().getItem(shopID)?.itemList ?? [])
            if (!append(m_baseCommodityInfoList).setData(shopID, row, difficulty, level))
                trim(m_baseCommodityInfoList, m_baseCommodityInfoList.Count - 1);
    }

    /// <summary>Returns the entries beyond a count to the pool.</summary>
    private void trim(List<CommodityInfo> list, int count)
    {
        // Runs backwards so that removing an entry doesn't shift those still to be visited.
        for (int i = list.Count - 1; i >= count; i--)
        {
            // The free list shares its objects with the shown list, so it must drop the entry
            // before the pool can hand it out for other goods.
            m_freeCommodityInfoList.Remove(list[i]);
            pool.release(list[i]);
            list.RemoveAt(i);
        }
    }

    private static CommodityInfo append(List<CommodityInfo> list)
    {
        list.Add(pool.get());
        return list[^1];
    }

    private static CommodityInfo? find(List<CommodityInfo> list, uint goodsID) =>
        list.findFirst(goodsID, static (goods, id) => goods.commodityID == id);
}
