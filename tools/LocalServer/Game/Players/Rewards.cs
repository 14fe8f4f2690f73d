using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.REWARD_ITEM_TYPE;
using static ProtoC.REWARD_TYPE;

namespace LocalServer.Game;

/// <summary>Grants rewards with their notices, and returns the receipts that some answers list.</summary>
public sealed class Rewards(Player player)
{
    /// <summary>Draws and grants a reward group. Refuses the request with the code if the bags are too full.</summary>
    public List<RewardItem> Grant(uint groupID, int fullCode = Refusal.Failed) =>
        Grant(player.Game.Random.DrawRewards(groupID), fullCode);

    public List<RewardItem> Grant(IEnumerable<DrawnReward> rewards, int fullCode = Refusal.Failed) =>
        [.. rewards.SelectMany(reward => Grant(reward.Entry, reward.Count, fullCode))];

    /// <summary>Makes the items of an item or equipment reward without granting them; other kinds have none.</summary>
    public List<Item> CreateItems(RewardBagItem entry, int count) => (REWARD_TYPE)entry.type switch
    {
        RT_ITEM => [player.Game.Items.Create(entry.body.item.itemID, count)],
        RT_EQUIP_CREATE =>
            [.. Enumerable.Range(0, count).Select(_ => player.Game.Items.CreateEquipment(entry.body.equipCreate.equipCreateID))],
        _ => [],
    };

    public static RewardItem Receipt(REWARD_ITEM_TYPE type, RewardItem.BODY body) => new() { type = (byte)type, body = body };

    private List<RewardItem> Grant(RewardBagItem entry, int count, int fullCode)
    {
        switch ((REWARD_TYPE)entry.type)
        {
            case RT_ITEM or RT_EQUIP_CREATE:
                var items = CreateItems(entry, count);
                items.ForEach(item => player.Inventory.Add(item, fullCode));
                return items.ConvertAll(item => Receipt(RIT_ITEM, new() { itemData = new() { item = item } }));
            case RT_EXP:
                player.AddExperience(count);
                return [Receipt(RIT_EXP, new() { exp = new() { count = count } })];
            case RT_GCASH:
                return Pay(CCT_GCASH, count, Receipt(RIT_GCASH, new() { gcash = new() { count = count } }));
            case RT_MCASH:
                return Pay(CCT_MCASH, count, Receipt(RIT_MCASH, new() { mcash = new() { count = count } }));
            case RT_TOKEN:
                return Pay(CCT_TOKEN, count, Receipt(RIT_TOKEN, new() { token = new() { count = count } }));
            case RT_RCASH:
                return Pay(CCT_RCASH, count, Receipt(RIT_RCASH, new() { rcash = new() { count = count } }));
            case RT_VCASH:
                return Pay(CCT_VCASH, count, Receipt(RIT_VCASH, new() { vcash = new() { count = count } }));
            case RT_GUILDGCASH:
                return Pay(CCT_GUILDCASH, count, Receipt(RIT_GUILDGCASH, new() { guildGcash = new() { count = count } }));
            case RT_FCASH:
                return Pay(CCT_FCASH, count);
            default:
                return GrantByFeature(entry, count);
        }
    }

    private List<RewardItem> Pay(CHARACTER_CASH_TYPE currency, int count, params List<RewardItem> receipts)
    {
        player.Wallet.Add(currency, count);
        return receipts;
    }

    private List<RewardItem> GrantByFeature(RewardBagItem entry, int count)
    {
        var granting = new RewardGranting(player, entry, count);
        player.Game.Raise(granting);
        if (!granting.IsGranted)
            throw new NotSupportedException($"No conversation grants rewards of type {granting.Type}.");
        return granting.Receipt == null ? [] : [granting.Receipt];
    }
}
