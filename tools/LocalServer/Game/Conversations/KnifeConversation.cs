using brav;
using brav.vrk.battle.logic.bopi.net;

namespace LocalServer.Game.Conversations;

/// <summary>A character's hunter's knives are refilled every day, up to a limit.</summary>
[Conversation]
public static class KnifeConversation
{
    /// <summary>The client's texts say that knives are refilled at 5:00.</summary>
    private const int RefillTime = 5 * time.SECS_PER_HOUR;

    public static P_SC_GetBopiData_Ack GetBopiData(Player player, P_CS_GetBopiData_Req _)
    {
        // The gains of a floor that is being resumed would overwrite the refill.
        if (player.Game.Battles.Find(player.Journey.battleID) is not { IsResting: false })
            Refill(player);
        return new() { count = player.Progress.bopiCount, takeTime = LastRefillTime(player.Game.Clock) };
    }

    public static void RefillInCamp(HeroReady ready) => RefillInCamp(ready.Seat.Player);

    public static void RefillInCamp(SecondPassed tick)
    {
        foreach (var player in tick.Game.OnlinePlayers)
            RefillInCamp(player);
    }

    /// <summary>Only the debug console sends this and the purchase. On a floor the battle owns the count, so both are refused there.</summary>
    public static P_SC_TakeBopiCount_Ack Take(Player player, P_CS_TakeBopiCount_Req _)
    {
        Refusal.Unless(player.IsResting());
        Refill(player);
        return new() { count = player.Progress.bopiCount };
    }

    public static P_SC_BuyBopiCount_Ack Buy(Player player, P_CS_BuyBopiCount_Req _)
    {
        Refusal.Unless(player.IsResting());
        player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_BOPI_BUY_COUNT);
        var purchase = (uint)player.User.Counters.Get(Period.Day, DAILY_TYPE.DT_BOPI_BUY_COUNT);
        player.Wallet.Pay((BoPiReader.getInstance().getItem(purchase) ?? throw new Refusal()).costs);
        SetCount(player, player.Progress.bopiCount + Settings.normal_buy_bopi_count);
        return new() { count = player.Progress.bopiCount };
    }

    /// <summary>Knives from a shop may exceed the daily limit.</summary>
    public static void GrantKnives(RewardGranting granting)
    {
        if (granting.Type != REWARD_TYPE.RT_BOPICUNT)
            return;
        SetCount(granting.Player, granting.Player.Progress.bopiCount + granting.Count);
        granting.Accept();
    }

    private static void RefillInCamp(Player player)
    {
        if (player.IsResting())
            Refill(player);
    }

    private static void Refill(Player player)
    {
        var (refill, progress, today) = (player.Section<KnifeRefill>(), player.Progress, LastRefillTime(player.Game.Clock));
        var days = refill.day == 0 || refill.day > today ? 1 : (today - refill.day) / time.SECS_PER_DAY;
        if (days > 0 && progress.bopiCount < Settings.bopi_max_count)
            SetCount(player, (int)Math.Min(progress.bopiCount + (days * Settings.bopi_recover_count), Settings.bopi_max_count));
        refill.day = today;
    }

    private static int LastRefillTime(ServerClock clock)
    {
        var today = clock.StartOfDay + RefillTime;
        return clock.Now < today ? today - time.SECS_PER_DAY : today;
    }

    private static void SetCount(Player player, int count)
    {
        player.Progress.bopiCount = count;
        player.Act(ActionType.AT_SERVER_UPDATE_UNIT_BOPI_COUNT, new ProtoC.Action.BODY.ServerUpdateUnitBopiCount { times = (uint)count });
    }
}

[Record]
public sealed partial class KnifeRefill
{
    /// <summary>The time at which the last refill was due.</summary>
    public int day;
}
