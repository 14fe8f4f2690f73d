/*
 * Serves the shop of an activity: GetBuyData sends the number of goods and then the goods in
 * batches, and Buy sells one of them. Both find the shop through the activity's own data.
 */
namespace LocalServer.Game.Conversations;

[Conversation]
public static class ActivityShopConversation
{
    public static void GetBuyData(Player player, P_CS_GetActivityShopData_Req request)
    {
        var goods = new Shop(player, NeedShop(player, request.activityID)).Goods;
        player.Send(new P_SC_GetActivityShopData_Ack { goodsCount = goods.Count });
        player.User.SendInBatches(goods, batch => new P_SC_GetActivityShopData_Ntf { goodsList = batch });
    }

    public static P_SC_BuyActivityShop_Ack Buy(Player player, P_CS_BuyActivityShop_Req request)
    {
        var inventory = player.InventoryInCamp();
        // The activity decides which shop is open, so a request that names another shop is refused
        // before anything is sold.
        Refusal.Unless(NeedShop(player, request.activityID) == request.shopID);
        new Shop(player, request.shopID).Sell((uint)request.goodID, request.count);
        return new() { itemVersion = inventory.Version };
    }

    private static int NeedShop(Player player, ushort activityID) =>
        ActivityRun.Need(player.Game, activityID, ACTIVITY_TYPE.AT_SHOP).Body.shop.shopID;
}
