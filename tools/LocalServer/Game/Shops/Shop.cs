namespace LocalServer.Game;

/// <summary>Goods have been taken from a shop's stock. A listener may still refuse the purchase.</summary>
public sealed record GoodsSold(Player Player, uint ShopID, uint GoodsID) : ServerEvent;

/// <summary>A user's stock in one shop. It is renewed when the shop's period has ended, or for a price.</summary>
public sealed partial class Shop(Player player, int shopID)
{
    private readonly ShopInfo _info = ShopReader.getInstance().getItem((uint)shopID) ?? throw new Refusal();

    /// <summary>The goods on offer, each with the number bought. A regular shop offers what its row lists now.</summary>
    public List<ShopGoodDetail> Goods
    {
        get
        {
            if (NextRefresh == 0)
                Restock();
            return Regular?.itemList.ConvertAll(row => StockOf(row.id)) ?? Stored.FindAll(goods => goods.shopID == shopID);
        }
    }

    /// <summary>The counter is 0 until the shop is stocked in a period, and then the number of the next paid refresh.</summary>
    private int NextRefresh => player.User.Counters.Get(Period, DAILY_TYPE.DT_SHOP_REFRESH, _info.id);

    private List<ShopGoodDetail> Stored => player.User.Section<ShopStock>().goods;

    private Period Period => (SHOP_REFRESH_PERIOD)_info.refreshPeriod switch
    {
        SHOP_REFRESH_PERIOD.SRP_DAY => Period.Day,
        SHOP_REFRESH_PERIOD.SRP_WEEK => Period.Week,
        SHOP_REFRESH_PERIOD.SRP_MONTH => Period.Month,
        _ => Period.Ever,
    };

    private RegularShopInfo? Regular => RegularShopReader.getInstance().getItem(_info.id);

    public int Bought(uint goodsID) => Goods.Find(goods => goods.goodsID == goodsID)?.buyCount ?? 0;

    /// <summary>Sells goods for the game's own currencies or items.</summary>
    /// <param name="isBundle">Whether the goods' price is for all of them together.</param>
    public void Sell(uint goodsID, int count, bool isBundle = false)
    {
        var wares = TakeFromStock(goodsID, count);
        foreach (var cost in wares.costs)
            player.Wallet.Pay(cost, isBundle ? 1 : count);
        player.Rewards.Grant(Enumerable.Repeat(wares.rewards, count).SelectMany(groups => groups));
    }

    /// <summary>Refuses the request if the goods aren't on offer, are sold out or are locked for the player.</summary>
    public GoodsInfo TakeFromStock(uint goodsID, int count)
    {
        var stock = Goods.Find(goods => goods.goodsID == goodsID) ?? throw new Refusal();
        var (waresID, limit) = FindRow((int)goodsID);
        var wares = WaresReader.getInstance().getItem(waresID)!;
        Refusal.Unless(count is > 0 and <= byte.MaxValue && stock.buyCount + count <= limit);
        Refusal.Unless(player.User.Meets([.. _info.conditions, .. wares.conditions]) && player.Meets(Regular?.conditions ?? []));
        stock.buyCount += count;
        player.Game.Raise(new GoodsSold(player, _info.id, goodsID));
        return wares;
    }

    /// <summary>Renews the stock for the price of the next refresh. Refuses the request if none is left.</summary>
    public void Refresh()
    {
        Refusal.If(NextRefresh == 0);
        player.Wallet.Pay(ShopReader.getInstance().getRefreshCost(_info.id, NextRefresh) ?? throw new Refusal());
        Restock();
    }

    private (uint WaresID, int Limit) FindRow(int goodsID)
    {
        if (Regular?.itemList.Find(row => row.id == goodsID) is { } regular)
            return (regular.relateID, regular.maxPurchaseTime);
        var random = RandomShopReader.getInstance().getRandomShopItem(_info.id, goodsID) ?? throw new Refusal();
        return (random.relateID, random.maxPurchaseTime);
    }

    private ShopGoodDetail StockOf(int goodsID) => Stored.FindOrAdd(
        goods => goods.shopID == shopID && goods.goodsID == goodsID,
        () => new ShopGoodDetail { shopID = shopID, goodsID = goodsID });

    private void Restock()
    {
        Stored.RemoveAll(goods => goods.shopID == shopID);
        if (Regular == null)
            DrawGoods().ForEach(row => StockOf(row.id));
        player.User.Counters.Add(Period, DAILY_TYPE.DT_SHOP_REFRESH, _info.id);
    }

    /// <summary>Takes the goods that are always on offer, and fills up with others by weight.</summary>
    private List<RandomShopItemList> DrawGoods()
    {
        var shop = RandomShopReader.getInstance().getItem(_info.id) ?? throw new Refusal();
        var drawn = shop.itemList.FindAll(row => row.regular);
        while (drawn.Count < shop.randomCount)
        {
            if (player.Game.Random.PickByWeight([.. shop.itemList.Except(drawn)], row => row.weight) is not { } next)
                break;
            drawn.Add(next);
        }
        return drawn;
    }

    [Record]
    internal sealed partial class ShopStock
    {
        public List<ShopGoodDetail> goods = [];
    }
}
