namespace brav.vrk.item;

/// <summary>The rules for merging stacks and for the order of an arranged container.</summary>
public static class ItemStacks
{
    private static readonly Comparer<Item> ORDER = Comparer<Item>.Create(Item.compare);

    public static bool canPile(Item source, Item? target) => target?.id == source.id && source.getInfo().isPile != 0;

    /// <summary>Moves as much of the source as fits below <paramref name="cap"/> onto the target, which is bound if either was.</summary>
    /// <returns>Whether the source is used up.</returns>
    public static bool pile(Item source, Item target, uint cap)
    {
        if (target.count >= cap)
            return false;

        target.isBind |= source.isBind;
        uint moved = Math.Min(source.count, cap - target.count);
        target.count += moved;
        source.count -= moved;
        return source.count == 0;
    }

    /// <summary>Returns sorted copies with their stacks merged. The sort is stable, so all peers get the same order.</summary>
    public static List<Item> arrange(List<Item> items)
    {
        List<Item> sorted = [.. items.Select(ProtoTypeClone).Order(ORDER)];
        autoPile(sorted);
        sorted.RemoveAll(static item => item.count == 0);
        return sorted;
    }

    /// <summary>Merges stacks from the end towards the front.</summary>
    private static void autoPile(List<Item> sorted)
    {
        int source = sorted.Count - 1;
        for (int target = source - 1; target >= 0; target--)
        {
            (Item from, Item to) = (sorted[source], sorted[target]);
            if (!canPile(from, to) || to.isMaxCount())
                source = target;
            else if (pile(from, to, to.getInfo().pileCount))
                source = target;
        }
    }
}
