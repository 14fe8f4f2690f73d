using static ProtoC.CHARACTER_CASH_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>A hero revives for free once a day, and after that for a revive coin.</summary>
[Conversation]
public static class ReviveConversation
{
    private const int FreeRevivalsPerDay = 1;
    private const byte ByCoin = 1;

    public static P_BC_BattleRevive_Ack Revive(Player player, P_CB_BattleRevive_Req _)
    {
        Refusal.Unless(HasFreeRevival(player) || player.Wallet[CCT_RCASH] > 0);
        player.Connection!.Memory<Consent>().IsOpen = true;
        return new();
    }

    /// <summary>The request doesn't say how the player pays; only the action does.</summary>
    public static void Charge(ActionTaken taken)
    {
        var consent = taken.Seat.Connection.Memory<Consent>();
        if (taken.Action.type != (byte)ActionType.AT_REVIVE || !consent.IsOpen)
            return;
        consent.IsOpen = false;
        var player = taken.Seat.Player;
        var isCoin = taken.Action.body.revive.type == ByCoin || !HasFreeRevival(player);
        player.Journey.revivalFee = [new() { frame = taken.Seat.Host.Record.Frame, isCoin = isCoin }];
        if (isCoin)
            FloorCosts.PayCoin(player);
        else
            FloorCosts.UseDaily(player, DAILY_TYPE.DT_REVIVE);
    }

    /// <summary>A client that catches up with its battle repeats earlier reports, so each revival is only paid back once.</summary>
    public static void Return(Player player, P_CB_UnusedRevive_Ntf unused)
    {
        if (player.Journey.revivalFee is not [var fee] || unused.frame < fee.frame)
            return;
        player.Journey.revivalFee = [];
        if (fee.isCoin)
            FloorCosts.ReturnCoin(player);
        else
            FloorCosts.ReturnDaily(player, DAILY_TYPE.DT_REVIVE);
    }

    public static P_BC_DebugAddRCash_Ack AddCoins(Player player, P_CB_DebugAddRCash_Req request)
    {
        Refusal.Unless(player.Game.HasDevelopers);
        Refusal.If(request.count < 0);
        player.Wallet.Add(CCT_RCASH, request.count);
        return new();
    }

    private static bool HasFreeRevival(Player player) => player.User.Counters.Get(Period.Day, DAILY_TYPE.DT_REVIVE) < FreeRevivalsPerDay;

    /// <summary>Set by a granted request, so that a repeated action, which revives nobody, isn't charged.</summary>
    private sealed class Consent
    {
        public bool IsOpen { get; set; }
    }
}
