namespace brav.vrk.amulet;

/// <summary>A hero's amulet or chip slots. They are saved, because attributes are computed from them again after a load.</summary>
public sealed class WornItems(int slotCount) : Pool<Item>
{
    /// <summary>Ignores positions in the bag.</summary>
    public void set(int pos, Item? item)
    {
        if (pos >= 0 && pos < slotCount)
            this[pos] = item;
    }

    /// <summary>Keeps copies of the worn ones among the items, each at its position.</summary>
    public void load(List<Item> owned)
    {
        Clear();
        foreach (var item in owned.Where(item => item.pos < slotCount))
            set(item.pos, ProtoTypeClone(item));
    }

    public void dump(Message message) => message.pack(present().ToList());

    public void load(Message message)
    {
        List<Item> worn = [];
        message.unpackInto(worn);
        load(worn);
    }
}
