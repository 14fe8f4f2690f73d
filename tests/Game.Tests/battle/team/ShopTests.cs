using brav.vrk.battle.core;
using brav.vrk.battle.logic.merchant.etc;
using brav.vrk.shop;
using static ProtoC;

namespace Game.Tests.battle.team;

public class ShopTests : PartyFixture
{
    private const uint MERCHANT = 50;
    private const int SHOP = 1;
    private const int GOODS = 1;
    private const int PRICE = 10;

    private BattleShopControl shops => battle.battleShopControl;

    public ShopTests()
    {
        var band = new MerchantDetailInfo { maxfloor = 9, shopList = [SHOP] };
        var level = new ConditionDetail { conditionType = (int)DRAWING_CONDITION_TYPE.DCT_LEVEL, conditionValue = 5, validate = false };
        var cost = new CostDetail { costItemType = (int)DRAWING_FORGE_COST_TYPE.DFCT_GCASH, costItemCount = PRICE };
        Put(new MerchantInfo { id = MERCHANT, name = new(), subInfos = [new() { detailInfos = [band, band] }] });
        MerchantInfoReader.getInstance().reload(); // building the floor has read the table
        Put(new ShopInfo { id = SHOP, name = new(), shopType = (byte)SHOP_TYPE.ST_RANDOM, conditions = [level] });
        Put(new RandomShopInfo { id = SHOP, randomCount = 3, itemList = [.. Enumerable.Range(1, 5).Select(goodsRow)] });
        Put(new GoodsInfo { id = 1, commodityName = new(), rewards = [1], costs = [cost] });
        putReward(itemEntry(BREAD));
    }

    [Fact]
    public void A_random_shop_is_set_up_once_with_its_regular_goods_first()
    {
        setUp();

        Assert.Equal([(uint)SHOP], shops.getShopList(MERCHANT));
        List<CommodityInfo> goods = load(save(battle)).battleShopControl.getRandomShopDetail(MERCHANT, SHOP)!.commodityInfoList;
        Assert.Equal((3, 1u), (goods.DistinctBy(entry => entry.commodityID).Count(), goods[0].commodityID));
    }

    [Theory]
    [InlineData(4, 0, true)]
    [InlineData(5, 0, false)]
    [InlineData(4, int.MaxValue, false)]
    public void A_shop_depends_on_the_level_and_refresh_time_of_the_creator(ushort level, int nextRefresh, bool isOffered)
    {
        battle.battleBuildParam.createrData.level = level;
        battle.battleBuildParam.createrData.shopPurchaseRecord = [new() { shopID = SHOP, timestamp = nextRefresh }];

        setUp();

        Assert.Equal(isOffered, shops.getShopList(MERCHANT) != null);
    }

    [Theory]
    [InlineData(GOODS, 1, 15, false, 1)]
    [InlineData(GOODS, 2, 15, false, 1)] // gold
    [InlineData(GOODS, 255, 999, false, 1)] // stock
    [InlineData(GOODS, 1, 15, true, 0)]
    [InlineData(77, 1, 15, false, 0)]
    public void A_purchase_pays_only_for_what_it_gets(int goods, int count, int gold, bool isBagFull, int bought)
    {
        setUp();
        if (isBagFull)
            fillBag(hero);
        int before = owned(hero, BREAD);
        hero.asHero().charDetailData.gcash = gold;

        shops.purchase(hero, MERCHANT, SHOP, goods, count);

        Assert.Equal((bought, gold - bought * PRICE), (owned(hero, BREAD) - before, hero.asHero().charDetailData.gcash));
        Assert.Equal(1 - bought, shops.getGoodsLeftCount(MERCHANT, hero.handle, SHOP, GOODS));
        Assert.Equal(1, shops.getGoodsLeftCount(MERCHANT, friend.handle, SHOP, GOODS));
        Assert.Contains("BuyCommodityEvent", events);
    }

    [Fact]
    public void The_shown_stock_is_the_configured_one_less_the_latest_count()
    {
        var detail = new ShopDetail(SHOP, (byte)SHOP_TYPE.ST_RANDOM);
        detail.initCommodity(0, 0);

        detail.setupCommodity(5, bought: 4);
        detail.setupCommodity(5, bought: 2);
        detail.setupCommodity(77, bought: 1);
        Assert.Equal(3, Assert.Single(detail.commodityInfoList).leftCount);

        detail.refreshAllCommodity();
        Assert.Equal([1, 2, 3, 4, 5], detail.commodityInfoList.Select(goods => goods.leftCount));
    }

    [Fact]
    public void Selling_back_pays_for_each_piece()
    {
        RewardBagItem ore = itemEntry(ORE);
        ore.count.min = 1;
        var sale = new RecoveryRewardData();

        sale.setData(new EquipRecoverDetail { rewardList = [new() { type = (int)REWARD_TYPE.RT_GCASH, count = new() { min = 2 } }, ore] }, 100, 3);

        Assert.Equal((306, 3), (sale.gCash, Assert.Single(sale.rewardItems).count));
    }

    [Theory]
    [InlineData(0, "等级：3,开始时间 8:00 -- 结束时间 22:00")]
    [InlineData(1, "等级：3或开始时间 8:00 -- 结束时间 22:00")]
    [InlineData(2, "")]
    public void Conditions_are_formatted_as_text(byte logicOp, string expected)
    {
        var level = new ConditionDetail { conditionType = (int)DRAWING_CONDITION_TYPE.DCT_LEVEL, conditionValue = 3 };
        var hours = new ConditionDetail { conditionType = (int)DRAWING_CONDITION_TYPE.DCT_TIME_LIMIT, conditionValue = 2208 };

        Assert.Equal(expected, new ConditionGroupInfo { logicOp = logicOp, conditions = [level, hours] }.ToString());
    }

    private void setUp() => shops.setupShopList(MERCHANT, difficulty: 0, floor: 1, new SubtractiveRandom(1));

    /// <summary>Its stock is as large as its id.</summary>
    private static RandomShopItemList goodsRow(int id) => new() { id = id, relateID = 1, maxPurchaseTime = id, weight = 1, regular = id == GOODS };
}
