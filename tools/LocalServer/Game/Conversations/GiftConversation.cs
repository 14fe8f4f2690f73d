namespace LocalServer.Game.Conversations;

/// <summary>Choice gifts, gift codes and the rewards of links.</summary>
[Conversation]
public static class GiftConversation
{
    private const int UnknownCode = 1;
    private const int UsedCode = 2;
    private const uint GiftMail = 44001;

    /// <summary>The sample codes and their reward groups. Each user can redeem each of them once.</summary>
    private static readonly Dictionary<string, uint> Codes = new() { ["EMBER"] = 44060, ["LAMP"] = 44061, ["1"] = 44062 };

    public static P_SC_UserOptGiftItem_Ack OpenChoiceGift(Player player, P_CS_UserOptGiftItem_Req request)
    {
        var (inventory, chosen) = (player.InventoryInCamp(), request.selectedIndexes);
        var taken = inventory.Take(Slot.InBag(request.bagIndex, request.pos), request.useNumber);
        Refusal.Unless(taken.isType(ITEM_TYPE.IT_OPTGIFT));
        var gift = taken.getInfo().body.optGift;
        Refusal.Unless(chosen.Count == gift.optRewardCount && chosen.Distinct().Count() == chosen.Count);
        Refusal.Unless(chosen.TrueForAll(index => index >= 0 && index < gift.rewards.Count));
        player.Rewards.Grant(Enumerable.Repeat(chosen, request.useNumber).SelectMany(indexes => indexes).Select(index => gift.rewards[index]));
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_UseGiftCode_Ack UseCode(Player player, P_CS_UseGiftCode_Req request) => Redeem(player, request.code);

    public static P_SC_UseGiftCode_Ack ClaimLinkReward(Player player, P_CS_IosReward_Req request) => Redeem(player, request.id);

    private static P_SC_UseGiftCode_Ack Redeem(Player player, string code)
    {
        Refusal.Unless(Codes.TryGetValue(code.Trim().ToUpperInvariant(), out var group), UnknownCode);
        var redeemed = player.User.Section<RedeemedGifts>().groups;
        Refusal.If(redeemed.Contains(group), UsedCode);
        redeemed.Add(group);
        player.Mailbox.Send(GiftMail, group);
        return new();
    }
}

[Record]
public sealed partial class RedeemedGifts
{
    public List<uint> groups = [];
}
