namespace LocalServer.Game.Conversations;

/// <summary>Every user makes progress in every fund. A fund is bought as goods whose reward unlocks it.</summary>
[Conversation]
public static class GrowthFundConversation
{
    public static P_SC_LoadGrowthFundData_Ack LoadGrowthFundData(Player player, P_CS_LoadGrowthFundData_Req _)
    {
        var funds = player.User.Section<GrowthFunds>().funds;
        foreach (var info in GrowthFundInfoReader.getInstance().getAllItem().Values)
        {
            var fund = funds.FindOrAdd(fund => fund.id == info.id, () => new GrowthFund { id = info.id, objects = [] });
            fund.objects.FollowTable(info.details.ConvertAll(detail => detail.objects), player.Now);
        }
        return new() { vecGrowthFundData = funds };
    }

    public static P_SC_GetBuyGrowthFundData_Ack GetBuyGrowthFundData(Player player, P_CS_GetBuyGrowthFundData_Req _) =>
        new() { datas = Bought(player) };

    public static P_SC_UpdateGrowthFund_Ack StoreProgress(Player player, P_CS_UpdateGrowthFund_Req request)
    {
        Need(player, request.growthFundID).objects.StoreReport(request.objectIndex, request.finished, request.data, player.Now);
        return new();
    }

    public static P_SC_TakeGrowthFundReward_Ack TakeReward(Player player, P_CS_TakeGrowthFundReward_Req request)
    {
        var (inventory, fund, index) = (player.InventoryInCamp(), Need(player, request.growthFundID), request.objectIndex);
        Refusal.Unless(Bought(player).Contains(fund.id) && fund.objects.ElementAtOrDefault(index)?.finished == 1 && !fund.isTaken(index));
        fund.setQusetToken(index);
        player.Rewards.Grant(GrowthFundInfoReader.getInstance().getItem(fund.id)!.details[index].rewards);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_DebugBuyGrowthFund_Ack GrantForDebugging(Player player, P_CS_DebugBuyGrowthFund_Req request)
    {
        Refusal.Unless(player.Game.HasDevelopers);
        Unlock(player, request.growthFundID);
        return new();
    }

    public static void Grant(RewardGranting granting)
    {
        if (granting.Type != REWARD_TYPE.RT_GROWTHFUND)
            return;
        Unlock(granting.Player, granting.Entry.body.growthFund.growthFundID);
        granting.Accept();
    }

    private static List<uint> Bought(Player player) => player.User.Section<GrowthFunds>().bought;

    private static GrowthFund Need(Player player, uint id) =>
        player.User.Section<GrowthFunds>().funds.Find(fund => fund.id == id) ?? throw new Refusal();

    private static void Unlock(Player player, uint id)
    {
        Refusal.If(GrowthFundInfoReader.getInstance().getItem(id) == null || Bought(player).Contains(id));
        Bought(player).Add(id);
    }
}

[Record]
public sealed partial class GrowthFunds
{
    public List<GrowthFund> funds = [];
    public List<uint> bought = [];
}
