/*
 * Stores how a hero's attribute points are divided. Spend replaces the whole division, and Reset
 * pays for an empty one. Both end in Store, which also passes the change on to the battle where
 * the hero is seated.
 */
using brav.vrk.battle.logic.attribute.etc;

namespace LocalServer.Game.Conversations;

/// <summary>The points that a hero spends on its four main attributes.</summary>
[Conversation]
public static class AttributePointConversation
{
    public static P_SC_SetIncrease_Ack Spend(Player player, P_CS_SetIncrease_Req request)
    {
        var wanted = request.increaseData;
        // These are totals, not additions. As longs, four huge values can't overflow the sum and
        // slip under the limit.
        long[] points = [wanted.strength, wanted.legerity, wanted.intellect, wanted.physique];
        var earned = player.Detail.level * Settings.hero_levelup_addpoint;
        Refusal.If(points.Min() < 0 || points.Sum() > earned);
        Store(player, wanted);
        return new();
    }

    public static P_SC_ResetIncrease_Ack Reset(Player player, P_CS_ResetIncrease_Req _)
    {
        Refusal.If(player.Detail.increaseData is { strength: 0, legerity: 0, intellect: 0, physique: 0 });
        var prices = ResetIncreaseInfoReader.getInstance();
        // The price rises with the number of resets and then stays at the last row: with 5 rows, a
        // counter of 0 or 1 gives row 1, and 9 gives row 5.
        var price = prices.getItem((uint)Math.Clamp(player.Detail.resetIncreaseTimes, 1, prices.getAllItem().Count))!;
        player.Wallet.Pay(new CostDetail { costItemType = price.costType, costItemCount = price.costValue });
        player.Detail.resetIncreaseTimes++;
        Store(player, new IncreaseData());
        return new();
    }

    private static void Store(Player player, IncreaseData points)
    {
        player.Detail.increaseData = points;

        // In single mode the client creates this action itself.
        if (player.Seat is { Host.Mode: not HostMode.Single } seat)
            seat.Act(ActionType.AT_SERVER_UPDATE_INCREASEDATA, new ProtoC.Action.BODY.ServerUpdateIncreaseData { increaseData = points });
    }
}
