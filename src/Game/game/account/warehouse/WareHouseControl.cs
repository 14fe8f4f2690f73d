using brav.vrk.item;

namespace brav.vrk.battle.logic.warehouse;

public enum WareHouseErrorCode
{
    OK,
    ErrorCurrentBagFull,
    ErrorBagType,
    ErrorEquipWareHouseBag,
    ErrorWareHouseBagSlotsLocked,
}

/// <summary>
/// The client's copy of the account's warehouse. Its capacity is the sum of its bags; searches ignore items beyond that.
/// The lists that it returns are reused by the next call.
/// </summary>
public sealed class WareHouseControl
{
    public const int FREE_BAG = 3;

    private static readonly List<int> posList = [];

    public readonly Pool<Item> bags = new();
    public readonly Pool<Item> items = new();

    private readonly List<int> validPosList = [];
    private int bagCount; // bought slots

    /// <summary>Empties the warehouse.</summary>
    public void init(int buyBagCount)
    {
        bagCount = buyBagCount;
        bags.Clear();
        items.Clear();
    }

    public int getBagCount() => bagCount + FREE_BAG;

    public int getBuyBagCount() => bagCount;

    public void addBagSlot() => bagCount++;

    public int getMaxCount()
    {
        var capacity = 0;
        foreach (Item bag in bags.upTo(bags.Count))
            capacity += sizeOf(bag);
        return capacity;
    }

    public void setItem(int pos, Item? item) => items.store(ItemPlaces.NOWHERE, pos, item);

    public bool deleteItem(int pos)
    {
        if (items.at(pos) is not { } item)
            return false;
        item.pos = ItemPlaces.NOWHERE;
        items[pos] = null;
        return true;
    }

    public void setBag(int slot, Item? bag) => bags.store(ItemPlaces.NOWHERE, slot, bag);

    public void deleteBag(int slot) => setBag(slot, null);

    /// <summary>Stores the object itself, and ignores an item that isn't a bag.</summary>
    public void initBag(int slot, Item bag)
    {
        if (bag.isType(ITEM_TYPE.IT_BAG))
            bags[slot] = bag;
    }

    /// <summary>Removes the items and keeps the bags.</summary>
    public void clearWarehouse() => items.Clear();

    public Item? findItemByPos(int pos) => items.at(pos);

    public Item? findBagByPos(int slot) => bags.at(slot);

    public Item? findItemByUuid(string uuid) => items.findByUuid(getMaxCount(), uuid);

    public bool findItemPosByID(uint itemID, out int bagIndex, out int pos)
    {
        bagIndex = ItemPlaces.NOWHERE;
        pos = items.findByID(getMaxCount(), itemID)?.pos ?? ItemPlaces.NOWHERE;
        return pos != ItemPlaces.NOWHERE;
    }

    public List<int> findItemPosListByID(uint itemID) => items.findPositions(getMaxCount(), itemID, posList);

    public List<int> findValidPosList(Item item) => items.findDropPositions(getMaxCount(), item, validPosList);

    public int getItemSum(uint itemID) => items.sumOf(getMaxCount(), itemID);

    public int getItemCount() => items.countItems(getMaxCount());

    public int getEmptyPos() => items.findEmptyPos(getMaxCount());

    /// <summary>Whether a bag may go into a slot. A smaller one must not leave items beyond the new capacity.</summary>
    public WareHouseErrorCode checkEquipBag(Item bag, int slot)
    {
        if (slot >= getBagCount())
            return WareHouseErrorCode.ErrorWareHouseBagSlotsLocked;
        if (!bag.isType(ITEM_TYPE.IT_BAG))
            return WareHouseErrorCode.ErrorBagType;

        int capacity = getMaxCount();
        for (int pos = capacity + sizeOf(bag) - sizeOf(bags.at(slot)); pos < capacity; pos++)
            if (items[pos] != null)
                return WareHouseErrorCode.ErrorEquipWareHouseBag;
        return WareHouseErrorCode.OK;
    }

    private static int sizeOf(Item? bag) => bag?.getInfo().body.bag.maxCount ?? 0;
}
