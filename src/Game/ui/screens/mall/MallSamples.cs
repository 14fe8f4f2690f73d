/*
 * Opens the mall and the gift screen with prepared local data, one sample for each class. openMall
 * gets a hero in the camp, enters the mall's activities as running and opens the screen; openShop
 * then loads a shop's stock and raises the event that makes the mall draw it. The derived samples
 * choose another shop or tab, and the last one presses a buy button on top of the items sample.
 */
using brav.vrk.shop.e;
using game.ui.samples;
using game.ui.uidata.bag;
using static game.ui.uidata.mall.ShoppingMallUIData;

namespace game.ui.uidata.mall;

[SampleOf(UIPaths.SHOPPING_MALL)]
public class MallSample : ScreenSample
{
    private const uint DAILY_DEALS = 17;

    protected override void open() => openShop(DAILY_DEALS);

    protected static void openShop(uint shopID)
    {
        var opening = new ShoppingMallUIDataParams();
        opening.setShop(shopID);
        var hero = openMall(opening);
        SampleStock.load(shopID);
        // Comes after the screen is open and the stock is loaded, because the mall draws goods
        // only on this event. The handle must be the hero's, or the mall ignores it.
        EventModule.raise<RefreshShopEvent>(e => (e.handle, e.shopID, e.showToast) = (hero.handle, shopID, false));
    }

    protected static BattleUnit openMall(ShoppingMallUIDataParams opening)
    {
        var hero = SamplePlayer.inCamp().hero;
        // 1234 seconds short of 12 days, so the countdown starts at 11 days, 23:39:26.
        var endTime = time.now() + 12 * time.SECS_PER_DAY - 1234;
        // Must precede the opening, since the screen lists its shops from these activities when it
        // is shown.
        SamplePlayer.account.activityControl.updateActivity(
        [
            .. ActivityInfoReader.getInstance().getAllItem().Values.Where(static row => row.shoppingMallUIType != 0)
                .Select(row => new Activity { id = row.id, world = (ushort)SamplePlayer.account.selectWorldID, endTime = endTime }),
        ]);
        UIModule.getInstance().openOverlay(UIPaths.SHOPPING_MALL, opening);
        return hero;
    }
}

[SampleOf(UIPaths.SHOPPING_MALL + " packs")]
public sealed class MallPacksSample : MallSample
{
    private const uint WEEKLY_PACKS = 18;

    protected override void open() => openShop(WEEKLY_PACKS);
}

[SampleOf(UIPaths.SHOPPING_MALL + " merchants")]
public sealed class MallMerchantsSample : MallSample
{
    /// <summary>
    /// Counted from 0. It shows the merchants only as long as it is the index of the last tab.
    /// </summary>
    private const int MERCHANT_TAB = 4;

    protected override void open()
    {
        var opening = new ShoppingMallUIDataParams();
        opening.setMall(MERCHANT_TAB);
        openMall(opening);
    }
}

[SampleOf(UIPaths.DIRECT_GIFT)]
public sealed class DirectGiftSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.signIn().directGiftControl.initData(
            [new() { id = 1, endTime = time.now() + 5 * time.SECS_PER_HOUR }, new() { id = 2, endTime = time.now() + 2 * time.SECS_PER_DAY }]);
        UIModule.getInstance().open(UIPaths.DIRECT_GIFT);
    }
}

[SampleOf(UIPaths.SHOPPING_MALL + " items")]
public sealed class MallItemsSample : MallSample
{
    private const uint DIAMOND_SHOP = 7;

    protected override void open() => openShop(DIAMOND_SHOP);
}

[SampleOf(UIPaths.SHOPPING_MALL + " fashion")]
public sealed class MallFashionSample : MallSample
{
    private const uint FASHION_SHOP = 6;

    protected override void open() => openShop(FASHION_SHOP);
}

[SampleOf(UIPaths.SHOPPING_MALL + " equipment")]
public sealed class MallEquipmentSample : MallSample
{
    private const uint ARMOURY = 19;

    protected override void open() => openShop(ARMOURY);
}

/// <summary>
/// The path leads to the buy button in the upper cell of the first column.
/// </summary>
[SampleOf(UIPaths.SHOPPING_MALL + " buy")]
public sealed class MallBuySample()
    : FollowUpSample(UIPaths.SHOPPING_MALL + " items", "Mall/NormalShop/Goods/ScrollView/Grid/Column (0)/Upper/Buy");
