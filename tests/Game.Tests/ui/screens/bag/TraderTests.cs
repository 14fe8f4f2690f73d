using brav;
using brav.core;
using brav.ui;
using brav.vrk.battle.core;
using brav.vrk.battle.logic.net;
using brav.vrk.item.e;
using brav.vrk.optgift.command;
using Engine.Input;
using Engine.Widgets;
using game.ui.uidata.bag;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.ui.screens.bag;

public sealed class TraderTests : ShopFixture
{
    private const string SHOP = SCREEN + "Shop/";
    private const string FIRST_GOODS = SHOP + "Shop_Bg/ScrollView/Commodity_Grid/Row (0)/Left";
    private const string COUNT = SHOP + "Tips/ShopBuyCostTips/";
    private const string SELL = SCREEN + "RecoveryShop/";
    private const string TREASURE = SCREEN + "TreasureMap/";
    private const string TIPS = UIPaths.TIP + "/Container/Anchor/";
    private const uint TRADER = 402;
    private const int SWORD = 1000;
    private const int TREASURE_MAP = 2501;
    private const int CHOICE_GIFT = 2602;

    [Fact]
    public void Buying_lowers_the_stock_and_a_paid_refresh_restores_it()
    {
        setBalance(CCT_GCASH, 2000);
        openTrader();
        press(SHOP + "TabButton/ScrollView/grid/Tab (1)");

        tap(FIRST_GOODS);
        chooseCount(COUNT, 3);
        Assert.Equal((800, 30), (gold, owned(SampleItems.IronOre)));
        Assert.Equal("库存：7", text(FIRST_GOODS + "/Icon/label"));
        Assert.False(node(COUNT[..^1]).Active);

        tap(SHOP + "RefreshButton");
        confirm();
        Assert.Equal(300, gold);
        Assert.Equal("库存：10", text(FIRST_GOODS + "/Icon/label"));
    }

    [Fact]
    public void A_server_that_does_not_report_refreshes_is_asked_once_for_each_opening()
    {
        server.IsPlain = true;
        restartClient();
        enterCamp();
        requests.Clear();
        openTrader();
        press(SHOP + "TabButton/ScrollView/grid/Tab (1)");
        runSeconds(1);
        Assert.Equal(2, requests.Count(id => id == CS_GETSHOPBUYDATA_REQ));
        Assert.Equal("库存：10", text(FIRST_GOODS + "/Icon/label"));
    }

    [Fact]
    public void The_night_market_opens_while_the_shop_is_open()
    {
        const string NIGHT_DUST = SHOP + "Shop_Bg/ScrollView/Commodity_Grid/Row (1)/Right/Lock";
        openTrader();
        press(SHOP + "TabButton/ScrollView/grid/Tab (1)");
        foreach (var (hour, isLocked) in ((int, bool)[])[(12, true), (20, false), (23, true)])
        {
            playThrough(server.Clock.StartOfDay + (hour * time.SECS_PER_HOUR));
            Assert.Equal(isLocked, node(NIGHT_DUST).Active);
        }
    }

    [Fact]
    public void A_refused_purchase_costs_nothing_and_closes_the_count_panel()
    {
        setBalance(CCT_GCASH, 2000);
        openTrader();
        tap(FIRST_GOODS);
        Assert.True(node(COUNT[..^1]).Active);
        arrange(player => new Shop(player, shopID: 1).TakeFromStock(goodsID: 1, count: 200));

        press(COUNT + "Button/Commit");

        Assert.Equal(("操作失败", 2000, 0), (lastToast, gold, owned(POTION)));
        Assert.False(node(COUNT[..^1]).Active);
    }

    [Fact]
    public void The_offer_follows_the_gold_while_the_shop_is_open()
    {
        setBalance(CCT_GCASH, 2000);
        openTrader();
        tap(FIRST_GOODS);
        press(COUNT + "Num/Num_Max");
        Assert.Equal("20", text(COUNT + "Num/Num"));

        setBalance(CCT_GCASH, 280);
        press(COUNT + "Button/Commit");
        Assert.Equal(("金币不足！", 280), (lastToast, gold));

        press(COUNT + "Num/Num_Reduce");
        Assert.Equal("2", text(COUNT + "Num/Num"));
        press(COUNT + "Button/Commit");
        Assert.Equal((80, 10), (gold, owned(POTION)));
        Assert.Equal(BagUIUtils.LACKCOLOR, node(FIRST_GOODS + "/Money_Bg/Money").Need<Label>().Color);
    }

