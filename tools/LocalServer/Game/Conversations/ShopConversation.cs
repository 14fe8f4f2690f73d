/*
 * Lets a player list, buy, refresh and sell back goods. Listing, buying and refreshing build a
 * Shop for the player and shop ID and leave the work to it, while selling back takes an item from
 * the bag and turns it into money and reward items through RecoveryData.
 */
using brav.vrk.shop;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Buying in the shops of the camp and the mall, and selling back.</summary>
[Conversation]
public static class ShopConversation
{
    private const uint TreasureMapRow = 1;
    private const int ManyDraws = 10;

    public static void GetBuyData(Player player, P_CS_GetShopBuyData_Req request)
    {
        var goods = new Shop(player, request.shopID).Goods;
        // The total goes out before the batches, which carry no count of the whole list.
        player.Send(new P_SC_GetShopBuyData_Ack { goodsCount = goods.Count });
        player.User.SendInBatches(goods, batch => new P_SC_GetShopBuyData_Ntf { goodsList = batch });
    }

    public static P_SC_BuyGoods_Ack Buy(Player player, P_CS_BuyGoods_Req request)
    {
        var inventory = player.InventoryInCamp();
        Refusal.Unless(player.User.CanEnterShop((uint)request.shopID));

        // The price of the ten treasure draws covers all of them.
        var isBundle = request.shopID == TreasureMapExchangeReader.getInstance().getItem(TreasureMapRow)?.tenDrawShopID;
        // One payment covers the whole bundle, so a count other than ten is refused. If the
        // treasure row is missing, the comparison with null is false and the sale is an ordinary
        // one.
        Refusal.If(isBundle && request.count != ManyDraws);
        new Shop(player, request.shopID).Sell(request.goodsID, request.count, isBundle);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_RefreshShop_Ack Refresh(Player player, P_CS_RefreshShop_Req request)
    {
        Refusal.Unless(player.IsResting());
        new Shop(player, request.shopID).Refresh();
        return new();
    }

    public static P_SC_RecoverEquip_Ack SellBack(Player player, P_CS_RecoverEquip_Req request)
    {
        var inventory = player.InventoryInCamp();
        var sold = inventory.Take(Slot.InBag(request.bagIndex, request.pos), (int)request.count);
        // Only a bound, unlocked item that isn't a bottle can be sold back.
        Refusal.Unless(sold.isBind && !sold.isLock && !sold.IsBottle());

        var sale = new RecoveryData();
        sale.setData(sold, sold.count);
        PayOut(player, sale.rewardData);
        return new() { itemVersion = inventory.Version };
    }

    private static void PayOut(Player player, RecoveryRewardData reward)
    {
        (CHARACTER_CASH_TYPE Type, int Amount)[] money =
            [(CCT_GCASH, reward.gCash), (CCT_MCASH, reward.mCash), (CCT_TOKEN, reward.tCash), (CCT_FCASH, reward.fCash)];
        // Currencies with a zero amount are left out, so the wallet is changed only for what the
        // sale really pays.
        foreach (var (type, amount) in money.Where(paid => paid.Amount > 0))
            player.Wallet.Add(type, amount);
        player.Rewards.Give(reward.rewardItems.Select(line => player.Game.Items.Create((int)line.itemInfo!.id, line.count)));
    }
}
