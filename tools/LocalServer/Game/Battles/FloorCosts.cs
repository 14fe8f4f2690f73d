using static ProtoC.CHARACTER_CASH_TYPE;

namespace LocalServer.Game;

/// <summary>
/// What a hero has spent in its current battle that isn't part of what it carries. If an update undoes the battle, the player gets it
/// back.
/// </summary>
[Record]
public sealed partial class FloorCosts
{
    public int coins; // for revivals
    public List<DailyUse> dailyUses = [];

    public static void PayCoin(Player player)
    {
        if (player.Game.IsPlain)
            player.Wallet.Spend(CCT_RCASH, 1); // tells the hero before it revives
        else
            player.Wallet.Settle(CCT_RCASH, -1);
        player.Journey.costs.coins++;
    }

    public static void ReturnCoin(Player player)
    {
        player.Wallet.Add(CCT_RCASH, 1);
        player.Journey.costs.coins--;
    }

    /// <summary>Counts one use of what each day allows.</summary>
    public static void UseDaily(Player player, DAILY_TYPE type)
    {
        player.User.Counters.Add(Period.Day, type);
        player.Journey.costs.dailyUses.Add(new() { type = (byte)type, time = player.Now });
    }

    /// <summary>Takes back the latest use. One of an earlier day must not add to what today allows.</summary>
    public static void ReturnDaily(Player player, DAILY_TYPE type)
    {
        var uses = player.Journey.costs.dailyUses;
        var latest = uses.FindLast(use => use.type == (byte)type);
        if (latest == null)
            return;
        uses.Remove(latest);
        if (player.Game.Clock.IsToday(latest.time))
            player.User.Counters.Add(Period.Day, type, amount: -1);
    }

    public static void ReturnAll(Player player)
    {
        var costs = player.Journey.costs;
        while (costs.coins > 0)
            ReturnCoin(player);
        while (costs.dailyUses is [var use, ..])
            ReturnDaily(player, (DAILY_TYPE)use.type);
    }

    [Record]
    public sealed partial class DailyUse
    {
        public byte type; // DAILY_TYPE
        public int time;
    }
}
