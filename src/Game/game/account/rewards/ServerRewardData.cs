/*
 * Builds the rows of a reward popup from server rewards, items, currency amounts, magic blocks or
 * another instance. Every add overload ends in an entry from addEntry, which takes it from the
 * shared pool and appends it to itemList; only adding an Item may refill an existing entry
 * instead. The entries belong to this object until clear gives them back to the pool, so a caller
 * must not keep one beyond that.
 */
using game.ui.uidata.bag;

namespace brav.vrk.item;

/// <summary>The rewards that the server has granted, as the entries of a reward popup.</summary>
public sealed class ServerRewardData
{
    public readonly List<UIRewardItem> itemList = [];

    public int Count => itemList.Count;

    public UIRewardItem this[int index] => itemList[index];

    public void clear()
    {
        // Entries go back to the pool while the list still holds them; emptying the list first
        // would leave nothing to release.
        foreach (UIRewardItem entry in itemList)
            ClassObjectPool<UIRewardItem>.getInstance().release(entry);
        itemList.Clear();
    }

    public void copyFrom(ServerRewardData other)
    {
        // The other object must not be this one, since its entries are gone before add reads them.
        clear();
        add(other);
    }

    public void add(ServerRewardData other)
    {
        // Each entry is copied into one of this list's own, so both objects can later release
        // their entries independently.
        foreach (UIRewardItem entry in other.itemList)
            addEntry().copyFrom(entry);
    }

    public void add(List<RewardItem> rewards)
    {
        foreach (RewardItem reward in rewards)
            add(reward);
    }

    /// <summary>Adds nothing for a reward that has no icon to show, such as experience.</summary>
    public void add(RewardItem reward)
    {
        RewardItem.BODY body = reward.body;
        switch ((REWARD_ITEM_TYPE)reward.type)
        {
            // Amulets and chips come without their item when they are read from the wire.
            case REWARD_ITEM_TYPE.RIT_ITEM or REWARD_ITEM_TYPE.RIT_AMULET or REWARD_ITEM_TYPE.RIT_CHIP when body.itemData != null:
                // This bypasses add(Item), so two rewards with the same item give two entries.
                addEntry().init(body.itemData.item);
                break;
            case REWARD_ITEM_TYPE.RIT_MCASH:
                add(CHARACTER_CASH_TYPE.CCT_MCASH, body.mcash.count);
                break;
            case REWARD_ITEM_TYPE.RIT_GCASH:
                add(CHARACTER_CASH_TYPE.CCT_GCASH, body.gcash.count);
                break;
            default:
                // The pattern matches only a non-null pair. An amulet without its item lands here,
                // gets null from describeAmount and adds nothing.
                if (describeAmount(reward) is var (type, count))
                    add(type, (uint)count);
                break;
        }
    }

    /// <summary>Replaces the entry for the same item in the same place, if there is one.</summary>
    public void add(Item item) => (findUIRewardItem(item) ?? addEntry()).init(item);

    /// <summary>
    /// Amounts aren't merged: adding 50 and then 30 of one type gives two entries.
    /// </summary>
    public void add(UIRewardType type, uint count) => addEntry().init(type, count);

    public void add(CHARACTER_CASH_TYPE type, int count) => addEntry().init(type, count);

    public void add(Mokuai mokuai) => addEntry().init(mokuai);

    /// <summary>
    /// Returns the first match or null, and passes over entries that hold no item. Bag, position
    /// and id must all agree: the same id at position 4 and at position 5 counts as two items.
    /// </summary>
    public UIRewardItem? findUIRewardItem(Item item) =>
        itemList.Find(entry =>
            entry.getItem() is { } listed && (listed.bagIndex, listed.pos, listed.id) == (item.bagIndex, item.pos, item.id));

    private static (UIRewardType Type, int Count)? describeAmount(RewardItem reward) => (REWARD_ITEM_TYPE)reward.type switch
    {
        REWARD_ITEM_TYPE.RIT_MAGICGAS => (UIRewardType.MAGEXP, reward.body.magicGas.count),
        REWARD_ITEM_TYPE.RIT_TOKEN => (UIRewardType.TCASH, reward.body.token.count),
        REWARD_ITEM_TYPE.RIT_RCASH => (UIRewardType.RCASH, reward.body.rcash.count),
        REWARD_ITEM_TYPE.RIT_MOKUAIEXP => (UIRewardType.MOKUAIEXP, reward.body.mokuaiExp.count),
        REWARD_ITEM_TYPE.RIT_GUILDGCASH => (UIRewardType.GUILDCASH, reward.body.guildGcash.count),
        REWARD_ITEM_TYPE.RIT_CONTRIBUTION => (UIRewardType.CONTRIBUTION, reward.body.contribution.count),
        REWARD_ITEM_TYPE.RIT_GUILD_RESOURCES => (UIRewardType.GUILDCOIN, reward.body.guildResources.count),
        REWARD_ITEM_TYPE.RIT_AMULET_EXP => (UIRewardType.AMULETEXP, reward.body.amuletExp.count),
        REWARD_ITEM_TYPE.RIT_AMULET_FRAGMENT => (UIRewardType.AMULETFRAGMENT, reward.body.amuletFragment.count),
        REWARD_ITEM_TYPE.RIT_BOPI => (UIRewardType.BOPI, reward.body.bopiCount.count),
        REWARD_ITEM_TYPE.RIT_VCASH => (UIRewardType.VCASH, reward.body.vcash.count),
        _ => null,
    };

    /// <summary>
    /// A pooled entry may have been used before, so the caller has to fill it at once with init or
    /// copyFrom.
    /// </summary>
    private UIRewardItem addEntry()
    {
        UIRewardItem entry = ClassObjectPool<UIRewardItem>.getInstance().get();
        itemList.Add(entry);
        return entry;
    }
}
