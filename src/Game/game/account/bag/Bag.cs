/*
 * Holds one bag as two parts: the bag's own item and the pool of its contents, indexed by
 * position. The capacity comes from the bag item and not from the pool's length, so the pool can
 * hold items beyond it. Lookups that pass getMaxCount() stop at the capacity, while those that
 * pass itemList.Count go through the whole pool. init must run before the contents are used, and
 * BagControl then changes the bag item through replace and the contents through setItem.
 */
using brav.vrk.item;

public static partial class ProtoC
{
    /// <summary>One of a hero's bags. The lists that it returns are reused by the next call.</summary>
    [Record]
    public partial class Bag
    {
        /// <summary>
        /// Static, so the same call on another bag overwrites the result too; validPosList below
        /// belongs to a single bag.
        /// </summary>
        private static readonly List<int> posList = [];
        private static readonly List<Item> g_tempList = [];

        public Item fromItem; // the bag as an item
        public Pool<Item> itemList;

        [NotOnWire] private readonly List<int> validPosList = [];

        public ItemPlaces.ItemEnumerator items => itemList.upTo(getMaxCount());

        public void init(int slot, Item bagItem)
        {
            // Both objects must exist before setBag, which copies into fromItem instead of
            // replacing it.
            fromItem ??= new();
            itemList ??= new();
            setBag(slot, bagItem);
        }

        public void setBag(int slot, Item bagItem)
        {
            ProtoTypeCopy(bagItem, fromItem);
            fromItem.resetItem();
            // The location is written after the copy, which brings along the place where the bag
            // item lay. A worn bag lies in no bag, so pos holds its bag slot instead.
            fromItem.bagIndex = ItemPlaces.NOWHERE;
            fromItem.pos = slot;
        }

        /// <summary>Changes the bag item and keeps the contents.</summary>
        public void replace(Item newBagItem, out Item oldBagItem)
        {
            if (newBagItem.body.bag.maxCount > itemList.Count)
                itemList.Add(null);
            // Cloned before setBag overwrites fromItem in place; afterwards the old bag's data
            // would be gone.
            oldBagItem = ProtoTypeClone(fromItem);
            setBag(fromItem.pos, newBagItem);
        }

        public int getMaxCount() => fromItem?.body.bag.maxCount ?? 0;

        public Item getFromItem() => fromItem;

        public bool hasPos(int pos) => pos >= 0 && pos < getMaxCount();

        /// <summary>Unlike <see cref="findItemByPos"/>, also finds an item beyond the capacity.</summary>
        public Item? getItem(int pos) => itemList.at(pos);

        public Item? findItemByPos(int pos) => hasPos(pos) ? itemList[pos] : null;

        /// <summary>Writes the location into the item and stores a copy; null empties the position.</summary>
        public void setItem(int bagIndex, int pos, Item? item) => itemList.store(bagIndex, pos, item);

        /// <summary>Stores the object itself, if the position is empty.</summary>
        public bool insertItem(int pos, Item item)
        {
            if (itemList[pos] != null)
                return false;
            // Unlike setItem, this leaves the item's bagIndex and pos as they are, so the caller
            // must have set them.
            itemList[pos] = item;
            return true;
        }

        public void deleteItemByPos(int pos) => itemList[pos] = null;

        public void refreshItembagIndex(int bagIndex)
        {
            foreach (Item item in items)
                item.bagIndex = bagIndex;
        }

        public int getAllItemCount() => itemList.countItems(getMaxCount());

        public int getFreeCount() => getMaxCount() - getAllItemCount();

        public int findEmptyPos() => itemList.findEmptyPos(getMaxCount());

        /// <summary>
        /// Returns the pos stored in the item, not the index at which it was found, so both must be
        /// kept in step.
        /// </summary>
        public int findItemPosByID(uint id) => findFirstItemByID(id)?.pos ?? ItemPlaces.NOWHERE;

        public int findItemPosByUUID(string uuid) => itemList.findByUuid(getMaxCount(), uuid)?.pos ?? ItemPlaces.NOWHERE;

        public List<int> findItemPosListByID(uint id) => itemList.findPositions(getMaxCount(), id, posList);

        public List<int> findValidPosList(Item item) => itemList.findDropPositions(getMaxCount(), item, validPosList);

        public List<Item> findItemByID(uint id)
        {
            g_tempList.Clear();
            foreach (Item item in items)
                if (item.id == id)
                    g_tempList.Add(item);
            return g_tempList;
        }

        public Item? findFirstItemByID(uint id) => itemList.findByID(getMaxCount(), id);

        /// <summary>
        /// Searches the whole pool. An item beyond the capacity is found here, while
        /// findItemPosByUUID gives NOWHERE for it.
        /// </summary>
        public Item? findItemByUuid(string uuid) => itemList.findByUuid(itemList.Count, uuid);

        public Item? findItemByGenerator(int generateID)
        {
            foreach (Item item in itemList.upTo(itemList.Count))
                if (item.isType(ITEM_TYPE.IT_EQUIP) && item.body.equip.generateID == generateID)
                    return item;
            return null;
        }

        public int getItemCount(ITEM_TYPE type, ITEM_QUALITY_TYPE quality, bool isBind) =>
            itemList.countMatching(itemList.Count, type, quality, isBind);

        public bool checkMeetAffixCondition(uint affixID, int level) =>
            itemList.countAffixes(getMaxCount(), affixID, level) > 0;

        public int getMeefAffixCount(int level) => itemList.countAffixes(getMaxCount(), affixID: null, level);
    }
}
