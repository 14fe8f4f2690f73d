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
        var rewards = Grant(player, drawn);
        player.Send(new P_SC_LotteryActivity_Ack { itemCount = rewards.Count, itemVersion = (uint)inventory.Version });
        player.User.SendInBatches(rewards, batch => new P_SC_LotteryActivity_Ntf { itemList = batch });
    }

    /// <summary>Repeated fashions are listed as drawn, but what they recover to is granted; the client shows that exchange.</summary>
    private static List<RewardItem> Grant(Player player, List<DrawnReward> drawn)
    {
        var recoveries = drawn.Select(reward => (Drawn: reward, Recovery: RecoveryOf(player, reward, drawn)))
            .Where(exchange => exchange.Recovery != null)
            .ToDictionary(exchange => exchange.Drawn, exchange => exchange.Recovery!);
        var rewards = player.Rewards.Grant(drawn.Except(recoveries.Keys));
        player.Rewards.Grant(recoveries.Values);
        return [.. rewards, .. recoveries.Keys.SelectMany(reward => player.Rewards.CreateItems(reward.entry, reward.count)).Select(Rewards.ReceiptFor)];
    }

    /// <summary>Returns what a fashion is exchanged for if the player owns it or has drawn it twice; null for any other reward.</summary>
    private static DrawnReward? RecoveryOf(Player player, DrawnReward reward, List<DrawnReward> wholeDraw)
    {
        if (reward.entry.body.item is not { } drawn)
            return null;
        var item = player.Game.Items.Create(drawn.itemID, reward.count);
        var isRepeated = LotteryControl.isForeverFashion(item)
            && (Owns(player, item) || wholeDraw.Count(other => other.entry.body.item?.itemID == item.id) > 1);
        return isRepeated
            && RecoverShopReader.getInstance().getDetail(item.id, level: 1) is { rewardList: [var recovery, ..] }
                ? DrawnReward.Of(recovery, recovery.count.min)
                : null;
    }

    private static bool Owns(Player player, Item fashion) =>
        player.Inventory.Count(fashion.id) > 0 || player.Inventory.In(BAG_TYPE.BT_WAREHOUSE).Exists(stored => stored.id == fashion.id)
        || FashionConversation.OwnedBy(player)
            .Exists(owned => owned.id == fashion.getInfo().body.fashion.fashionID && owned.time == FashionData.FOREVER);
}
