/*
 * Combines the goods on offer with the account's purchases to tell how many of each remain.
 * setData must run first, because addBuyRecord and the lookups of goods use shopDetail, which is
 * null until then.
 */
using brav.vrk.shop;

namespace brav.vrk.battle.logic.activity;

/// <summary>The goods of an activity's shop, and how many of each the account has bought.</summary>
public sealed class ActivityShopDetail
{
    public ushort activityID;
    public ShopDetail shopDetail;
    public List<ShopGoodDetail> buyRecords = [];

    /// <summary>Reads the goods again; the buy records stay.</summary>
    public void setData(ActivityInfo activity)
    {
        activityID = activity.id;
        var shopID = activity.body.shop.shopID;
        // The first call creates the shop; later calls keep that object and only refresh its
        // goods.
        shopDetail ??= new ShopDetail(shopID, ShopReader.getInstance().getItem(shopID)!.shopType);
        shopDetail.initCommodity((byte)DIFFICULTY_TYPE.DT_LOBBY, level: 1);
        shopDetail.refreshAllCommodity();
    }

    /// <summary>
    /// Keeps the given list itself, so addBuyRecord later changes the caller's list too.
    /// </summary>
    public void updateBuyRecord(List<ShopGoodDetail> records) => buyRecords = records;

    public void addBuyRecord(uint goodsID, uint count)
    {
        // A first purchase gets a new record, whose count starts at 0 before the amount is added.
        if (findBuyRecord(goodsID) is not { } record)
            buyRecords.Add(record = new ShopGoodDetail { shopID = (int)shopDetail.shopID, goodsID = (int)goodsID });
        record.buyCount += (int)count;
    }

    public ShopGoodDetail? findBuyRecord(uint goodsID) => buyRecords.findFirst(goodsID, static (record, id) => record.goodsID == id);

    public int getBuyRecord(uint goodsID) => findBuyRecord(goodsID)?.buyCount ?? 0;

    public CommodityInfo findCommpdity(uint goodsID)
    {
        var goods = shopDetail.findCommodityInfo(goodsID);
        debuger.assert(goods != null, $"can not find goods :{goodsID}");
        return goods;
    }

    /// <summary>
    /// A limit of 5 with 2 bought leaves 3; with 6 bought it gives 0, not -1.
    /// </summary>
    public int getLeftCount(uint goodsID) => Math.Max(0, findCommpdity(goodsID).leftCount - getBuyRecord(goodsID));
}
