namespace LocalServer.Game.Conversations;

/// <summary>The time-limited offers that follow an achievement or a quest.</summary>
[Conversation]
public static class OfferConversation
{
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
        offers.RemoveAll(offer => offer.id == row.id);
        offers.Add(new DirectPayData { id = row.id, endTime = player.Now + row.duration });
        player.Send(new P_SC_DirectPayAvailable_Ntf { data = offers[^1] });
    }

    private static DirectPayInfo? RowOf(DirectPayData offer) => DirectPayInfoReader.getInstance().getItem(offer.id);

    /// <summary>Offers that have ended stay stored, because the machine's date may be wrong now.</summary>
    private static List<DirectPayData> OpenOffers(Player player) => player.User.Section<DirectOffers>().offers
        .FindAll(offer => offer.endTime > player.Now && offer.buyTimes < RowOf(offer)?.times);
}

[Record]
public sealed partial class DirectOffers
{
    public List<DirectPayData> offers = [];
}