    [Fact]
    public void A_refusal_names_the_gold_that_was_gone_before_the_hero_knew()
    {
        setBalance(CCT_GCASH, 2000);
        openTrader();
        server.Distance.RoundTrip = new(300, 300);
        tap(FIRST_GOODS);
        press(COUNT + "Num/Num_Max");
        server.Transact(() => player.Wallet.Spend(CCT_GCASH, 1720));
        tap(COUNT + "Button/Commit");
        settle();

        Assert.Equal(("金币不足！", 280, 0), (lastToast, gold, owned(POTION)));
        Assert.False(node(COUNT[..^1]).Active);
    }

    [Fact]
    public void A_merchant_on_a_floor_sells_from_its_own_stock()
    {
        openMerchant();

        tap(FIRST_GOODS);
        chooseCount(COUNT, 2);

        Assert.Equal((960, "库存：8", 2), (gold, text(FIRST_GOODS + "/Icon/label"), owned(POTION)));
        Assert.Equal("960", text(WINDOW + "Money/Gold"));
        Assert.False(node(COUNT[..^1]).Active);

        press(FIRST_GOODS + "/Icon/icon");
        Assert.Contains(tipScreen.shownTexts(), line => line.StartsWith("恢复60点生命"));
    }

    [Theory]
    [InlineData(FrameSynchr.FRAME_MODE.FM_SINGLE, 0)]
    [InlineData(FrameSynchr.FRAME_MODE.FM_MULTIPLE, 0)]
    [InlineData(FrameSynchr.FRAME_MODE.FM_MULTIPLE, 1500)]
    public void The_count_panel_stays_open_until_the_merchant_has_delivered(FrameSynchr.FRAME_MODE mode, int roundTrip)
    {
        openMerchant();
        server.Distance.RoundTrip = new(roundTrip, roundTrip);
        runUntil(() => battle.frame.getFrameMode() == mode && Ping.current >= roundTrip);
        tap(FIRST_GOODS);
        tap(COUNT + "Button/Commit");
        runUntil(static () => !node(COUNT[..^1]).Active);
        Assert.Equal(1, owned(POTION));
    }

    [Fact]
    public void A_stunned_hero_is_told_that_it_cannot_buy_now()
    {
        const uint STUN = 4;
        openMerchant();
        hero.buff.tryAdd(STUN, level: 1);
        runUntil(static () => hero.action.isLocked(autoRelease: false));

        tap(FIRST_GOODS);
        tap(COUNT + "Button/Commit");
        step(2);

        Assert.Equal(("现在无法行动", 1000), (lastToast, gold));
        Assert.False(node(COUNT[..^1]).Active);
    }

    [Fact]
    public void Part_of_a_stack_and_a_sword_are_sold_for_what_the_screen_promised()
    {
        give(Slot.InBag(0, 0), POTION, count: 5);
        give(Slot.InBag(0, 1), SWORD);
        setBalance(CCT_GCASH, 0);
        openBag(DetailType.RecoveryShop);
        tap(SELL + "Split/checkBox");
        List<uint> reportedToQuests = [];
        EventModule.getInstance().dispatchCenter += e =>
        {
            if (e is SellItemEvent sale)
                reportedToQuests.Add(sale.item.id);
        };

        doubleTap(bagSlot(0));
        chooseCount(SELL + "ShopBuyCostTips/", 2);
        doubleTap(bagSlot(1));
        var promised = int.Parse(text(SELL + "Reward_Bg/Money/Gold/Value"));
        press(SELL + "CommitButton");

        Assert.True(promised > 0);
        Assert.Equal((promised, 3, 0), (gold, owned(POTION), owned(SWORD)));
        Assert.Equal([POTION, SWORD], reportedToQuests);
        Assert.False(node(WINDOW + "Shade").Active);
        Assert.False(node(SELL + "CommitButton").Need<Button>().IsEnabled);
    }

    [Fact]
    public void What_is_promised_after_the_bag_was_arranged_is_also_paid()
    {
        give(Slot.InBag(0, 0), POTION, count: 3);
        give(Slot.InBag(0, 1), POTION, count: 5);
        setBalance(CCT_GCASH, 0);
        openBag(DetailType.RecoveryShop);
        doubleTap(bagSlot(0));
        doubleTap(bagSlot(1));

        doubleTap(node(WINDOW + "Bag/Bag_Bg/Bag_Grid/Bag (0)"));
        var promised = int.Parse(text(SELL + "Reward_Bg/Money/Gold/Value"));
        press(SELL + "CommitButton");

        Assert.True(promised > 0);
        Assert.Equal(promised, gold);
    }

