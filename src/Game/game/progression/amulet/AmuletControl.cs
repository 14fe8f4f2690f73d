using brav.vrk.account;

namespace brav.vrk.amulet;

/// <summary>The account's amulets and chips, as the server last reported them. Positions below 1000 are worn.</summary>
public sealed partial class AmuletControl(Account owner)
{
    public const int AMULET_COUNT = 2;
    public const int CHIP_COUNT = 6;
    public const int CHIPS_PER_AMULET = CHIP_COUNT / AMULET_COUNT;
    public const int FIRST_BAG_POS = 1000;
    public const int NO_COLOR = -1;

    public readonly Pool<Item> amuletItems = new();
    public readonly Pool<Item> chipItems = new();

    public Item? dragItem;

    // The amulets in the operation panels.
    public Item? reAttrSlotItem;
    public Item? reSlotSlotItem;
    public Item? upLevelSlotItem;

    public int amuletExp;
    public int amuletFragment;

    private readonly Item?[] m_AmuletSlotData = new Item?[AMULET_COUNT];
    private readonly Item?[] m_ChipSlotData = new Item?[CHIP_COUNT];

    public Account owner { get; } = owner;

    public bool checkIsSlotPos(int pos) => pos < FIRST_BAG_POS;

    public int itemPosToSlotPos(int pos) => checkIsSlotPos(pos) ? pos : pos - FIRST_BAG_POS;

    public int slotPosToItemPos(int pos) => checkIsSlotPos(pos) ? pos + FIRST_BAG_POS : pos;

    public int getAmuletCount() => amuletItems.present().Count();

    public int getAmuletSlotItemCount() => m_AmuletSlotData.OfType<Item>().Count();

    public int getAmuletCountByName(string name) => amuletItems.present().Count(item => item.getInfo().name.getText() == name);

    public Item? getAmuletByAmuletIndex(int index) => m_AmuletSlotData.ElementAtOrDefault(index);

    /// <summary>The amulets in the bag, then the worn ones.</summary>
    public IEnumerable<Item> allAmulets() => amuletItems.present().Concat(m_AmuletSlotData.OfType<Item>());

    public Item? findAmuletItemByPos(int pos) => allAmulets().FirstOrDefault(item => item.pos == pos);

    /// <summary>Returns the lowest empty amulet slot, or 0 if both are filled.</summary>
    public int getAmuletSlotIndex() => Math.Max(Array.IndexOf(m_AmuletSlotData, null), 0);

    /// <summary>Returns the bag index where an amulet or a chip would go.</summary>
    public int getEmptySlotPos(Item item)
    {
        var isChip = item.isType(ITEM_TYPE.IT_CHIP);
        var bag = isChip ? chipItems : amuletItems;
        for (var index = 0; index < bag.Count; index++)
        {
            if (bag[index] is not { } entry || (isChip && checkSameChipItem(entry, item)))
                return index;
        }
        return bag.Count;
    }

    /// <summary>Whether the amulet lies in one of the operation panels.</summary>
    public bool checkInSpecialSlot(Item item) =>
        Array.Exists([reAttrSlotItem, reSlotSlotItem, upLevelSlotItem], (Item? placed) => placed?.getUuid() == item.getUuid());

    public void setAmuletItem(Item item) => amuletItems[itemPosToSlotPos(item.pos)] = item;

    public void setSlot(Item item, int index)
    {
        if (item.isType(ITEM_TYPE.IT_AMULET))
            store(m_AmuletSlotData, index, item);
        else if (item.isType(ITEM_TYPE.IT_CHIP))
            store(m_ChipSlotData, index, item);
        else
            Toast.middle(AmuletStringTable.AmuletSlotTypeLimit);
    }

    public void autoSetAmulet(Item item) => m_AmuletSlotData[getAmuletSlotIndex()] = item;

    public void rmvAmuletSlotData(int index) => store(m_AmuletSlotData, index, null);

    public void rmvAmuletBagItem(int itemPos) => removeFromBag(amuletItems, itemPos);

    public void lockAmulet(string uuid, bool isLock) => allAmulets().FirstOrDefault(item => item.getUuid() == uuid)?.isLock = isLock;

    /// <summary>Empties the bag and the slots before a load, which lists only what is there.</summary>
    public void clearAmulets()
    {
        amuletItems.Clear();
        Array.Clear(m_AmuletSlotData);
    }

    /// <summary>Stores an amulet or a chip at its position, worn or in its bag.</summary>
    public void place(Item item)
    {
        if (checkIsSlotPos(item.pos))
            setSlot(item, item.pos);
        else if (item.isType(ITEM_TYPE.IT_CHIP))
            setChipItem(item);
        else
            setAmuletItem(item);
    }

    private static void store(Item?[] slots, int index, Item? item)
    {
        if (index >= 0 && index < slots.Length)
            slots[index] = item;
    }

    private void removeFromBag(Pool<Item> bag, int itemPos)
    {
        if (bag.present().Any(item => item.pos == itemPos))
            bag[itemPosToSlotPos(itemPos)] = null;
    }
}
