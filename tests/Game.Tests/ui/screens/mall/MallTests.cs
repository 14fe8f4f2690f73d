using brav;
using brav.ui;
using brav.vrk.account.season;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common.etc;
using brav.vrk.pay;
using brav.vrk.quest.etc;
using game.ui.uidata.mall;
using LocalServer.Game;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.ui.screens.mall;

public sealed class MallTests : ShopFixture
{
    private const string MALL = UIPaths.SHOPPING_MALL + "/";
    private const string PAGE = MALL + "Mall/NormalShop/";
    private const string COLUMNS = PAGE + "Goods/ScrollView/Grid/";
    private const string RECHARGE = UIPaths.RECHARGE + "/";
    private const string CARD = UIPaths.MONTH_CARD + "/YueKa/";
    private const string CHEAPEST_PACK = RECHARGE + "Products/Product (5)";

    [Fact]
    public void Goods_sell_out_are_refreshed_and_a_shortcut_calls_the_smith()
    {
        const string GOLD_SACKS = COLUMNS + "Column (1)/Upper/";
        setBalance(CCT_MCASH, 240);
        setBalance(CCT_GCASH, 0);
        open(UIPaths.SHOPPING_MALL);

        tap(GOLD_SACKS + "Buy");
        chooseCount(PAGE + "ShopBuyCostTips/", 3);
        Assert.Equal((0, 30_000), (account.userData.mcash, gold));
        Assert.Equal("已购买", text(GOLD_SACKS + "Buy/Label"));

        tap(MALL + "Mall/RefreshButton");
        confirm();
        Assert.Equal("库存：3", text(GOLD_SACKS + "LeftCount"));

        tap(MALL + "Tabs/Grid/Tab (4)");
        press(MALL + "Merchants/ScrollView/Grid/Row (0)/Right");
        Assert.True(isShown(UIPaths.DIALOGUE));
    }

    [Fact]
    public void Free_goods_are_taken_without_a_question_and_clear_the_red_dot()
    {
        open(UIPaths.SHOPPING_MALL);
        Assert.True(node(MALL + "Tabs/Grid/Tab (0)/Notice").Active);

        press(COLUMNS + "Column (0)/Upper/Buy");

        Assert.Equal(5, owned(POTION));
        Assert.False(node(MALL + "Tabs/Grid/Tab (0)/Notice").Active);
    }

    [Fact]
    public void The_countdown_goes_on_when_the_next_run_of_an_open_shop_begins()
    {
        open(UIPaths.SHOPPING_MALL);
        playThrough(account.activityControl.getActiveShoppingMallShopList()![0].getEndTime() + 1);
        Assert.StartsWith("距离活动结束", text(MALL + "Mall/DeadLine"));
    }

    [Fact]
    public void A_tap_between_two_runs_removes_the_shops_only_until_the_next()
    {
        open(UIPaths.SHOPPING_MALL);
        var end = account.activityControl.getActiveShoppingMallShopList()![0].getEndTime();
        isServerPaused = true;
        time.reset(end + 1, time.timeZone);
        tap(MALL + "Mall/Options/ScrollView/Grid/Option (0)");
        Assert.False(node(MALL + "Tabs/Grid/Tab (0)").Active);

        isServerPaused = false;
        playThrough(end + 1);
        Assert.True(node(MALL + "Tabs/Grid/Tab (0)").Active);
    }

    [Fact]
    public void Vouchers_buy_diamonds_and_the_doubled_pack_only_once()
    {
        setBalance(CCT_MCASH, 0);
        open(UIPaths.RECHARGE);
        tap(CHEAPEST_PACK);
        confirm();
        Assert.False(node(RECHARGE + "Shade").Active);
        Assert.Equal((0, false), (account.userData.mcash, account.paycontrol.hasRecord()));

        arrange(player => player.Mailbox.Take(player.Mailbox.All.Single(mail => mail.vcash > 0).id));
        tap(CHEAPEST_PACK);
        confirm();
        closeRewardPopup();

        Assert.Equal(("120", "294"), (text(RECHARGE + "Diamond/Value"), text(RECHARGE + "Voucher/Value")));
        Assert.False(node(CHEAPEST_PACK + "/Double").Active);
        Assert.Equal(600u, account.paycontrol.getTotoalAmount());
    }

