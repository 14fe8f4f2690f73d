namespace LocalServer.Game.Conversations;

[Conversation]
public static class ActivityShopConversation
{
    /// <summary>The client replaces its records with each notice, so they all go in one.</summary>
    public static void GetBuyData(Player player, P_CS_GetActivityShopData_Req request)
    {
        var goods = new Shop(player, NeedActivity(request.activityID).body.shop.shopID).Goods;
        player.Send(new P_SC_GetActivityShopData_Ack { goodsCount = goods.Count });
        if (goods.Count > 0)
            player.Send(new P_SC_GetActivityShopData_Ntf { goodsList = goods });
    }

    public static P_SC_BuyActivityShop_Ack Buy(Player player, P_CS_BuyActivityShop_Req request)
    {
        var (inventory, activity) = (player.InventoryInCamp(), NeedActivity(request.activityID));
        var isRunning = player.Now >= activity.startTime && player.Now - activity.startTime < activity.duration;
        Refusal.Unless(isRunning && activity.body.shop.shopID == request.shopID);
        new Shop(player, request.shopID).Sell((uint)request.goodID, request.count);
        return new() { itemVersion = inventory.Version };
    }

    private static ActivityInfo NeedActivity(ushort id) =>
        ActivityInfoReader.getInstance().getItem(id) is { type: (byte)ACTIVITY_TYPE.AT_SHOP } activity ? activity : throw new Refusal();
}
