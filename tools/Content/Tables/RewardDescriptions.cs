using static ProtoC;

namespace Content.Tables;

/// <summary>Describes a reward that gives a single item like that item, unless its row has a text of its own.</summary>
internal sealed class RewardDescriptions(TableSet tables)
{
    private readonly Lazy<ILookup<uint, LangText>> _items = new(() => Read<ItemInfo>(tables).ToLookup(item => item.id, item => item.desc));
    private readonly Lazy<ILookup<uint, RewardBagInfo>> _bags = new(() => Read<RewardBagInfo>(tables).ToLookup(bag => bag.id));

    public void Complete(object record)
    {
        if (record is RewardBagInfo bag)
            Describe(bag.nameInfo, bag);
        else if (record is RewardGroupInfo group)
            foreach (var band in group.difficultyList.SelectMany(entry => entry.levels))
                if (band.rewards is [{ items: [var bagID] }])
                    Describe(band.nameInfo, _bags.Value[bagID].FirstOrDefault());
    }

    private static IEnumerable<T> Read<T>(TableSet tables) => tables.Read(tables.Find(typeof(T))).Cast<T>();

    private void Describe(RewardNameInfo shown, RewardBagInfo? bag)
    {
        if (shown is { name.langID: not 0, descText.langID: 0 } && bag is { items: [{ body.item: { } reward }] }
            && _items.Value[(uint)reward.itemID].FirstOrDefault() is { } text)
            shown.descText = text;
    }
}
