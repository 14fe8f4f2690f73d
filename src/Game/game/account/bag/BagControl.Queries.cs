/*
 * Searches and counts over all bags of the hero, in slot order. Walks over single items use
 * ItemEnumerator, while findInBags and sumOverBags run a function of Bag on each bag and skip
 * empty slots. The range depends on that function: the enumerator and findItem stop at a bag's
 * capacity, but the searches by uuid and generator and getItemCount also reach items beyond it.
 * fetchItems fills one static list, so use its result before calling it again.
 */
using brav.vrk.item;
using game.ui.uidata.bag;

public static partial class ProtoC
{
    public partial class BagControl
    {
        /// <summary>
        /// Shared by the bags of all heroes. A predicate that calls fetchItems itself would clear
        /// the list while it is being filled.
        /// </summary>
        private static readonly List<Item> g_fetchList = [];
        private static readonly Predicate<Item> treasureMapPredict = static item => item.isType(ITEM_TYPE.IT_TREASUREMAP);

        /// <summary>All items, by bag slot and then by position.</summary>
        public ItemEnumerator items => new(this);

        /// <summary>
        /// A negative slot, such as ANY_BAG, gives null instead of reaching the pool, and so does a
        /// slot without a bag.
        /// </summary>
        public Bag? getBagByIndex(int slot) => slot < 0 ? null : bags[slot];

        public Item? findItem(int slot, int pos) => getBagByIndex(slot)?.findItemByPos(pos);

        /// <summary>Finds the first item of an id and tells whether it can be used now.</summary>
        public UseItemErrorCode findItem(out int bagIndex, out int pos, uint itemID)
        {
            // The location is set even when the item is cooling down; only a missing item leaves
            // both at NOWHERE. IsReady speaks for the cooldown alone, as no other condition is
            // checked here.
            Item? item = findFirstItemByID(itemID);
            bagIndex = item?.bagIndex ?? ItemPlaces.NOWHERE;
            pos = item?.pos ?? ItemPlaces.NOWHERE;
            if (item == null)
                return UseItemErrorCode.ErrorNoItem;
            return getItemCoolDown(itemID) > 0 ? UseItemErrorCode.ErrorCoolDown : UseItemErrorCode.IsReady;
        }

        public Item? findItemByUuid(string uuid) => findInBags(uuid, static (bag, key) => bag.findItemByUuid(key));

        public Item? findItemByGenerator(int generateID) =>
            findInBags(generateID, static (bag, key) => bag.findItemByGenerator(key));

        public Item? findFirstItemByID(uint itemID) => findInBags(itemID, static (bag, key) => bag.findFirstItemByID(key));

        public Item? findFirstItemByType(ITEM_TYPE type)
        {
            // Stacks with a count of 0 are passed over, so a later stack of the same type can
            // still be found.
            foreach (Item item in items)
                if (item.isType(type) && item.count > 0)
                    return item;
            return null;
        }

        public Item? getMagicBottle() => findFirstItemByType(ITEM_TYPE.IT_MAGICBOTTLE);

        public void getItemsByType(ITEM_TYPE type, List<Item> itemList)
        {
            // The method only appends, so leftovers from an earlier call would mix with the new
            // items.
            debuger.assert(itemList.Count == 0, "itemList must clear");
            foreach (Item item in items)
                if (item.isType(type))
                    itemList.Add(item);
        }

        /// <summary>Returns a shared list that the next call overwrites.</summary>
        public List<Item> fetchItems(Predicate<Item> predicate)
        {
            g_fetchList.Clear();
            foreach (Item item in items)
                if (predicate(item))
                    g_fetchList.Add(item);
            return g_fetchList;
        }

        /// <summary>
        /// Adds up within each bag's capacity only, so checkItemCount ignores items that lie beyond
        /// it.
        /// </summary>
        public int getItemSum(uint itemID) =>
            sumOverBags(itemID, static (bag, id) => bag.itemList.sumOf(bag.getMaxCount(), id));

        public int getCount(List<Item>? itemList) => itemList?.Sum(static item => (int)item.count) ?? 0;

        public bool checkItemCount(uint itemID, int count) => getItemSum(itemID) >= count;

        public int getItemCount(ITEM_TYPE type, ITEM_QUALITY_TYPE quality, bool isBind) =>
            sumOverBags((type, quality, isBind), static (bag, key) => bag.getItemCount(key.type, key.quality, key.isBind));

        public int getFreeCount() => sumOverBags(0, static (bag, _) => bag.getFreeCount());

        /// <summary>Whether fewer than <paramref name="count"/> positions are free.</summary>
        public bool isFull(int count) => getFreeCount() < count;

