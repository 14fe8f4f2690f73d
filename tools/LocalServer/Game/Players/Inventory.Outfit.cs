using static ProtoC.BAG_TYPE;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace LocalServer.Game;

// What the hero wears on its way through the floors and home.
public sealed partial class Inventory
{
    private static readonly List<EQUIP_SLOT_TYPE> WornSlots = [.. Enumerable.Range(0, (int)EST_COUNT).Select(slot => (EQUIP_SLOT_TYPE)slot)];

    /// <summary>Stores what the hero wears on entering a floor, unless it already wears unbound pieces.</summary>
    internal void RememberOutfit()
    {
        if (In(BT_EQUIP).TrueForAll(item => item.isBind))
            player.Section<Outfit>().uuids = WornSlots.ConvertAll(slot => Find(Slot.Worn(slot))?.getUuid() ?? "");
    }

    /// <summary>Deletes the unbound items, which are lost on the way home. Bound ones take the place of those that were worn.</summary>
    internal void DropUnbound()
    {
        var emptied = In(BT_EQUIP).Where(item => !item.isBind).SelectMany(item => (int[])[item.pos, item.getGenerateInfo().slot2]).ToHashSet();
        Entries(BT_BAG).RemoveAll(entry => !entry.item.isBind && entry.bagType != (byte)BT_BAGLIST);
        foreach (var slot in WornSlots.FindAll(slot => emptied.Contains((int)slot)))
            PutOn(slot, FindSetOutIn(slot) ?? FindSubstitute(slot));

        // A found two-handed weapon may have displaced it, and then have given way to another one.
        if (emptied.Contains((int)EST_MAIN_WEAPON))
            PutOn(EST_ASSISTANT_WEAPON, FindSetOutIn(EST_ASSISTANT_WEAPON));
    }

    private List<Item> FindFitting(EQUIP_SLOT_TYPE slot) => In(BT_BAG).FindAll(item => EquipControl.fitsSlot(slot, item) && !item.IsCursed());

    private Item? FindSetOutIn(EQUIP_SLOT_TYPE slot)
    {
        var uuid = player.Section<Outfit>().uuids.ElementAtOrDefault((int)slot);
        return FindFitting(slot).Find(item => item.getUuid() == uuid);
    }

    /// <summary>Returns the weapon of the off hand, which can't be used alone, or else a piece that anybody can wear.</summary>
    private Item? FindSubstitute(EQUIP_SLOT_TYPE slot) =>
        slot == EST_MAIN_WEAPON && Find(Slot.Worn(EST_ASSISTANT_WEAPON)) is { } weapon && EquipControl.fitsSlot(slot, weapon)
            ? weapon
            : FindFitting(slot).Find(item => item.getGenerateInfo().conditionList.Count == 0);

    /// <summary>Moves a piece into a slot if that is free. A two-handed weapon sends the shield to the bag.</summary>
    private void PutOn(EQUIP_SLOT_TYPE slot, Item? piece)
    {
        var isHandTaken = slot == EST_ASSISTANT_WEAPON && Find(Slot.Worn(EST_MAIN_WEAPON))?.IsTwoHanded() == true;
        if (piece == null || isHandTaken || Find(Slot.Worn(slot)) != null)
            return;

        var place = In(BT_EQUIP).Contains(piece) ? Slot.Worn((EQUIP_SLOT_TYPE)piece.pos) : Slot.InBag(piece);
        Store(place, null);
        Store(Slot.Worn(slot), piece);
        if (piece.IsTwoHanded() && Find(Slot.Worn(EST_ASSISTANT_WEAPON)) is { } shield)
        {
            Store(Slot.Worn(EST_ASSISTANT_WEAPON), null);
            Store(place, shield);
        }
    }

    /// <summary>The pieces that the hero last set out in, by slot.</summary>
    [Record]
    internal sealed partial class Outfit
    {
        public List<string> uuids = [];
    }
}
