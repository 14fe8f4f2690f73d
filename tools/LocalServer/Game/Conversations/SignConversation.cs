/*
 * Shows sign-in progress, grants the rewards for a signed day and unlocks paid sign-in sheets when
 * the matching goods are sold. SignSheet keeps the progress; the methods here pass requests and
 * sales to it.
 */
namespace LocalServer.Game.Conversations;

[Conversation]
public static class SignConversation
{
    public static P_SC_GetSignData_Ack GetSignData(Player player, P_CS_GetSignData_Req request) =>
        new() { dataList = request.activityIDList.ConvertAll(id => SignSheet.Need(player.User, id).Progress) };

    public static void Sign(Player player, P_CS_Sign_Req request)
    {
        var inventory = player.InventoryInCamp();
        Refusal.If(request.isResign);
        var rewards = player.Rewards.Grant(SignSheet.Need(player.User, request.activityID).Sign(request.day));
        // The count precedes the batches that list the rewards. A plain game reports version 0 in
        // place of the inventory's.
        player.Send(new P_SC_Sign_Ack { itemCount = rewards.Count, itemVersion = player.Game.IsPlain ? 0 : inventory.Version });
        player.User.SendInBatches(rewards, batch => new P_SC_SignReward_Ntf { itemList = batch });
    }

    public static void UnlockPaidSignIn(GoodsSold sold)
    {
        foreach (var run in ActivityRun.All(sold.Player.Game, ACTIVITY_TYPE.AT_SIGN))
        {
            // Activities without a purchase condition are skipped; otherwise both shop and goods
            // must match.
            if (run.Body.sign.condition.body.shopBuy is { } wanted && (wanted.shopID, wanted.goodsID) == (sold.ShopID, sold.GoodsID))
                new SignSheet(sold.Player.User, run).Unlock();
        }
    }
}