        /// <summary>Finds the first empty position; both are -1 when there is none.</summary>
        public bool getSparePos(out int bagIndex, out int pos)
        {
            for (bagIndex = 0; bagIndex < bags.Count; bagIndex++)
            {
                // A slot without a bag counts as full, and the search goes on with the next slot.
                pos = bags[bagIndex]?.findEmptyPos() ?? ItemPlaces.NOWHERE;
                if (pos != ItemPlaces.NOWHERE)
                    return true;
            }
            // After the loop bagIndex equals bags.Count, which is no valid slot, so it has to be
            // reset along with pos.
            bagIndex = pos = ItemPlaces.NOWHERE;
            return false;
        }

        public int getEmptyBagSlotIndex()
        {
            // Looks for a slot that has no bag at all; getSparePos looks for a free position
            // inside the bags.
            for (var slot = 0; slot < BAG_CNT; slot++)
                if (bags[slot] == null)
                    return slot;
            return ItemPlaces.NOWHERE;
        }

        /// <summary>Returns the position of the first weapon in a bag, or -1.</summary>
        public int getMainWeaponSlotPosInBag(int slot)
        {
            if (getBagByIndex(slot) is { } bag)
                foreach (Item item in bag.items)
                    if (BagUIUtils.isWeapon(item))
                        return item.pos;
            return ItemPlaces.NOWHERE;
        }

        /// <summary>
        /// Each bag adds 1 or 0, so the sum is the number of bags that meet the condition, not the
        /// number of affixes.
        /// </summary>
        public bool checkMeetAffixCondition(uint affixID, int level) =>
            sumOverBags((affixID, level), static (bag, key) => bag.checkMeetAffixCondition(key.affixID, key.level) ? 1 : 0) > 0;

        public int getMeetAffixCount(int level) => sumOverBags(level, static (bag, key) => bag.getMeefAffixCount(key));

        /// <summary>Whether the hero carries a treasure map for this floor.</summary>
        public bool checkTreasureMapLevel()
        {
            FloorControl floor = getOwner().getBattle().floor;
            // The first map for the current floor settles the answer, which then depends on the
            // difficulty alone; another map for the same floor would give the same result.
            foreach (Item map in fetchItems(treasureMapPredict))
                if (map.body.treasureMap.floor == floor.currentFloor)
                    return floor.isNormalDifficult();
            return false;
        }

        /// <summary>Refills the list with the positions of the unbound items, as many as fit into a request.</summary>
        public void getIllegalBagPos(List<IllegalBagPos> positions)
        {
            positions.Clear();
            // The list stops growing at 255 entries: of 300 unbound items, the first 255 by slot
            // and position are listed.
            foreach (Item item in items)
                if (!item.isBind && positions.Count < byte.MaxValue)
                    positions.Add(new() { bagIndex = item.bagIndex, pos = item.pos });
        }

        // The key is passed through so that the callers' lambdas capture nothing.
        private Item? findInBags<TKey>(TKey key, Func<Bag, TKey, Item?> find)
        {
            // Stops at the first hit, so the lowest slot wins when several bags hold a match.
            for (var slot = 0; slot < bags.Count; slot++)
                if (bags[slot] is { } bag && find(bag, key) is { } item)
                    return item;
            return null;
        }

        private int sumOverBags<TKey>(TKey key, Func<Bag, TKey, int> count)
        {
            var sum = 0;
            for (var slot = 0; slot < bags.Count; slot++)
                if (bags[slot] is { } bag)
                    sum += count(bag, key);
            return sum;
        }

        /// <summary>
        /// A struct whose GetEnumerator returns a copy, so each foreach over the same value starts
        /// from the beginning.
        /// </summary>
        public struct ItemEnumerator(BagControl control)
        {
            private int m_slot;
            /// <summary>
            /// Starts before the first position because MoveNext increments before it reads.
            /// </summary>
            private int m_pos = -1;

            public Item Current { get; private set; }

            public readonly ItemEnumerator GetEnumerator() => this;

            public bool MoveNext()
            {
                // Returning an item leaves m_slot and m_pos in place, so the next call goes on
                // right behind it. With 2 places holding null and X, the first call skips 0 and
                // returns X at 1; the second reaches 2, leaves the bag and resets m_pos to -1 for
                // the next slot.
                for (; m_slot < control.bags.Count; m_slot++, m_pos = -1)
                {
                    Bag? bag = control.bags[m_slot];
                    // Without a bag the limit is null, which makes the comparison false and ends
                    // this slot at once. The capacity is read anew at each step.
                    while (++m_pos < bag?.getMaxCount())
                    {
                        if (bag.itemList[m_pos] is not { } item)
                            continue;
                        Current = item;
                        return true;
                    }
                }
                return false;
            }
        }
    }
}
