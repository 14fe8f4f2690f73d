using static ProtoC;

namespace Content.Tables;

/// <summary>Describes a reward that gives a single item like that item, unless its row has a text of its own.</summary>
internal sealed class RewardDescriptions(TableSet tables)
{
    private readonly Lazy<Dictionary<uint, LangText>> _items = new(() => Read<ItemInfo>(tables).ToDictionary(item => item.id, item => item.desc));
    private readonly Lazy<ILookup<uint, RewardBagInfo>> _bags = new(() => Read<RewardBagInfo>(tables).ToLookup(bag => bag.id));

    public void Complete(object record)
    {
        if (record is not RewardGroupInfo group)
            return;
        foreach (var band in group.difficultyList.SelectMany(entry => entry.levels))
            if (band is { nameInfo.descText.langID: 0, rewards: [{ items: [var bag] }] } && Describe(bag) is { } text)
                band.nameInfo.descText = text;
    }

    private static IEnumerable<T> Read<T>(TableSet tables) => tables.Read(tables.Find(typeof(T))).Cast<T>();

    private LangText? Describe(uint bagID) =>
        _bags.Value[bagID].FirstOrDefault() is { items: [{ body.item: { } reward }] } ? _items.Value.GetValueOrDefault((uint)reward.itemID) : null;
}
