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
        foreach (var reward in request.datas)
            pass.TakeReward(reward.level, reward.card);
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_Debug_BuySeasonCard_Ack GrantCardForFree(Player player, P_CS_Debug_BuySeasonCard_Req request)
    {
        new SeasonPass(player).GrantCard(request.card);
        return new();
    }

    public static void GrantCard(RewardGranting granting)
    {
        if (granting.Type != REWARD_TYPE.RT_MONTHCARD)
            return;
        new SeasonPass(granting.Player).GrantCard((byte)granting.Entry.body.monthCard.toID);
        granting.Accept();
    }

    public static void ShareCard(CharacterSelected selected) => new SeasonPass(selected.Player).CopyCardToCharacter();
}
