using static ProtoC.BAG_TYPE;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace LocalServer.Game;

// What the hero wears on its way through the floors and home, and where the skills of these pieces lie on the skill bar.
public sealed partial class Inventory
{
    private static readonly List<EQUIP_SLOT_TYPE> WornSlots = [.. Enumerable.Range(0, (int)EST_COUNT).Select(slot => (EQUIP_SLOT_TYPE)slot)];

    private List<string> WornUuids => WornSlots.ConvertAll(slot => Find(Slot.Worn(slot))?.getUuid() ?? "");

    /// <summary>Stores what the hero wears on entering a floor, and its skill bar, unless it already wears unbound pieces.</summary>
    internal void RememberOutfit()
    {
        var (outfit, worn) = (player.Section<Outfit>(), WornUuids);
        var isUnchanged = outfit is { isOut: true, arrangedSlots: 0 } && outfit.uuids.SequenceEqual(worn);
        if (isUnchanged || In(BT_EQUIP).Exists(item => !item.isBind))
            return;

        // On a later floor of the run, a slot may be empty because a found piece was there for a while.
        outfit.uuids = outfit.isOut ? [.. worn.Zip(outfit.uuids, (now, before) => now == "" ? before : now)] : worn;
        outfit.skills = player.Progress.skills.ConvertAll(ProtoTypeClone);
        (outfit.arrangedSlots, outfit.isOut) = (0, true);
    }

    /// <summary>Call when the player has put a skill into a slot of the skill bar. Another one may have moved to make room.</summary>
    internal void NoteArranged(int skillSlot) => player.Section<Outfit>().arrangedSlots |= 1 << skillSlot;

    /// <summary>
    /// Deletes the unbound items, which are lost on the way home. The hero wears again what it set out in, and other bound pieces in
    /// place of those that it has lost.
    /// </summary>
    internal void DropUnbound()
    {
        var (outfit, worn) = (player.Section<Outfit>(), In(BT_EQUIP));
        Entries(BT_BAG).RemoveAll(entry => !entry.item.isBind && entry.bagType != (byte)BT_BAGLIST);
        foreach (var slot in WornSlots)
        {
            var isLost = worn.Exists(item => !item.isBind && (item.pos == (int)slot || item.getGenerateInfo().slot2 == (int)slot));
            if (isLost || outfit.isOut)
                PutOn(slot, FindSetOutIn(slot) ?? (isLost ? FindSubstitute(slot) : null));
        }

        if (outfit.isOut)
            player.Progress.skills = ReturnSkills(outfit, worn);
        outfit.isOut = false; // The hero can enter the camp several times, and the player may change everything there.
    }

    /// <summary>
    /// Returns the skill bar with those skills back in their slots that the hero's last equipment didn't offer. What the player has
    /// put there since stays, and so do the skills of pieces that were put on and kept.
    /// </summary>
    private List<EquipedSkill> ReturnSkills(Outfit outfit, List<Item> lastWorn)
    {
        var (last, offered, lastOffered) = (player.Progress.skills, SkillsOf(In(BT_EQUIP)), SkillsOf(lastWorn));
        var kept = SkillsOf(lastWorn.Where(item => item.isBind && !outfit.uuids.Contains(item.getUuid())));
        var bar = last.ConvertAll(ProtoTypeClone);
        foreach (var slot in bar.Where(slot => slot.index != SkillControl.NORMAL_SKILL_SLOT_INDEX))
            if (!offered.Contains(slot.id) || !(kept.Contains(slot.id) || (outfit.arrangedSlots & (1 << slot.index)) != 0))
                slot.resetData();

        // If the player has changed nothing, found pieces have moved the others, too, even if those were dropped again.
        var areAllMoved = outfit.arrangedSlots == 0 && !outfit.uuids.Except(WornUuids.Append("")).Any();
        var moved = outfit.skills.Where(skill => areAllMoved || !lastOffered.Contains(skill.id));
        foreach (var skill in moved.Concat(last).Concat(outfit.skills))
            if (offered.Contains(skill.id) && !bar.Exists(slot => slot.id == skill.id))
                bar.Find(slot => slot.index == skill.index && slot.id == 0)?.setData(skill.id, skill.level, skill.equipSlotIndex);
        return bar;
    }

    private static HashSet<uint> SkillsOf(IEnumerable<Item> pieces) =>
        [.. pieces.SelectMany(item => item.body.equip.skillList).Select(skill => skill.skillID)];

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

    /// <summary>How the hero last set out.</summary>
    [Record]
    internal sealed partial class Outfit
    {
        public List<string> uuids = []; // the worn pieces by slot
        public List<EquipedSkill> skills = []; // the skill bar
        public int arrangedSlots; // a bit for each slot of the bar into which the player has put a skill since
        public bool isOut; // until the hero is home
    }
}
