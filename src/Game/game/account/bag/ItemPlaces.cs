namespace brav.vrk.item;

/// <summary>Operations on the positions of any item container: a bag, the equipment slots or the warehouse.</summary>
public static class ItemPlaces
{
    /// <summary>The bag index and position of an item that is in no bag.</summary>
    public const int NOWHERE = -1;

    /// <summary>Returns null for an empty place and for any position out of range.</summary>
    public static Item? at(this Pool<Item> places, int pos) => pos < 0 ? null : places[pos];

    /// <summary>Writes the location into the item and stores a deep copy; null empties the place.</summary>
    public static void store(this Pool<Item> places, int bagIndex, int pos, Item? item)
    {
        if (item == null)
        {
            places[pos] = null;
            return;
        }

        item.bagIndex = bagIndex;
        item.pos = pos;
        Item stored = places[pos] ??= new();
        stored.resetItem();
        ProtoTypeCopy(item, stored);
    }

    /// <summary>Enumerates the items in the first <paramref name="count"/> places without allocating.</summary>
    public static ItemEnumerator upTo(this Pool<Item> places, int count) => new(places, count);

    /// <summary>Returns the lowest empty position, or -1.</summary>
    public static int findEmptyPos(this Pool<Item> places, int capacity)
    {
        for (var pos = 0; pos < capacity; pos++)
            if (places[pos] == null)
                return pos;
        return NOWHERE;
    }

    public static int countItems(this Pool<Item> places, int capacity)
    {
        var count = 0;
        foreach (Item _ in places.upTo(capacity))
            count++;
        return count;
    }

    /// <summary>Adds up the stacks of one item id.</summary>
    public static int sumOf(this Pool<Item> places, int capacity, uint itemID)
    {
        var sum = 0;
        foreach (Item item in places.upTo(capacity))
            if (item.id == itemID)
                sum += (int)item.count;
        return sum;
    }

    public static int countMatching(this Pool<Item> places, int capacity, ITEM_TYPE type, ITEM_QUALITY_TYPE quality, bool isBind)
    {
        var count = 0;
        foreach (Item item in places.upTo(capacity))
            if (item.isType(type) && item.getQuality() == (byte)quality && item.isBind == isBind)
                count++;
        return count;
    }

    /// <summary>Counts the suit and legendary pieces whose affix has reached a level.</summary>
    /// <param name="affixID">Null for any affix.</param>
    public static int countAffixes(this Pool<Item> places, int capacity, uint? affixID, int level)
    {
        var count = 0;
        foreach (Item item in places.upTo(capacity))
        {
            if (item.getQuality() > (byte)ITEM_QUALITY_TYPE.RARE
                && item.getAffix() is { } affix && affix.level >= level && affix.affixID == (affixID ?? affix.affixID))
                count++;
        }
        return count;
    }

    public static Item? findByID(this Pool<Item> places, int capacity, uint itemID)
    {
        foreach (Item item in places.upTo(capacity))
            if (item.id == itemID)
                return item;
        return null;
    }

    public static Item? findByUuid(this Pool<Item> places, int capacity, string uuid)
    {
        foreach (Item item in places.upTo(capacity))
            if (item.getUuid() == uuid)
                return item;
        return null;
    }

    /// <summary>Refills <paramref name="result"/> with the positions that hold an item id.</summary>
    public static List<int> findPositions(this Pool<Item> places, int capacity, uint itemID, List<int> result)
    {
        result.Clear();
        for (var pos = 0; pos < capacity; pos++)
            if (places[pos]?.id == itemID)
                result.Add(pos);
        return result;
    }

    /// <summary>
    /// Refills <paramref name="result"/> with the positions to drop an item on: its stacks that have room, then the
    /// first empty position unless those stacks take it exactly.
    /// </summary>
    public static List<int> findDropPositions(this Pool<Item> places, int capacity, Item item, List<int> result)
    {
        result.Clear();
        long remaining = item.count;
        for (var pos = 0; pos < capacity; pos++)
        {
            if (places[pos] is not { } stack || stack.id != item.id || stack.isMaxCount())
                continue;
            result.Add(pos);
            remaining -= (long)stack.getInfo().pileCount - stack.count;
        }

        int empty = places.findEmptyPos(capacity);
        if (remaining != 0 && empty != NOWHERE)
            result.Add(empty);
        return result;
    }

    public struct ItemEnumerator(Pool<Item> places, int count)
    {
        private int m_pos = -1;

        public readonly Item Current => places[m_pos]!;

        public readonly ItemEnumerator GetEnumerator() => this;

        public bool MoveNext()
        {
            while (++m_pos < count)
                if (places[m_pos] != null)
                    return true;
            return false;
        }
    }
}
