using brav.vrk.item;
using static ProtoC.BAG_TYPE;

namespace LocalServer.Game;

/// <summary>Moves items between slots. Some checks run after the change, relying on the rollback.</summary>
public sealed class ItemMover(Inventory inventory)
{
    /// <summary>Merges the item into a stack of its kind, or swaps it with whatever is at the destination.</summary>
    public void Move(Slot from, Slot to)
    {
        Refusal.Unless(from != to && inventory.Exists(to));
        var (item, other) = (inventory.Need(from), inventory.Find(to));
        var (held, otherHeld) = (inventory.Count(item.id), other == null ? 0 : inventory.Count(other.id));

        if (from.Type is BT_AMULET or BT_CHIP)
            new AmuletBags(inventory).Move(from, to);
        else if (from.Type == BT_BAGLIST && to.Type == BT_BAGLIST)
            SwapBags(from, to);
        else if (HoldsStacks(from) && HoldsStacks(to) && ItemStacks.canPile(item, other))
            Merge(from, to);
        else
            Swap(from, to);

        CheckCarryLimit(item, held);
        if (other != null)
            CheckCarryLimit(other, otherHeld);
    }

    /// <summary>Sorts the items of the given slots to the front, merging their stacks.</summary>
    public void Arrange(List<Slot> places)
    {
        var arranged = ItemStacks.arrange([.. places.Select(inventory.Find).OfType<Item>()]);
        foreach (var (index, place) in places.Index())
        {
            var (current, wanted) = (inventory.Find(place), arranged.ElementAtOrDefault(index));
            var isUnchanged = current == null ? wanted == null : wanted?.equals(current) == true;
            if (!isUnchanged)
                inventory.Put(place, wanted);
        }
    }

    private static bool HoldsStacks(Slot slot) => slot.Type is BT_BAG or BT_WAREHOUSE;

    private static bool Accepts(Slot slot, Item item) => slot.Type switch
    {
        BT_BAG => !item.isType(ITEM_TYPE.IT_AMULET) && !item.isType(ITEM_TYPE.IT_CHIP),
        BT_EQUIP => EquipControl.fitsSlot((EQUIP_SLOT_TYPE)slot.Pos, item) && !item.IsCursed(),
        BT_BAGLIST => item.isType(ITEM_TYPE.IT_BAG) && slot.Pos != 0,
        BT_WAREHOUSE => item.isBind && !item.IsBottle() && Accepts(Slot.InBag(0, 0), item),
        BT_WAREHOUSEBAG => item.isType(ITEM_TYPE.IT_BAG),
        _ => false,
    };

    private void Merge(Slot from, Slot to)
    {
        var (source, target) = (inventory.Need(from), inventory.Need(to));
        Refusal.Unless(Accepts(to, source) && target.count < target.getInfo().pileCount);
        ItemStacks.pile(source, target, target.getInfo().pileCount);
        inventory.Put(to, target);
        inventory.Put(from, source);
    }

    private void Swap(Slot from, Slot to)
    {
        // A bag in use can only be replaced by moving another one onto it.
        Refusal.If(from.Type is BT_BAGLIST or BT_WAREHOUSEBAG);
        var (item, other) = (inventory.Need(from), inventory.Find(to));
        Refusal.Unless(Accepts(to, item) && (other == null || Accepts(from, other)));
        var cutOff = CountCutOff(to.Type);

        inventory.Put(to, item);
        inventory.Put(from, other);
        FreeSharedHands(to);
        FreeSharedHands(from);
        Refusal.If(CountCutOff(to.Type) > cutOff);
    }

    /// <summary>The contents move with their bags.</summary>
    private void SwapBags(Slot a, Slot b)
    {
        var positions = Math.Max(inventory.Capacity(a.Pos), inventory.Capacity(b.Pos));
        Refusal.If(inventory.Find(b) == null);
        Exchange(a, b);
        for (var pos = 0; pos < positions; pos++)
            Exchange(Slot.InBag(a.Pos, pos), Slot.InBag(b.Pos, pos));
    }

    private void Exchange(Slot a, Slot b)
    {
        var (first, second) = (inventory.Find(a), inventory.Find(b));
        if (first == null && second == null)
            return;
        inventory.Put(a, second);
        inventory.Put(b, first);
    }

    /// <summary>Takes off what can't be worn together with the item in this slot, such as a shield and a two-handed sword.</summary>
    private void FreeSharedHands(Slot slot)
    {
        if (slot.Type != BT_EQUIP || inventory.Find(slot) is not { } worn)
            return;

        var conflicts = inventory.In(BT_EQUIP).Where(other => other != worn
            && (other.pos == worn.getGenerateInfo().slot2 || other.getGenerateInfo().slot2 == worn.pos));
        foreach (var other in conflicts)
        {
            Refusal.Unless(inventory.FreeSlots().Any());
            inventory.Put(inventory.FreeSlots().First(), other);
            inventory.Remove(new Slot(BT_EQUIP, other.pos));
        }
    }

    /// <summary>How many things lie beyond the end of their bags. An update that makes bags smaller can leave some in the warehouse.</summary>
    private int CountCutOff(BAG_TYPE bags)
    {
        if (bags is not (BT_BAGLIST or BT_WAREHOUSEBAG))
            return 0;
        var type = bags == BT_BAGLIST ? BT_BAG : BT_WAREHOUSE;
        return inventory.In(type).Count(item => !inventory.Exists(new Slot(type, item.bagIndex, item.pos)));
    }

    private void CheckCarryLimit(Item item, int heldBefore)
    {
        var (held, info) = (inventory.Count(item.id), item.getInfo());
        Refusal.If(held > heldBefore && info.isPile != 0 && info.carryCount >= 0 && held > info.carryCount);
    }
}