    [Fact]
    public void The_screen_is_free_as_soon_as_a_purchase_is_shown()
    {
        setBalance(CCT_VCASH, 6);
        open(UIPaths.RECHARGE);
        server.Distance.RoundTrip = new(300, 300);
        tap(CHEAPEST_PACK);
        runSeconds(1);
        tap(UIPaths.COMMIT + "/Tip/Button/Commit");
        Assert.True(node(RECHARGE + "Shade").Active);
        runUntil(() => isShown(UIPaths.RAID_REWARD));
        step(2);
        Assert.False(node(RECHARGE + "Shade").Active);
    }

    [Fact]
    public void Late_season_cards_warn_and_upgrades_keep_rewards_claimable()
    {
        const string CARDS = RECHARGE + "SeasonCards/";
        var season = account.seasonControl;
        setBalance(CCT_VCASH, 200);

        open(UIPaths.RECHARGE);
        tap(CARDS + "Card (0)");
        confirm();
        closeRewardPopup();
        Assert.True(node(CARDS + "Card (0)/Owned").Active);
        takeSeasonRewards();

        leaveDays(6);
        press(CARDS + "Card (1)");
        Assert.False(isShown(UIPaths.COMMIT));

        leaveDays(20);
        tap(CARDS + "Card (1)");
        confirm();
        Assert.Equal(SeasonCardUtils.APPRENTICE, season.getActiveCard());
        confirm();
        closeRewardPopup();
        Assert.Equal((SeasonCardUtils.TWILIGHT, 200 - 6 - 30), (season.getActiveCard(), account.userData.vcash));

        Assert.True(season.hasWaitClaimLevelReward());
        takeSeasonRewards();
        Assert.False(season.hasWaitClaimLevelReward());

        void leaveDays(int days) => season.startTime = time.now() + ((days - season.duration) * time.SECS_PER_DAY);

        void takeSeasonRewards()
        {
            open(UIPaths.ACHIEVEMENT);
            press(UIPaths.ACHIEVEMENT + "/Battlepass/TakenAll");
            runSeconds(1);
            touch(new(0, -400));
            press(UIPaths.ACHIEVEMENT + "/Close");
        }
    }

    [Fact]
    public void Knives_are_bought_for_diamonds_and_a_pack_for_vouchers()
    {
        const uint KNIFE_SHOP = 8;
        const uint PACK_SHOP = 18;
        var knives = TestObjectives.enable(ProtoC.QuestObjectType.QOT_GET_BOPI, goal: 100);
        setBalance(CCT_MCASH, 15);
        setBalance(CCT_VCASH, 6);

        openShop(KNIFE_SHOP);
        press(COLUMNS + "Column (0)/Upper/Buy");
        press(PAGE + "ShopBuyCostTips/Button/Commit");
        Assert.Equal((0, 3u), (account.userData.mcash, knives.getProgress()));
        press(MALL + "Close");

        openShop(PACK_SHOP);
        tap(node(MALL + "Mall/PayShop/Goods/ScrollView/Grid/Column (0)").Children[0].Need("Buy"));
        confirm();
        closeRewardPopup();
        var pack = account.shopControl.findCommodityInfo(PACK_SHOP, goodsID: 1)!;
        Assert.Equal((60, pack.maxCount - 1), (account.userData.mcash, pack.leftCount));

        void openShop(uint shopID)
        {
            var opening = new ShoppingMallUIData.ShoppingMallUIDataParams();
            opening.setShop(shopID);
            open(UIPaths.SHOPPING_MALL, opening);
        }
    }

    [Fact]
    public void A_payment_refuses_a_second_one_and_calls_back_once_when_declined()
    {
        var calls = 0;
        Assert.False(account.paycontrol.tryPay(payInfoID: 9999, _ => calls++));
        Assert.True(account.paycontrol.tryPay(payInfoID: 2, _ => calls++));
        Assert.False(account.paycontrol.tryPay(payInfoID: 3, _ => calls++));
        Assert.Equal(0, calls);

        step(2);
        answer(isYes: false);

        Assert.Equal(1, calls);
        Assert.True(account.paycontrol.tryPay(payInfoID: 2, _ => { }));
    }

