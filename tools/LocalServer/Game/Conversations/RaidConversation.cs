using brav.vrk.account;
using brav.vrk.mpraid.etc;
using static ProtoC.BATTLEFIELD_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Team raids: access to their levels, and each level's reward, which can be claimed once between two renewals.</summary>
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
        var (claims, shown) = (log.Claims(player.Now), Describe(reward));
        player.Send(new P_SC_GetMpRaidData_Ack
        {
            dataCount = claims.Count,
            rewardCount = shown.Count,
            instanceID = (int)reward.raidID,
            level = reward.level,
            isReset = reward.isRedrawn ? 1 : 0,
        });
        player.User.SendInBatches(claims, batch => new P_SC_GetMpRaidData_Ntf { datas = batch });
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
    /// The client shows the reward while its hero is still on the floor, before a validator has seen the battle. So it is drawn
    /// now, but only paid after <see cref="ConfirmPass"/>.
    /// </summary>
    public static void ReportPass(Seat seat, P_CS_InstanceBattleResult_Req _)
    {
        Refusal.Unless(seat.Host.Type == BFT_TEAMRAID);
        var (player, raid, log) = (seat.Player, seat.Host.Param.body.raid, LogOf(seat.Player));
        var (raidID, level) = ((uint)raid.raidID, (byte)raid.level);

        // A friend who was called in after the pass reports it too, but has none.
        if (!player.Journey.claimsPass)
        {
            player.Send(new P_SC_InstanceBattleResult_Ack());
            return;
        }

        // A repeated report must not be a free redraw, nor pay again because the rewards were renewed since the claim.
        var isDrawn = log.pending.Exists(waiting => (waiting.raidID, waiting.level) == (raidID, level));
        var isClaimed = log.held.Exists(reward => reward.battleID == seat.Host.ID);
        if (!isDrawn)
            log.pending = isClaimed || player.HasTakenRaidReward(raidID, level) ? [] : [Draw(player, raidID, level, seat.Host.ID)];

        var shown = Describe(log.pending.FirstOrDefault() ?? new());
        player.Send(new P_SC_InstanceBattleResult_Ack { rewardCount = (ushort)shown.Count });
        SendRewards(player, shown);
    }

    public static void Redraw(Player player, P_CS_ResetInstanceReward_Req _)
    {
        var log = LogOf(player);
        var old = log.pending.Find(waiting => !waiting.isRedrawn) ?? throw new Refusal();
        player.Wallet.Pay(MPRaidResetInfoReader.getInstance().getItem(RedrawPriceRow)!.costs[0]);
        var reward = Draw(player, old.raidID, old.level, old.battleID);
        reward.isRedrawn = true;
        log.pending = [reward];

        var shown = Describe(reward);
        player.Send(new P_SC_ResetInstanceReward_Ack { rewardCount = (ushort)shown.Count });
        SendRewards(player, shown);
    }

    public static P_SC_TakeInstanceReward_Ack TakeReward(Player player, P_CS_TakeInstanceReward_Req _)
    {
        var log = LogOf(player);
        var reward = log.pending.FirstOrDefault() ?? throw new Refusal();
        (log.pending, reward.claimedAt) = ([], player.Now);
        log.held.Add(reward);
        PayConfirmed(player);
        return new() { itemVersion = player.Inventory.Version };
    }

    public static void ConfirmPass(PassConfirmed pass)
    {
        var log = LogOf(pass.Player);
        foreach (var reward in log.pending.Concat(log.held).Where(reward => reward.battleID == pass.BattleID))
            reward.battleID = "";
        PayConfirmed(pass.Player);
    }

    /// <summary>The player may not have seen the reward yet, so it is drawn now if necessary.</summary>
    public static void PayTrusted(PassTrusted trusted)
    {
        var (player, host, _) = trusted;
        if (host.Type != BFT_TEAMRAID)
            return;
        var (raid, log) = (host.Param.body.raid, LogOf(player));
        var (raidID, level) = ((uint)raid.raidID, (byte)raid.level);
        if (!log.pending.Concat(log.held).Any(reward => reward.battleID == host.ID) && !player.HasTakenRaidReward(raidID, level))
        {
            var reward = Draw(player, raidID, level, host.ID);
            reward.claimedAt = player.Now;
            log.held.Add(reward);
        }
        ConfirmPass(new(player, host.ID));
    }

    /// <summary>A battle only ends after its validation. The level of a dropped reward can be played again.</summary>
    public static void DropUnconfirmed(BattleEnded ended)
    {
        foreach (var player in ended.Host.Visitors)
            DropReward(new(player, ended.Host.ID));
    }

    /// <summary>Doesn't wait for the end of the battle, because an update before that would pay the reward.</summary>
    public static void DropReward(PassRefuted pass)
    {
        var log = LogOf(pass.Player);
        log.pending.RemoveAll(reward => reward.battleID == pass.BattleID);
        log.held.RemoveAll(reward => reward.battleID == pass.BattleID);
    }

    private static RaidLog LogOf(Player player) => player.User.Section<RaidLog>();

    /// <summary>Rewards go by mail, because the player is usually outside the camp.</summary>
    private static void PayConfirmed(Player player)
    {
        var log = LogOf(player);
        foreach (var reward in log.held.FindAll(reward => reward.battleID == ""))
        {
            log.held.Remove(reward);
            log.history.record(reward.raidID, reward.level, reward.claimedAt);
            player.Mailbox.Send(new MultilingualMailData { mailInfoID = RewardMail, items = reward.items }, reward.amounts);
        }
    }

    private static RaidLog.Reward Draw(Player player, uint raidID, byte level, string battleID)
    {
        var reward = new RaidLog.Reward { raidID = raidID, level = level, battleID = battleID };
        foreach (var drawn in MPRaidInfoReader.getInstance().getLevelInfo(raidID, level)!.rewards.SelectMany(player.Game.Random.DrawRewards))
        {
            var items = player.Rewards.CreateItems(drawn.entry, drawn.count);
            reward.items.AddRange(items);
            if (items.Count == 0)
                reward.amounts.Add(drawn);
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
