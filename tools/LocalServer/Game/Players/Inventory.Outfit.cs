using static ProtoC.BAG_TYPE;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace LocalServer.Game;

// What the hero wears on its way through the floors and home.
public sealed partial class Inventory
{
    private static readonly List<EQUIP_SLOT_TYPE> WornSlots = [.. Enumerable.Range(0, (int)EST_COUNT).Select(slot => (EQUIP_SLOT_TYPE)slot)];

    /// <summary>Notes what the hero enters a floor in, unless it already wears unbound pieces.</summary>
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
        WornSlots.FindAll(slot => emptied.Contains((int)slot)).ForEach(PutOnAgain);
    }

    /// <summary>Fills a slot with the piece that the hero set out in, or else with one that anybody can wear.</summary>
    private void PutOnAgain(EQUIP_SLOT_TYPE slot)
    {
        var uuid = player.Section<Outfit>().uuids.ElementAtOrDefault((int)slot);
        var pieces = In(BT_BAG).FindAll(item => EquipControl.fitsSlot(slot, item) && !item.IsCursed());
        var piece = pieces.Find(item => item.getUuid() == uuid) ?? pieces.Find(item => item.getGenerateInfo().conditionList.Count == 0);
        var isHandTaken = slot == EST_ASSISTANT_WEAPON && Find(Slot.Worn(EST_MAIN_WEAPON))?.IsTwoHanded() == true;
        if (piece == null || isHandTaken)
            return;

        var place = Slot.InBag(piece);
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