    [Fact]
    public void A_month_card_pays_once_a_day()
    {
        setBalance(CCT_VCASH, 30);
        setBalance(CCT_MCASH, 0);
        run(new LoadRealMonthCardCommand(openUI: true));
        tap(CARD + "Buy");
        confirm();
        closeRewardPopup();

        press(CARD + "Buy");
        closeRewardPopup();
        Assert.Equal(300 + 50, account.userData.mcash);
        Assert.True(node(CARD + "Got").Active);

        var cardID = account.realMonthCardControl.getSingleMonthYueka()!.payInfoID;
        run(new TakeRealMonthCardRewardCommand(cardID, ""));
        Assert.Equal(350, account.userData.mcash);

        server.Clock.Date += TimeSpan.FromDays(1);
        run(new TakeRealMonthCardRewardCommand(cardID, ""));
        Assert.Equal(400, account.userData.mcash);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(300)]
    public void Quick_taps_buy_only_what_the_player_was_asked_about(int roundTrip)
    {
        setBalance(CCT_VCASH, 200);
        run(new LoadRealMonthCardCommand(openUI: true));
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        tap(CARD + "Buy");
        runSeconds(1);
        var yes = centreOf(node(UIPaths.COMMIT + "/Tip/Button/Commit"));
        tapThrice();
        closeRewardPopup();
        Assert.Equal((200 - 30, false), (account.userData.vcash, isShown(UIPaths.COMMIT)));

        tapThrice(); // The other card lies there.
        settle();
        Assert.Equal((200 - 30, true), (account.userData.vcash, isShown(UIPaths.COMMIT)));

        void tapThrice()
        {
            for (var i = 0; i < 3; i++)
            {
                touch(yes);
                runSeconds(0.2f);
            }
        }
    }

    [Fact]
    public void An_offer_opens_by_itself_and_counts_a_purchase_once()
    {
        const string BUTTON = UIPaths.BATTLE + "/FloorInfo/Corner/Chongzhi/DirectGift";
        const uint WOLF_PACK = 2;
        setBalance(CCT_VCASH, 12);
        var wolves = QuestReader.getInstance().getItem(DirectPayInfoReader.getInstance().getItem(WOLF_PACK)!.body.day.questID)!;
        arrange(player => server.Raise(new QuestFinished(player, wolves)));
        runUntil(() => isShown(UIPaths.DIRECT_GIFT));

        account.directGiftControl.getGiftDatas().Add(new() { id = 1, endTime = time.now() + time.SECS_PER_HOUR });
        open(UIPaths.SIGN); // closes itself
        tap(UIPaths.DIRECT_GIFT + "/Buy");
        confirm();
        closeRewardPopup();
        Assert.Equal("活动期间限购1/2次", text(UIPaths.DIRECT_GIFT + "/Gift/Limit"));

        tap(UIPaths.DIRECT_GIFT + "/Window/Close");
        runUntil(() => node(BUTTON).Active);
        time.reset(time.now() + (2 * time.SECS_PER_DAY), time.timeZone);
        runUntil(() => !node(BUTTON).Active);
    }

    [Fact]
    public void The_shortcut_to_the_trader_opens_her_dialogue_and_then_her_goods()
    {
        const string FIRST_CHOICE = UIPaths.DIALOGUE + "/function/grid/option (0)";
        open(UIPaths.SHOPPING_MALL);
        tap(MALL + "Tabs/Grid/Tab (4)");
        press(MALL + "Merchants/ScrollView/Grid/Row (1)/Left");
        while (!node(FIRST_CHOICE).ActiveInTree && isShown(UIPaths.DIALOGUE))
            press(UIPaths.DIALOGUE + "/next/click");

        press(FIRST_CHOICE);
        settle();

        Assert.Equal("行脚商人·阿栗", text(SCREEN + "Shop/Titles"));
        Assert.EndsWith("治疗药水 x5", text(SCREEN + "Shop/Shop_Bg/ScrollView/Commodity_Grid/Row (0)/Left/Name"));
    }

    [Fact]
    public void A_gift_code_is_redeemed_once()
    {
        var mails = stored(player => player.Mailbox.All.Count());

        foreach (var code in (string[])["ember", "EMBER", "unknown"])
            run(new UseGiftCodeCommand(code));

        Assert.Equal(mails + 1, stored(player => player.Mailbox.All.Count()));
    }
}
