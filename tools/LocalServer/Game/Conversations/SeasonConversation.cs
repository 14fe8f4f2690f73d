using brav.vrk.account.season;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class SeasonConversation
{
    public static P_SC_LoadSeasonInfo_Ack LoadSeasonInfo(Player player, P_CS_LoadSeasonInfo_Req _) => new SeasonPass(player).Describe();

    public static P_SC_BuySeasonExp_Ack BuyExperience(Player player, P_CS_BuySeasonExp_Req request)
    {
        Refusal.If(request.exp == 0);
        var pass = new SeasonPass(player);
        player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_MCASH, pass.PriceOf(request.exp));
        pass.AddExperience(request.exp);
        return new();
    }

    public static P_SC_TakeSeasonAward_Ack TakeRewards(Player player, P_CS_TakeSeasonAward_Req request)
    {
        var (inventory, pass) = (player.InventoryInCamp(), new SeasonPass(player));
        pass.TakeRewards(request.datas);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_Debug_BuySeasonCard_Ack GrantCardForFree(Player player, P_CS_Debug_BuySeasonCard_Req request)
    {
        Refusal.Unless(player.Game.HasDevelopers);
        new SeasonPass(player).GrantCard(request.card);
        return new();
    }

    public static void GrantCard(RewardGranting granting)
    {
        if (granting.Type != REWARD_TYPE.RT_MONTHCARD)
            return;
        // The player may have got a better card since this one was mailed. Refusing would block the mail for good.
        var (pass, card) = (new SeasonPass(granting.Player), (byte)granting.Entry.body.monthCard.toID);
        if (card > pass.ActiveCard)
            pass.GrantCard(card);
        granting.Accept();
    }

    /// <summary>Refuses a card that is no upgrade, and an upgrade price that belongs to another card.</summary>
    public static void CheckCardPurchase(Recharged purchase)
    {
        var (offers, productID) = (MonthCardReader.getInstance(), purchase.Product.id);
        if (!offers.getAllItem().Values.Any(row => row.payInfoIDList.Contains(productID)))
            return;

        // Each row lists its products from the apprentice card upwards.
        var held = new SeasonPass(purchase.Player).ActiveCard;
        var index = offers.getMonthCardInfoByCardLevel(held).payInfoIDList.IndexOf(productID);
        Refusal.If(index < 0 || SeasonCardUtils.APPRENTICE + index <= held);
    }

    public static void UpdateCard(CharacterSelected selected) => new SeasonPass(selected.Player).CopyCardToCharacter();

    /// <summary>A card can expire in the middle of a session.</summary>
    public static void UpdateCards(SecondPassed tick)
    {
        foreach (var player in tick.Game.OnlinePlayers)
            new SeasonPass(player).CopyCardToCharacter();
    }

    /// <summary>No message announces a new season, so the client is disconnected. It reconnects and loads everything again.</summary>
    public static void StartSeason(DayStarted day)
    {
        if (!day.Player.Game.IsPlain && !Season.Current(day.Player.Game).Contains(day.PreviousDay))
            day.Player.Connection!.Close();
    }
}
