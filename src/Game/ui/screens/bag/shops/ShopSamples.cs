using brav.vrk.battle.logic.shop;
using Engine;
using game.ui.samples;
using static game.ui.uidata.bag.BagUIData;

namespace game.ui.uidata.bag;

/// <summary>Stands in for the server's answers about stock.</summary>
public static class SampleStock
{
    /// <summary>Loads a shop of the sample account in which the third goods are sold out.</summary>
    public static void load(uint shopID)
    {
        ShopControl shops = SamplePlayer.account.shopControl;
        shops.resetShopDetail(shopID);
        var shop = shops.findShopDetailByID(shopID)!;
        shop.refreshAllCommodity();
        shop.commodityInfoList.ElementAtOrDefault(2)?.leftCount = 0;
        shop.refreshFreeCommodityList();

        var stocked = new DailyRecord { type = (byte)DAILY_TYPE.DT_SHOP_REFRESH, custom = shopID, value = 1, lastUpdateTime = time.now() };
        SamplePlayer.account.dailyRecordControl.setupDailyRecord(stocked);
        SamplePlayer.account.weeklyRecordControl.setupDailyRecord(stocked);
    }
}

[SampleOf(UIPaths.BAG + " shop")]
public class ShopSample : BagScreenSample
{
    protected const uint CAMP_SHOP = 1;

    private const uint MATERIALS = 14;
    private const uint CURIOS = 15;

    protected override void open() => openShops(CAMP_SHOP, MATERIALS, CURIOS);

    protected static BagUIData openShops(params List<uint> shopIDs)
    {
        var sample = SamplePlayer.inCamp();
        shopIDs.ForEach(SampleStock.load);
        return openBag(sample, new(DetailType.RegularShop, shopIDList: shopIDs));
    }
}

[SampleOf(UIPaths.BAG + " guild shop")]
public sealed class GuildShopSample : ShopSample
{
    private const uint GUILD_SHOP = 5;
    private const uint SUPPLIES = 36000;
    private const uint TREASURES = 36001;

    protected override void open()
    {
        openShops(GUILD_SHOP, SUPPLIES, TREASURES);
        SamplePlayer.account.guildControl.guildCash = 1_234_567;
    }
}

[SampleOf(UIPaths.BAG + " buy count")]
public sealed class BuyCountSample : ShopSample
{
    protected override void open()
    {
        var panel = new ShopBuyCostTips(openShops(CAMP_SHOP).Node.Need("Shop/Tips/ShopBuyCostTips"));
        var potions = SamplePlayer.account.shopControl.findCommodityInfo(CAMP_SHOP, goodsID: 1)!;
        panel.show(UICommodityData.of(potions, potions.leftCount), canChangeNum: true);
    }
}

[SampleOf(UIPaths.BAG + " sell")]
public sealed class RecoveryShopSample : BagScreenSample
{
    protected override void open()
    {
        var sample = SamplePlayer.inCamp();
        var detail = openBag(sample, new(DetailType.RecoveryShop)).getDetail<RecoveryShopUIDetail>();
        foreach (var item in sample.hero.asHero().bag.fetchItems(static item => item.getQuality() <= (byte)ITEM_QUALITY_TYPE.ELITE).Take(9))
            detail.shiftSourceItem(item);
    }
}

[SampleOf(UIPaths.BAG + " treasure")]
public sealed class TreasureMapSample : BagScreenSample
{
    protected override void open() => openBag(SamplePlayer.inCamp(), new(DetailType.TreasureMap));
}

[SampleOf(UIPaths.BAG + " sell count")]
public sealed class SellCountSample() : FollowUpSample(UIPaths.BAG + " sell")
{
    protected override void finish(Node screen) => new ShopBuyCostTips(screen.Need("RecoveryShop/ShopBuyCostTips")).defaulfShow(5, 12);
}
