namespace LocalServer.Game.Conversations;

/// <summary>Matches players for activity battles, and grants the rewards for their ranks.</summary>
[Conversation]
public static class ActivityInstanceConversation
{
    /// <summary>Milliseconds after which a battle starts without being full, so that it can be played alone.</summary>
    public const int Patience = 10_000;

    private const int CannotPay = 3;
    private const int FirstPlace = 1;

    /// <summary>The daily hours are checked by <see cref="Match"/>, which also tells a player who comes a moment too late.</summary>
    public static P_SC_JoinActivityInstance_Ack Join(Player player, P_CS_JoinActivityInstance_Req request)
    {
        var activity = ActivityRun.Need(player.Game, request.activityID, ACTIVITY_TYPE.AT_BATTLE);
        Refusal.Unless(activity.Body.battle.costs.TrueForAll(player.Wallet.CanPay), CannotPay);
        Dequeue(player);
        QueueOf(player.Game).Add(new Waiter(player, activity, player.Game.Clock.Uptime));
        return new();
    }

    /// <summary>Succeeds even if the battle has just started, because a refusal would keep the client from entering it.</summary>
    public static P_SC_LeaveActivityInstance_Ack Leave(Player player, P_CS_LeaveActivityInstance_Req _)
    {
        Dequeue(player);
        return new();
    }

    public static void OnCharacterLeft(CharacterLeft left) => Dequeue(left.Player);

    public static void Match(SecondPassed tick)
    {
        var queue = QueueOf(tick.Game);
        foreach (var waiter in queue.FindAll(waiter => !waiter.CanStart))
        {
            queue.Remove(waiter);
            waiter.Player.Send(new P_SC_ActivityInstanceTimeOut_Ntf());
        }

        foreach (var waiters in queue.GroupBy(waiter => waiter.Activity.Info.id).ToList())
        {
            var capacity = waiters.First().Terms.maxCount;
            foreach (var party in waiters.Chunk(capacity))
            {
                if (party.Length == capacity || tick.Game.Clock.Uptime - party[0].Since >= Patience)
                    Start(party);
            }
        }
    }

    /// <summary>The client knows one result at a time, so later ones wait until its reward has been taken.</summary>
    public static void RecordPass(ActivityInstancePassed passed)
    {
        var (player, result) = (passed.Player, passed.Pass.passActivityData);
        if (ActivityInfoReader.getInstance().getItem(result.activityID)?.body.battle == null)
            return;
        player.Section<WaitingPasses>().passes.Add(result);
        if (player.Section<PassActivityData>().activityID == 0)
            OfferNext(player);
    }

    /// <summary>Only the battle knew the places, so everybody gets the first.</summary>
    public static void CountTrusted(PassTrusted trusted)
    {
        var (player, host, _) = trusted;
        if (host.Type != BATTLEFIELD_TYPE.BFT_ACTIVITYINSTANCE)
            return;
        var result = new PassActivityData { activityID = (ushort)host.Param.body.activity.activityID, rank = FirstPlace };
        player.Game.Raise(new ActivityInstancePassed(player, new() { passActivityData = result }));
    }

    /// <summary>The console's "passAIReward". Only a developer's claim is accepted without a validator.</summary>
    public static void ClaimPass(Player player, P_CS_PassActivityInstance_Ntf pass)
    {
        Refusal.Unless(player.Game.HasDevelopers);
        player.Game.Raise(new ActivityInstancePassed(player, pass));
    }

    public static P_SC_TakeActivityInstanceReward_Ack TakeReward(Player player, P_CS_TakeActivityInstanceReward_Req request)
    {
        var (inventory, pending) = (player.InventoryInCamp(), player.Section<PassActivityData>());
        Refusal.Unless(request.activityID != 0 && (pending.activityID, pending.rank) == (request.activityID, request.rank));
        var battle = ActivityInfoReader.getInstance().getItem(request.activityID)!.body.battle;
        player.Rewards.Grant([.. battle.basicRewards, .. battle.getRankRewards(request.rank)]);
        (pending.activityID, pending.rank) = (0, 0);
        OfferNext(player);
        return new() { itemVersion = inventory.Version };
    }

    /// <summary>The result usually arrives after the hero is back in the camp, so the hero is unlocked again to claim the reward.</summary>
    private static void OfferNext(Player player)
    {
        var waiting = player.Section<WaitingPasses>().passes;
        if (waiting.Count == 0)
            return;
        var (pending, next) = (player.Section<PassActivityData>(), waiting[0]);
        (pending.activityID, pending.rank) = (next.activityID, next.rank);
        waiting.RemoveAt(0);
        player.Send(new P_SC_PassActivityInstance_Ntf { passActivityData = next });
        if (player.Seat is { Host.IsResting: true })
            player.UnlockHero();
    }

    private static List<Waiter> QueueOf(GameServer game) => game.Memory<List<Waiter>>();

    private static void Dequeue(Player player) => QueueOf(player.Game).RemoveAll(waiter => waiter.Player == player);

    private static void Start(Waiter[] party)
    {
        var (leader, activity, _) = party[0];
        var request = new P_CB_CreateBattle_Req
        {
            instanceType = (byte)DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE,
            floor = (int)activity.Body.battle.floor,
            teamInfo = [],
            unitHpInfo = [],
        };
        var param = BattleParams.For(leader, request);
        param.body.activity.activityID = activity.Info.id;
        var host = leader.Game.Battles.Create(param);
        foreach (var waiter in party)
        {
            Dequeue(waiter.Player);
            waiter.Player.Wallet.Pay(waiter.Terms.costs);
            host.Expect(waiter.Player);
            waiter.Player.Send(new P_SC_ActivityInstanceFull_Ntf { battleID = host.ID, address = host.Game.Address });
        }
    }

    /// <param name="Since">The server's uptime when the player joined.</param>
    private sealed record Waiter(Player Player, ActivityRun Activity, long Since)
    {
        public ActivityInfo.BODY.Battle Terms => Activity.Body.battle;

        public bool CanStart =>
            Terms.isOpenAt(Player.Now, ServerClock.TimeZone) && Player.IsInCamp() && Terms.costs.TrueForAll(Player.Wallet.CanPay);
    }
}

/// <summary>Confirmed results of activity battles behind the one whose reward is offered, the oldest first.</summary>
[Record]
public sealed partial class WaitingPasses
{
    public List<PassActivityData> passes = [];
}
