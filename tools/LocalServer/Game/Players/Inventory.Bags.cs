using static ProtoC.BagControl;

namespace LocalServer.Game;

public sealed partial class Inventory
{
    public const int BagSlotCount = 5;

    /// <summary>Returns the number of slots in a bag, or 0 if there is no such bag.</summary>
    public int Capacity(int bagIndex) => Find(new Slot(BAG_TYPE.BT_BAGLIST, bagIndex))?.body.bag.maxCount ?? 0;

    public IEnumerable<Slot> FreeSlots() => PlacesInBags().Where(slot => Find(slot) == null);

    /// <summary>How many of an item the bags hold.</summary>
    public int Count(uint itemID) => StacksOf(itemID).Sum(stack => (int)stack.count);

    /// <summary>Takes items of one kind out of the bags, then the warehouse. Refuses the request if there aren't that many.</summary>
    public void Consume(uint itemID, int count, int code = Refusal.Failed)
    {
        Refusal.If(count < 0, code);
        foreach (var type in (BAG_TYPE[])[BAG_TYPE.BT_BAG, BAG_TYPE.BT_WAREHOUSE])
            foreach (var stack in In(type).Where(item => item.id == itemID).TakeWhile(_ => count > 0))
                count -= (int)Take(new Slot(type, stack.bagIndex, stack.pos), Math.Min(count, (int)stack.count)).count;
        Refusal.If(count > 0, code);
    }

    public bool CanAdd(Item item) => item.count <= RoomFor(item);

    /// <summary>
    /// Fills the item's existing stacks, then empty slots. Added items are bound, because unbound ones are lost on
    /// entering the camp. Refuses the request if they don't all fit.
    /// </summary>
    public void Add(Item item, int code = Refusal.Failed)
    {
        Refusal.Unless(CanAdd(item), code);
        var left = item.count;
        foreach (var stack in StacksOf(item.id).Where(stack => RoomIn(stack) > 0).TakeWhile(_ => left > 0))
        {
            var moved = Math.Min(left, RoomIn(stack));
            stack.count += moved;
            stack.isBind = true;
            left -= moved;
            Put(Slot.InBag(stack), stack);
        }

        var piece = ProtoTypeClone(item);
        piece.isBind = true;
        while (left > 0)
        {
            piece.count = Math.Min(left, StackSize(item));
            left -= piece.count;
            Put(FreeSlots().First(), piece);
            piece.uuid = ItemFactory.NewUuid();
        }
    }

    /// <summary>Refuses the request, with the reason, if the bags can't take a single one of the items.</summary>
    public void NeedRoomForAny(List<Item> items)
    {
        if (items.Count > 0 && items.TrueForAll(item => RoomFor(item) == 0))
            throw new Refusal((int)(FreeSlots().Any() ? BagErrorCode.ErrorOverCarryCount : BagErrorCode.ErrorFullBag));
    }

    /// <summary>Adds as much of the item as fits, and returns the rest, or null.</summary>
    public Item? AddUpToLimit(Item item)
    {
        var (fitting, rest) = (ProtoTypeClone(item), ProtoTypeClone(item));
        fitting.count = (uint)Math.Min(item.count, RoomFor(item));
        rest.count -= fitting.count;
        if (fitting.count == 0)
            return rest;
        Add(fitting);
        rest.uuid = ItemFactory.NewUuid();
        return rest.count > 0 ? rest : null;
    }

    /// <summary>Gives all curse bottles their uses back, so that every run begins with full ones.</summary>
    internal void RefillCurseBottles()
    {
        foreach (var item in In(BAG_TYPE.BT_BAG).Where(item => item.isType(ITEM_TYPE.IT_CURSEBOTTLE)))
            item.body.curseBottle.count = Math.Max(item.body.curseBottle.count, item.body.curseBottle.maxCount);
    }

    /// <summary>How many pieces of the item the bags can still take. Its carry limit counts, too.</summary>
    private long RoomFor(Item item)
    {
        var room = StacksOf(item.id).Sum(stack => RoomIn(stack)) + ((long)FreeSlots().Count() * StackSize(item));
        var limit = item.getInfo().carryCount;
        return limit > 0 ? Math.Clamp(limit - Count(item.id), 0, room) : room;
    }

    private static uint StackSize(Item item) => item.getInfo() is { isPile: not 0 } info ? info.pileCount : 1;

    private static uint RoomIn(Item stack) => StackSize(stack) - Math.Min(stack.count, StackSize(stack));

    private List<Item> StacksOf(uint itemID) => In(BAG_TYPE.BT_BAG).FindAll(item => item.id == itemID);
}
