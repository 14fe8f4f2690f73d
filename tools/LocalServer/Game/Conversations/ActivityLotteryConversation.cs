using brav.vrk.lottery;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class ActivityLotteryConversation
{
    public static void Draw(Player player, P_CS_LotteryActivity_Req request)
    {
        var inventory = player.InventoryInCamp();
        var lottery = ActivityRun.Need(player.Game, request.activityID, ACTIVITY_TYPE.AT_LOTTERY).Body.lottery;
        var isSingle = player.User.CountDraws(DAILY_TYPE.DT_ACTIVITY_LOTTERY_COUNT, request.type) == 1;
        var price = (isSingle, request.useItem) switch
        {
            (true, false) => lottery.oneCosts,
            (true, true) => lottery.oneCosts2,
            (false, false) => lottery.tenCosts,
            (false, true) => lottery.tenCosts2,
        };
        Refusal.If(price.Count == 0);
        player.Wallet.Pay(price);

        List<uint> groups = isSingle ? [lottery.oneReward] : lottery.tenReward;
        List<DrawnReward> drawn = [.. groups.SelectMany(player.Game.Random.DrawRewards)];
        List<RewardItem> rewards = [.. drawn.SelectMany(reward => Grant(player, reward, drawn))];
        player.Send(new P_SC_LotteryActivity_Ack { itemCount = rewards.Count, itemVersion = (uint)inventory.Version });
        player.User.SendInBatches(rewards, batch => new P_SC_LotteryActivity_Ntf { itemList = batch });
    }

    /// <summary>A repeated fashion is listed as drawn, but what it recovers to is granted; the client shows that exchange.</summary>
    private static List<RewardItem> Grant(Player player, DrawnReward reward, List<DrawnReward> wholeDraw)
    {
        var item = reward.entry.body.item is { } drawn ? player.Game.Items.Create(drawn.itemID, reward.count) : null;
        if (item == null || !IsRepeatedFashion(player, item, wholeDraw)
            || RecoverShopReader.getInstance().getDetail(item.id, level: 1) is not { rewardList: [var recovery, ..] })
            return player.Rewards.Grant([reward]);

        player.Rewards.Grant([DrawnReward.Of(recovery, recovery.count.min)]);
        return [Rewards.ReceiptFor(item)];
    }

    private static bool IsRepeatedFashion(Player player, Item item, List<DrawnReward> wholeDraw) =>
        LotteryControl.isForeverFashion(item) && (Owns(player, item) || wholeDraw.Count(other => other.entry.body.item?.itemID == item.id) > 1);

    private static bool Owns(Player player, Item fashion) =>
        player.Inventory.Count(fashion.id) > 0 || player.Inventory.In(BAG_TYPE.BT_WAREHOUSE).Exists(stored => stored.id == fashion.id)
        || FashionConversation.OwnedBy(player)
            .Exists(owned => owned.id == fashion.getInfo().body.fashion.fashionID && owned.time == FashionData.FOREVER);
}
