using brav.vrk.activity.e;
using brav.vrk.battle.logic.activity;
using brav.vrk.battle.logic.net.command;
using brav.vrk.shop;

namespace brav.vrk.account;

// The shops of activities, including those of the shopping mall.
public sealed partial class ActivityControl
{
    private readonly List<ActivityShopDetail> m_activityShopDetail = [];
    private readonly List<ActivityData> m_activeShopDataList = [];

    /// <summary>The running activities with a shop, except those whose shop doesn't exist.</summary>
    private List<ActivityInfo> shopActivities =>
        [.. m_activityDataList.Where(static data => data.isType(ACTIVITY_TYPE.AT_SHOP)).Select(static data => data.m_data)
            .Where(static row => ShopReader.getInstance().getItem(row.body.shop.shopID) != null)];

    public ActivityShopDetail? findShopByActivityID(ushort activityID) =>
        m_activityShopDetail.findFirst(activityID, static (shop, id) => shop.activityID == id);

    public ShopDetail? findActivityShopDetail(uint shopID) =>
        m_activityShopDetail.findFirst(shopID, static (shop, id) => shop.shopDetail.shopID == id)?.shopDetail;

    /// <summary>Does nothing if the activity has ended meanwhile.</summary>
    public void updateBuyRecord(ushort activityID, List<ShopGoodDetail> records) => findShopByActivityID(activityID)?.updateBuyRecord(records);

    /// <inheritdoc cref="updateBuyRecord"/>
    public void addBuyRecord(ushort activityID, uint goodsID, uint count) => findShopByActivityID(activityID)?.addBuyRecord(goodsID, count);

    /// <summary>Whether the account may take the first free goods that are in stock.</summary>
    public bool hasFreeCommodity(ushort activityID, uint shopID) =>
        findShopByActivityID(activityID) is { } shop
        && findActivityShopDetail(shopID)?.getFreeCommodityList().Find(goods => shop.getLeftCount(goods.commodityID) > 0) is { } free
        && CommodityInfo.isAllowed(free.conditions);

    /// <summary>Returns the mall's shops that are open to the account now, or null without one. The list is reused by the next call.</summary>
    public List<ActivityData>? getActiveShoppingMallShopList()
    {
        m_activeShopDataList.Clear();
        if (account == null)
            return null;
        if (getPageData(MALL_PAGE) is not { } page)
            return m_activeShopDataList;

        // The page also holds the activities that no screen lists, such as the guild battle.
        foreach (var data in page)
            if (data.isType(ACTIVITY_TYPE.AT_SHOP) && data.checkTime(time.now()) && isShopAllowed(data.m_data.body.shop.shopID))
                m_activeShopDataList.Add(data);
        return m_activeShopDataList;
    }

    private static bool isShopAllowed(uint shopID) =>
        ShopReader.getInstance().getItem(shopID) is { } shop && CommodityInfo.isAllowed(shop.conditions);

    /// <summary>Loads what the account has bought in each shop, and what the mall and the paid sign-ins have in stock.</summary>
    private void loadShops()
    {
        var records = shopActivities.Select(static row => new GetActivityShopDataCommand(row.id));
        var mallShops = shopActivities.Where(static row => row.shoppingMallUIType != (byte)UI_SHOPPINGMALL_TYPE.UST_NONE)
            .Select(static row => row.body.shop.shopID);
        uint[] stocked = [.. signShops, .. mallShops];
        var stock = stocked.Select(static shopID => new GetShopBuyDataCommand(shopID, showToast: false));
        CommandModule.getInstance().addCommand(new CommandGroup([.. records, .. stock]));
    }

    /// <summary>A shop keeps its buy records for as long as its activity is listed.</summary>
    private void checkShop()
    {
        var hasChanged = m_activityShopDetail.RemoveAll(shop => findActivityDataByActivityID(shop.activityID) == null) > 0;
        foreach (var row in shopActivities)
        {
            if (findShopByActivityID(row.id) is not { } shop)
            {
                m_activityShopDetail.Add(shop = new ActivityShopDetail());
                hasChanged = true;
            }
            shop.setData(row);
        }
        if (hasChanged)
            EventModule.raise<ActivityShopChangedEvent>();
    }
}