    [Fact]
    public void A_worn_piece_is_taken_off_instead_of_being_listed()
    {
        give(Slot.Worn(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON), SWORD);
        openBag(DetailType.RecoveryShop);

        doubleTap(node(WINDOW + "Tabs/Equip/BagEquip/Grid/EquipmentSlot (4)"));
        confirm();

        Assert.Equal(1, owned(SWORD));
        Assert.False(node(SELL + "CommitButton").Need<Button>().IsEnabled);
    }

    [Fact]
    public void The_tabs_of_the_smith_are_gone_at_the_next_trader()
    {
        openBag(DetailType.ForgeEquip, battle.unitPool.getUnit(FURNACE)!);
        closeBag();
        openBag(DetailType.RecoveryShop);

        Assert.True(node(WINDOW + "TabButton/TabB_Equip").ActiveInTree);
        Assert.False(node(WINDOW + "TabButton_equip").ActiveInTree);
    }

    [Fact]
    public void A_forge_material_leads_to_its_shop_and_back_to_the_same_drawing()
    {
        const string FORGE = SCREEN + "ForgeEquip/";
        const string MATERIAL = FORGE + "TargetEquip/TargetEquipInfo/Materials/Item (1)/"; // iron ore
        setBalance(CCT_GCASH, 2000);
        openBag(DetailType.ForgeEquip, battle.unitPool.getUnit(FURNACE)!);
        tap(FORGE + "EquipGallery/EquipList/Equip (0)");
        followLink();

        tap(FIRST_GOODS);
        chooseCount(COUNT, 2);
        press(SHOP + "Back");

        Assert.True(node(MATERIAL + "Label").ActiveInTree);
        Assert.Contains("]20[-]/", text(MATERIAL + "Label"));

        followLink();
        press(Key.Escape);
        Assert.True(node(MATERIAL + "Label").ActiveInTree);

        void followLink()
        {
            tap(MATERIAL + "EquipItem");
            press(TIPS + "ForgeMaterialTips/Anchor/Info/quickOpen/Button");
        }
    }

    [Fact]
    public void Ten_digs_cost_their_listed_price_and_appraising_uses_up_maps()
    {
        give(Slot.InBag(0, 0), TREASURE_MAP, count: 8);
        setBalance(CCT_MCASH, 270 + 55);
        openBag(DetailType.TreasureMap);

        press(TREASURE + "Buy/BuyTen");
        closeRewardPopup();
        Assert.Equal(55, account.userData.mcash);

        tap(TREASURE + "Number/addTenBg");
        Assert.Equal("x50", text(TREASURE + "Appraisal/AppraisalOne/Money"));
        press(TREASURE + "Appraisal/AppraisalOne");
        closeRewardPopup();
        Assert.Equal((5, 3), (account.userData.mcash, owned(TREASURE_MAP)));
    }

    [Fact]
    public void A_choice_gift_grants_only_a_valid_choice()
    {
        give(Slot.InBag(0, 0), CHOICE_GIFT);

        run(new OptGiftCommand(new(bagItem(0)!), [0, 1], useNumber: 1));
        Assert.Equal(1, owned(CHOICE_GIFT));

        openBag();
        tap(bagSlot(0));
        tap(TIPS + "ItemUseTips/Anchor/Info/Container/useButton");
        tap(SCREEN + "OptGiftPanel/bg/opGift/ScrollView/grid/Reward (1)");
        tap(SCREEN + "OptGiftPanel/bg/opGift/ScrollView/grid/Reward (2)"); // one too many
        press(SCREEN + "OptGiftPanel/bg/confirmBtn");
        closeRewardPopup();
        Assert.False(node(SCREEN + "LockPanel").Active);
        Assert.Equal("守灯人胸甲", Assert.Single(hero.asHero().bag.fetchItems(static _ => true)).getInfo().name.getText());
    }

    private void openMerchant()
    {
        const uint PEDDLER = 400;
        setBalance(CCT_GCASH, 1000);
        goToFloor(1);
        var peddler = spawn(PEDDLER);
        battle.battleShopControl.setupShopList(PEDDLER, battle.floor.difficulty, floor: 1, new SubtractiveRandom(7));
        openShops(DetailType.RandomShop, peddler);
    }

    private void openTrader() => openShops(DetailType.RegularShop, battle.unitPool.getUnit(TRADER)!);

    private void openShops(DetailType detail, BattleUnit merchant)
    {
        runUntil(() => hero.action.testStopAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL));
        open(UIPaths.BAG, new BagUIDataParams(detail, merchant, battle.battleShopControl.getShopList(merchant.id)));
    }
}
