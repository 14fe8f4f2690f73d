using brav.vrk.account;
using brav.vrk.shop;
using static ProtoC.SHOP_REFRESH_PERIOD;

namespace brav.vrk.battle.logic.shop;

/// <summary>The account's stock in the shops of the camp and the mall. A shop is known once its buy data has been loaded.</summary>
public sealed class ShopControl(Account account)
{
    private const int FIRST_REFRESH = 1;

    private readonly List<ShopDetail> m_regularShopDetails = [];
    private readonly List<ShopDetail> m_randomShopDetails = [];

    /// <summary>Creates the shop if it is missing, and reads its configured goods again.</summary>
    public void resetShopDetail(uint shopID) =>
        (findShopDetailByID(shopID) ?? createShop(shopID))?.initCommodity((byte)DIFFICULTY_TYPE.DT_LOBBY, level: 1);

    public ShopDetail? findShopDetailByID(uint shopID) => findRegularShop(shopID) ?? findRandomShop(shopID);

    public ShopDetail? findRegularShop(uint shopID) => find(m_regularShopDetails, shopID);

    public ShopDetail? findRandomShop(uint shopID) => find(m_randomShopDetails, shopID);

    public CommodityInfo? findCommodityInfo(uint shopID, uint goodsID) => findShopDetailByID(shopID)?.findCommodityInfo(goodsID);

    public bool checkCommodityCondition(List<ConditionDetail> conditions) => account.accountConditionCheckControl.checkCondition(conditions);

    /// <summary>Whether the server has stocked the shop in the current period. A shop without a period never goes stale.</summary>
    public bool isShopRefreshTimeValid(uint shopID) =>
        ShopReader.getInstance().getItem(shopID) != null && (findPeriodRecords(shopID)?.checkShopValid(shopID) ?? true);

    /// <summary>Whether the shop is loaded and its stock is current.</summary>
    public bool checkShopRefresh(uint shopID) => findShopDetailByID(shopID) != null && isShopRefreshTimeValid(shopID);

    /// <summary>Returns the number of the next paid refresh, counted from 1, or 0 for an unknown shop.</summary>
    public int getRefreshedTimes(uint shopID) => ShopReader.getInstance().getItem(shopID) == null
        ? 0
        : Math.Max(FIRST_REFRESH, (int)(findPeriodRecords(shopID)?.findDailyRecordByShopID(shopID)?.value ?? 0));

    /// <summary>Whether it is a regular shop in which nothing was bought, so that a refresh would change nothing.</summary>
    public bool checkShopFull(uint shopID) =>
        findRegularShop(shopID)?.commodityInfoList.TrueForAll(static goods => goods.leftCount >= goods.maxCount) == true;

    public bool hasFreeCommodity(uint shopID) => findShopDetailByID(shopID)?.hasFreeCommodity() == true;

    public void resetData()
    {
        m_regularShopDetails.Clear();
        m_randomShopDetails.Clear();
    }

    private static ShopDetail? find(List<ShopDetail> shops, uint shopID) => shops.findFirst(shopID, static (shop, id) => shop.shopID == id);

    private ShopDetail? createShop(uint shopID)
    {
        if (ShopReader.getInstance().getItem(shopID) is not { shopType: <= (byte)SHOP_TYPE.ST_RANDOM } info)
            return null;
        var shop = new ShopDetail(shopID, info.shopType);
        (info.shopType == (byte)SHOP_TYPE.ST_RANDOM ? m_randomShopDetails : m_regularShopDetails).Add(shop);
        return shop;
    }

    private PeriodicRecordControl? findPeriodRecords(uint shopID) =>
        (SHOP_REFRESH_PERIOD?)ShopReader.getInstance().getItem(shopID)?.refreshPeriod switch
        {
            SRP_DAY => account.dailyRecordControl,
            SRP_WEEK => account.weeklyRecordControl,
            SRP_MONTH => account.monthlyRecordControl,
            _ => null,
        };
}
