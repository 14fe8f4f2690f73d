namespace brav.vrk.account;

/// <summary>The equipment in the bags that the player hasn't looked at yet.</summary>
public sealed class NewItemControl
{
    private readonly List<Item> m_newItemList = [];

    /// <summary>Ignores everything but equipment that lies in a bag.</summary>
    public void push(Item? item)
    {
        if (item is not { bagIndex: not -1, type: (byte)ITEM_TYPE.IT_EQUIP })
            return;
        item.isNew = true;
        m_newItemList.Add(item);
    }

    public bool hasItem(Item? item)
    {
        foreach (var listed in m_newItemList)
            if (matches(listed, item))
                return true;
        return false;
    }

    /// <summary>Marks an item as seen.</summary>
    public void pull(Item item)
    {
        if (m_newItemList.RemoveAll(listed => matches(listed, item)) > 0)
            item.isNew = false;
    }

    public void clear()
    {
        foreach (var item in m_newItemList)
            item.isNew = false;
        m_newItemList.Clear();
    }

    public int getCount() => m_newItemList.Count;

    private static bool matches(Item listed, Item? item) =>
        item != null && listed.bagIndex == item.bagIndex && listed.pos == item.pos && listed.id == item.id;
}
