using brav.vrk.account;
using brav.vrk.mpraid.etc;
using static ProtoC.BATTLEFIELD_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Team raids: who may play which level, and the reward that each level gives once between two renewals.</summary>
[Conversation]
public static class RaidConversation
{
    private const uint RedrawPriceRow = 1;
    private const uint RewardMail = 29000;

    /// <summary>The client names the raid and the level; the floor follows from them.</summary>
    public static void ChooseFloor(BattleCreating creating)
    {
        var (player, request, param) = creating;
        var type = (BATTLEFIELD_TYPE)param.type;
        Refusal.If(type is (BFT_TEAMROOM or BFT_TEAMRAID) && !player.MayEnterRaid(request.raidID));
        if (type != BFT_TEAMRAID)
            return;
        var level = MPRaidInfoReader.getInstance().getLevelInfo(request.raidID, request.level);
        Refusal.If(level == null || request.level > player.User.MaxPassedLevel(request.raidID) + 1);
        param.floor = level.floor;
    }

    public static void Load(Player player, P_CS_GetMpRaidData_Req _)
    {
        var log = LogOf(player);
        var reward = log.pending.FirstOrDefault() ?? new();
        var shown = Describe(reward);
        player.Send(new P_SC_GetMpRaidData_Ack
        {
            dataCount = log.history.Count,
            rewardCount = shown.Count,
            instanceID = (int)reward.raidID,
            level = reward.level,
            isReset = reward.isRedrawn ? 1 : 0,
        });
        player.User.SendInBatches(log.history, batch => new P_SC_GetMpRaidData_Ntf { datas = batch });
        player.User.SendInBatches(shown, batch => new P_SC_GetMpRaidReward_Ntf { rewards = batch });
    }

    public static P_SC_QueryMpRaidData_Ack QueryProgress(Player player, P_CS_QueryMpRaidData_Req request) => new()
    {
        queryResultList = request.idList.ConvertAll(id => new QueryResult
        {
            userID = id,
            maxLevel = player.Game.FindUser(id)?.MaxPassedLevel((uint)request.raidID) ?? -1,
        }),
    };

    /// <summary>
    /// The client shows the reward while its hero is still on the floor, before a validator has seen the battle, so its word is taken
    /// for the pass.
    /// </summary>
    public static void ReportPass(Seat seat, P_CS_InstanceBattleResult_Req _)
    {
        Refusal.Unless(seat.Host.Type == BFT_TEAMRAID);
        var (player, raid, log) = (seat.Player, seat.Host.Param.body.raid, LogOf(seat.Player));
        var (raidID, level) = ((uint)raid.raidID, (byte)raid.level);

        // A repeated report must not be a free redraw.
        var isDrawn = log.pending.Exists(waiting => (waiting.raidID, waiting.level) == (raidID, level));
        if (!isDrawn)
            log.pending = player.HasTakenRaidReward(raidID, level) ? [] : [Draw(player, raidID, level)];

        var shown = Describe(log.pending.FirstOrDefault() ?? new());
        player.Send(new P_SC_InstanceBattleResult_Ack { rewardCount = (ushort)shown.Count });
        SendRewards(player, shown);
    }

    public static void Redraw(Player player, P_CS_ResetInstanceReward_Req _)
    {
        var log = LogOf(player);
        var old = log.pending.Find(waiting => !waiting.isRedrawn) ?? throw new Refusal();
        player.Wallet.Pay(MPRaidResetInfoReader.getInstance().getItem(RedrawPriceRow)!.costs[0]);
        var reward = Draw(player, old.raidID, old.level);
        reward.isRedrawn = true;
        log.pending = [reward];

        var shown = Describe(reward);
        player.Send(new P_SC_ResetInstanceReward_Ack { rewardCount = (ushort)shown.Count });
        SendRewards(player, shown);
    }

    /// <summary>The reward goes by mail, because it is usually taken outside the camp.</summary>
    public static P_SC_TakeInstanceReward_Ack TakeReward(Player player, P_CS_TakeInstanceReward_Req _)
    {
        var log = LogOf(player);
        var reward = log.pending.FirstOrDefault() ?? throw new Refusal();
        log.pending = [];
        log.history.record(reward.raidID, reward.level, player.Now);
        player.Mailbox.Send(
            new MultilingualMailData { mailInfoID = RewardMail, items = reward.items },
            reward.amounts.Select(amount => new DrawnReward(amount.entry, amount.count)));
        return new() { itemVersion = player.Inventory.Version };
    }

    private static RaidLog LogOf(Player player) => player.User.Section<RaidLog>();

    private static RaidLog.Reward Draw(Player player, uint raidID, byte level)
    {
        var reward = new RaidLog.Reward { raidID = raidID, level = level };
        foreach (var (entry, count) in MPRaidInfoReader.getInstance().getLevelInfo(raidID, level)!.rewards.SelectMany(player.Game.Random.DrawRewards))
        {
            var items = player.Rewards.CreateItems(entry, count);
            reward.items.AddRange(items);
            if (items.Count == 0)
                reward.amounts.Add(new RaidLog.Amount { entry = entry, count = count });
        }
        return reward;
    }

    private static List<RewardItem> Describe(RaidLog.Reward reward) =>
    [
        .. reward.items.Select(Rewards.ReceiptFor),
        .. reward.amounts.SelectMany(amount => Rewards.ReceiptsFor((REWARD_TYPE)amount.entry.type, amount.count)),
    ];

    private static void SendRewards(Player player, List<RewardItem> rewards) =>
        player.User.SendInBatches(rewards, batch => new P_SC_InstanceBattleResult_Ntf { rewardList = batch });
}
