/*
 * Holds one reward in a uniform form, whether it began as an item, a currency amount, a mokuai, an
 * extractor or a reward bag entry. The init overloads work out the kind and the item row, then
 * hand them to set, which writes kind, row and count together. The getters answer by kind, so a
 * caller can ask for an item and get null when the entry is something else. The object can be used
 * again: onClassObjectRelease drops the mokuai and the extractor, while the other fields keep
 * their values until the next init or copyFrom.
 */
namespace game.ui.uidata.bag;

public enum UIRewardType
{
    /// <summary>
    /// Zero, and so the kind of a new entry before any init.
    /// </summary>
    ITEM,
    ITEMINFO,
    GCASH,
    MCASH,
    TCASH,
    RCASH,
    MOKUAI,
    FCASH,
    MAGEXP,
    MOKUAIEXP,
    GUILDCASH,
    CONTRIBUTION,
    GUILDCOIN,
    AMULETEXP,
    AMULETFRAGMENT,
    AMULET,
    CHIP,
    BOPI,
    VCASH,
    /// <summary>
    /// Must stay last, because its value, 19, is the number of kinds before it.
    /// </summary>
    COUNT,
}

/// <summary>One entry of a reward list: its kind, the item row that draws it, and the amount.</summary>
public sealed class UIRewardItem : IClassObject
{
    /// <summary>All kinds but amulets and chips.</summary>
    public static readonly IReadOnlyList<UIRewardType> REWARD_TYPES =
        [.. Enum.GetValues<UIRewardType>().Except([UIRewardType.AMULET, UIRewardType.CHIP, UIRewardType.COUNT])];

    private UIRewardType m_rewardType;
    private Item m_item = Item.EmptyItem;
    private ItemInfo? m_itemInfo;
    private Mokuai? m_mokuai;
    private int m_count;

    /// <summary>The extractor that a reward of magic gas came from.</summary>
    public ExtractorData? extractor { get; private set; }

    public void init(Item item) => init(item, (ITEM_TYPE)item.type switch
    {
        ITEM_TYPE.IT_CHIP => UIRewardType.CHIP,
        ITEM_TYPE.IT_AMULET => UIRewardType.AMULET,
        _ => UIRewardType.ITEM,
    });

    /// <summary>
    /// The caller chooses the kind here, and it is not compared with the item's type. It decides
    /// whether getItem or getAmuletChip gives the item back.
    /// </summary>
    public void init(Item item, UIRewardType type)
    {
        m_item = item;
        set(type, item.getInfo(), (int)item.count);
    }

    /// <summary>An amount of a currency or of points.</summary>
    public void init(UIRewardType type, uint count)
    {
        debuger.assert(ItemUIUtils.getCurrencyID(type) != null, "不是期望的类型");
        set(type, ItemUIUtils.getCurrencyInfo(type), (int)count);
    }

    public void init(CHARACTER_CASH_TYPE cashType, int count)
    {
        UIRewardType? type = cashType switch
        {
            CHARACTER_CASH_TYPE.CCT_GCASH => UIRewardType.GCASH,
            CHARACTER_CASH_TYPE.CCT_MCASH => UIRewardType.MCASH,
            CHARACTER_CASH_TYPE.CCT_TOKEN => UIRewardType.TCASH,
            CHARACTER_CASH_TYPE.CCT_RCASH => UIRewardType.RCASH,
            CHARACTER_CASH_TYPE.CCT_FCASH => UIRewardType.FCASH,
            CHARACTER_CASH_TYPE.CCT_GUILDCASH => UIRewardType.GUILDCASH,
            CHARACTER_CASH_TYPE.CCT_VCASH => UIRewardType.VCASH,
            _ => null,
        };
        // A cash type without a match above changes only the count; the kind and the row stay as
        // they were.
        if (type is { } known)
            init(known, (uint)count);
        else
            m_count = count;
    }

    public void init(Mokuai mokuai)
    {
        m_mokuai = mokuai;
        set(UIRewardType.MOKUAI, info: null, count: 1);
    }

    public void init(ExtractorData source, int count)
    {
        extractor = source;
        init(UIRewardType.MAGEXP, (uint)count);
    }

    /// <summary>Initialises from the first reward of a group.</summary>
    public void init(uint rewardGroupID) => initByRewardBagItem(ItemUIUtils.getFirstReward(rewardGroupID));

    /// <summary>Initialises from a reward bag entry, using its minimum count.</summary>
    public void initByRewardBagItem(RewardBagItem entry)
    {
        // An entry type that getRewardType cannot map keeps the current kind.
        var type = ItemUIUtils.getRewardType((REWARD_TYPE)entry.type) ?? m_rewardType;
        set(type, ItemUIUtils.getItemInfoByReward(entry), entry.count.min);
    }

    /// <summary>Copies the item only where its tip needs more than the item row: equipment, amulets and chips.</summary>
    public void copyFrom(UIRewardItem other)
    {
        Item? item = other.getItem() ?? other.getAmuletChip();
        // A null item matches none of the three types. A stack of 20 potions is therefore copied
        // as EmptyItem plus its row and the count 20, while a piece of equipment is cloned.
        bool isUnique = (ITEM_TYPE?)item?.type is ITEM_TYPE.IT_EQUIP or ITEM_TYPE.IT_AMULET or ITEM_TYPE.IT_CHIP;
        m_item = isUnique ? ProtoTypeClone(item!) : Item.EmptyItem;
        m_mokuai = other.m_mokuai;
        set(other.m_rewardType, other.m_itemInfo, other.m_count);
    }

    public UIRewardType getType() => m_rewardType;

    /// <summary>
    /// The check on the kind matters because m_item can still hold the item of an earlier init, for
    /// example after the entry was set again as a currency.
    /// </summary>
    public Item? getItem() => m_rewardType == UIRewardType.ITEM ? m_item : null;

    public Item? getAmuletChip() => m_rewardType is UIRewardType.AMULET or UIRewardType.CHIP ? m_item : null;

    public ItemInfo? getItemInfo() => m_itemInfo;

    public Mokuai? getMokuai() => m_mokuai;

    public int getCount() => m_count;

    public void onClassObjectRelease()
    {
        m_mokuai = null;
        extractor = null;
    }

    private void set(UIRewardType type, ItemInfo? info, int count)
    {
        m_rewardType = type;
        m_itemInfo = info;
        m_count = count;
    }
}
