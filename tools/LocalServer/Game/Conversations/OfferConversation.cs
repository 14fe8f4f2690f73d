namespace LocalServer.Game.Conversations;

/// <summary>The time-limited offers that follow an achievement or a quest.</summary>
[Conversation]
public static class OfferConversation
{
    private const int MaxStored = 20;

    public static void SendOffers(CharacterSelected selected) =>
        selected.Player.Send(new P_SC_DirectPayData_Ntf { datas = OpenOffers(selected.Player) });

    public static void OfferAfterAchievement(AchievementFinished finished) =>
        OfferAll(finished.Player, row => row.body.achievement?.achievementID == finished.Info.id);

    public static void OfferAfterQuest(QuestFinished finished) =>
        OfferAll(finished.Player, row => row.body.day?.questID == finished.Info.id || row.body.week?.questID == finished.Info.id);

    /// <summary>Refuses a product that is only sold through offers when none of them is open.</summary>
    public static void CountPurchase(Recharged purchase)
    {
        var (player, product) = purchase;
        if (!DirectPayInfoReader.getInstance().getAllItem().Values.Any(row => row.payID == product.id))
            return;
        var offer = OpenOffers(player).Find(open => RowOf(open)!.payID == product.id) ?? throw new Refusal();
        offer.buyTimes++;
        player.Send(new P_SC_DirectPayFinish_Ntf { id = offer.id });
    }

    private static void OfferAll(Player player, Func<DirectPayInfo, bool> isDue)
    {
        foreach (var row in DirectPayInfoReader.getInstance().getAllItem().Values.Where(isDue))
            Offer(player, row);
    }

    /// <summary>Opens an offer, unless it is already open.</summary>
    private static void Offer(Player player, DirectPayInfo row)
    {
        if (OpenOffers(player).Exists(offer => offer.id == row.id))
            return;
        var offers = player.User.Section<DirectOffers>().offers;
        offers.Add(new DirectPayData { id = row.id, endTime = player.Now + row.duration });
        offers.RemoveRange(0, Math.Max(0, offers.Count - MaxStored));
        player.Send(new P_SC_DirectPayAvailable_Ntf { data = offers[^1] });
    }

    private static DirectPayInfo? RowOf(DirectPayData offer) => DirectPayInfoReader.getInstance().getItem(offer.id);

    /// <summary>The latest offers stay stored after their end, because the machine's date may be wrong now.</summary>
    private static List<DirectPayData> OpenOffers(Player player) => player.User.Section<DirectOffers>().offers.FindAll(offer =>
        RowOf(offer) is { } row && offer.buyTimes < row.times && player.Game.Clock.IsBefore(offer.endTime, row.duration));
}

[Record]
public sealed partial class DirectOffers
{
    public List<DirectPayData> offers = [];
}
