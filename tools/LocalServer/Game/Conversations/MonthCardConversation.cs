/*
 * Sells and pays out month cards, which belong to the user and so are shared by all of the user's
 * characters. Activate reacts to a purchase by starting or extending a card, and TakeReward then
 * pays the daily reward while IsRunning holds. Both work on the list in MonthCards, as does
 * HasMonthCard, which answers for other features.
 */
using brav.vrk.pay;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class MonthCardConversation
{
    /// <summary>
    /// Also the answer for a card that has run out.
    /// </summary>
    private const int NotOwned = 1;
    private const int AlreadyTaken = 2;

    public static P_SC_LoadRealMonthCardData_Ack LoadRealMonthCardData(Player player, P_CS_LoadRealMonthCardData_Req _)
    {
        var cards = player.User.Section<MonthCards>().cards;
        return new() { code = player.Game.CodeForLoading(isEmpty: cards.Count == 0), cards = cards };
    }

    public static P_SC_TakeRealMonthCardReward_Ack TakeReward(Player player, P_CS_TakeRealMonthCardReward_Req request)
    {
        var inventory = player.InventoryInCamp();
        var card = player.User.Section<MonthCards>().cards.Find(owned => owned.id == request.id);
        Refusal.Unless(card != null && IsRunning(player, card), NotOwned);
        // Goes by the calendar day of the game's clock, not by 24 hours. The card is shared, so
        // one character's claim uses up the day for the others.
        Refusal.If(player.Game.Clock.IsToday(card.tokenTime), AlreadyTaken);
        card.tokenTime = player.Now;
        player.Rewards.Grant(RealMonthCardReader.getInstance().getItem(card.id)!.getDailyRewards());
        return new() { itemVersion = inventory.Version };
    }

    /// <summary>Buying a card that is still running adds its days to the end.</summary>
    public static void Activate(Recharged purchase)
    {
        // Every purchase arrives here; products that aren't month cards have no row and are
        // ignored.
        if (RealMonthCardReader.getInstance().getItem(purchase.Product.id) is not { } row)
            return;
        var (player, cards) = (purchase.Player, purchase.Player.User.Section<MonthCards>().cards);
        // The same card is reused for every purchase. If 30 days are bought at time 1,000,000, a
        // card that has run out ends at 999,999 + 2,592,000 = 3,591,999, and one running until
        // 1,500,000 ends at 4,092,000.
        var card = cards.FindOrAdd(owned => owned.id == row.id, () => new RealMonthCard { id = row.id });
        // The client counts a day that has begun as a whole one, so exactly 30 days would read as 31.
        card.endTime = row.days == 0 ? YueKaCommodityData.FOREVER : Math.Max(card.endTime, player.Now - 1) + (row.days * TimeSpan.SecondsPerDay);
        player.Send(new P_SC_RealMonehCardRecharged_Ntf { card = card });
    }

    /// <summary>
    /// If no single month card is defined, the ID compared with is null, nothing matches and the
    /// result is false.
    /// </summary>
    internal static bool HasMonthCard(Player player) => player.User.Section<MonthCards>().cards
        .Exists(card => card.id == RealMonthCardReader.getInstance().singleMonthCardInfo?.id && IsRunning(player, card));

    /// <summary>
    /// The end time is exclusive: at that very second the card is over. Cards without an end carry
    /// a special value, which is tested first.
    /// </summary>
    private static bool IsRunning(Player player, RealMonthCard card) =>
        card.endTime == YueKaCommodityData.FOREVER || player.Now < card.endTime;
}

[Record]
public sealed partial class MonthCards
{
    public List<RealMonthCard> cards = [];
}
