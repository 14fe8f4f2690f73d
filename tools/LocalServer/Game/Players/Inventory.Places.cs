using static ProtoC.BAG_TYPE;

namespace LocalServer.Game;

public sealed partial class Inventory
{
    public int WarehouseCapacity => In(BT_WAREHOUSEBAG).Sum(bag => bag.getInfo().body.bag.maxCount);

    /// <summary>Whether the slot exists, empty or not.</summary>
    public bool Exists(Slot slot) => slot.Pos >= 0 && slot.Pos < slot.Type switch
    {
        BT_BAG => Capacity(slot.BagIndex),
        BT_EQUIP => (int)EQUIP_SLOT_TYPE.EST_COUNT,
        BT_BAGLIST => BagSlotCount,
        BT_WAREHOUSE => WarehouseCapacity,
        BT_WAREHOUSEBAG => player.User.Section<WarehouseRecord>().BagSlotCount,
        BT_AMULET or BT_CHIP => int.MaxValue,
        _ => 0,
    };

    public IEnumerable<Slot> PlacesInBag(int bagIndex) => Enumerable.Range(0, Capacity(bagIndex)).Select(pos => Slot.InBag(bagIndex, pos));

    public IEnumerable<Slot> PlacesInBags() => Enumerable.Range(0, BagSlotCount).SelectMany(PlacesInBag);

    public IEnumerable<Slot> PlacesInWarehouse() => Enumerable.Range(0, WarehouseCapacity).Select(pos => new Slot(BT_WAREHOUSE, pos));

    /// <summary>Returns the slot of an item that is worn, in the bags or in the warehouse, or null.</summary>
    public Slot? Locate(string uuid)
    {
        foreach (var type in (BAG_TYPE[])[BT_EQUIP, BT_BAG, BT_WAREHOUSE])
            if (In(type).Find(item => item.getUuid() == uuid) is { } found)
                return new Slot(type, found.bagIndex, found.pos);
        return null;
    }
}
