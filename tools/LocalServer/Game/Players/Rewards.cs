using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.REWARD_ITEM_TYPE;
using static ProtoC.REWARD_TYPE;

namespace LocalServer.Game;

/// <summary>
/// Grants rewards with their notices, and returns the receipts that some answers list. What doesn't fit into the bags is
/// mailed, so grant everything that belongs together in one call.
/// </summary>
public sealed class Rewards(Player player)
{
    /// <summary>Draws and grants a reward group.</summary>
    public List<RewardItem> Grant(uint groupID) => Grant([groupID]);

    public List<RewardItem> Grant(IEnumerable<uint> groupIDs) => Grant(groupIDs.SelectMany(player.Game.Random.DrawRewards));

    public List<RewardItem> Grant(IEnumerable<int> groupIDs) => Grant(groupIDs.Select(id => (uint)id));

    public List<RewardItem> Grant(IEnumerable<DrawnReward> rewards)
    {
        List<Item> items = [];
        List<RewardItem> receipts = [.. rewards.SelectMany(reward => Grant(reward.entry, reward.count, items))];
        Give(items);
        return receipts;
    }

    /// <summary>Puts items into the bags and mails the rest.</summary>
    /// <param name="deadLine">When that mail expires; 0 for the usual time.</param>
    public void Give(IEnumerable<Item> items, int deadLine = 0)
    {
        List<Item> rest = [.. items.Select(player.Inventory.AddUpToLimit).OfType<Item>()];
        player.Mailbox.SendItems(MultilingualMailData.OVERFLOW, rest, deadLine);
    }

    /// <summary>Creates the items of an item or equipment reward without granting them. Empty for other reward types.</summary>
    public List<Item> CreateItems(RewardBagItem entry, int count) => (REWARD_TYPE)entry.type switch
    {
        RT_ITEM => [player.Game.Items.Create(entry.body.item.itemID, count)],
        RT_EQUIP_CREATE =>
            [.. Enumerable.Range(0, count).Select(_ => player.Game.Items.CreateEquipment(entry.body.equipCreate.equipCreateID))],
        _ => [],
    };

    public static RewardItem Receipt(REWARD_ITEM_TYPE type, RewardItem.BODY body) => new() { type = (byte)type, body = body };

    public static RewardItem ReceiptFor(Item item) => Receipt(RIT_ITEM, new() { itemData = new() { item = item } });

    /// <summary>Returns the receipt for experience or money, and nothing for a kind that answers can't show.</summary>
    public static List<RewardItem> ReceiptsFor(REWARD_TYPE type, int count) => type switch
    {
        RT_EXP => [Receipt(RIT_EXP, new() { exp = new() { count = count } })],
        RT_GCASH => [Receipt(RIT_GCASH, new() { gcash = new() { count = count } })],
        RT_MCASH => [Receipt(RIT_MCASH, new() { mcash = new() { count = count } })],
        RT_TOKEN => [Receipt(RIT_TOKEN, new() { token = new() { count = count } })],
        RT_RCASH => [Receipt(RIT_RCASH, new() { rcash = new() { count = count } })],
        RT_VCASH => [Receipt(RIT_VCASH, new() { vcash = new() { count = count } })],
        RT_GUILDGCASH => [Receipt(RIT_GUILDGCASH, new() { guildGcash = new() { count = count } })],
        _ => [],
    };

    /// <param name="items">Receives the items, which the caller has to give.</param>
    private List<RewardItem> Grant(RewardBagItem entry, int count, List<Item> items)
    {
        switch ((REWARD_TYPE)entry.type)
        {
            case RT_ITEM or RT_EQUIP_CREATE:
                var created = CreateItems(entry, count);
                items.AddRange(created);
                return created.ConvertAll(ReceiptFor);
            case RT_EXP:
                player.AddExperience(count);
                return ReceiptsFor(RT_EXP, count);
            case var type when CurrencyOf(type) is { } currency:
                player.Wallet.Add(currency, count);
                return ReceiptsFor(type, count);
            default:
                return GrantByFeature(entry, count);
        }
    }

    private static CHARACTER_CASH_TYPE? CurrencyOf(REWARD_TYPE type) => type switch
    {
        RT_GCASH => CCT_GCASH,
        RT_MCASH => CCT_MCASH,
        RT_TOKEN => CCT_TOKEN,
        RT_RCASH => CCT_RCASH,
        RT_VCASH => CCT_VCASH,
        RT_GUILDGCASH => CCT_GUILDCASH,
        RT_FCASH => CCT_FCASH,
        _ => null,
    };

    private List<RewardItem> GrantByFeature(RewardBagItem entry, int count)
    {
        var granting = new RewardGranting(player, entry, count);
        player.Game.Raise(granting);
        if (!granting.IsGranted)
            throw new NotSupportedException($"No conversation grants rewards of type {granting.Type}.");
        return granting.Receipt == null ? [] : [granting.Receipt];
    }
}
