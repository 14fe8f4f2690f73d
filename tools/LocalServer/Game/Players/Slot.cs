namespace LocalServer.Game;

/// <summary>The location of an item. Only slots inside a bag have a bag index; for all others it is -1.</summary>
public readonly record struct Slot
{
    /// <summary>Amulets and chips below this position are worn.</summary>
    public const int FirstSpareAmuletPos = 1000;

    public Slot(BAG_TYPE type, int bagIndex, int pos) => (Type, BagIndex, Pos) = (type, type == BAG_TYPE.BT_BAG ? bagIndex : -1, pos);

    public Slot(byte type, int bagIndex, int pos) : this((BAG_TYPE)type, bagIndex, pos)
    {
    }

    public Slot(BAG_TYPE type, int pos) : this(type, -1, pos)
    {
    }

    public BAG_TYPE Type { get; }

    public int BagIndex { get; }

    public int Pos { get; }

    public static Slot InBag(int bagIndex, int pos) => new(BAG_TYPE.BT_BAG, bagIndex, pos);

    public static Slot InBag(Item item) => InBag(item.bagIndex, item.pos);

    public static Slot Worn(EQUIP_SLOT_TYPE slot) => new(BAG_TYPE.BT_EQUIP, (int)slot);
}
