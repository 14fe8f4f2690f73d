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

        // On a later floor of the run, a slot may be empty because a found piece was there for a while.
        if (outfit.isOut)
            worn = [.. worn.Zip(outfit.uuids, (now, before) => now == "" ? before : now)];
        if (In(BT_EQUIP).Exists(item => !item.isBind) || (outfit.isOut && outfit.uuids.SequenceEqual(worn)))
            return;

        (outfit.uuids, outfit.skills) = (worn, player.Progress.skills.ConvertAll(ProtoTypeClone));
        (outfit.changes, outfit.isOut) = (0, true);
    }

    /// <summary>Call when the player has put a skill into a slot. One that only a found piece offers isn't stored: it is lost with it.</summary>
    internal void NoteSkill(ProtoC.Action.BODY.EquipSkill choice)
    {
        var (outfit, slot) = (player.Section<Outfit>(), choice.slotIndex);
        var own = In(BT_EQUIP).Concat(In(BT_BAG)).Where(item => outfit.uuids.Contains(item.getUuid()));
        var before = outfit.skills.Find(skill => skill.id == choice.skillID);
        if (before == null && SkillsOf(own).Contains(choice.skillID))
            outfit.skills.Find(skill => skill.index == slot)?.setData(choice.skillID, choice.skillLevel, choice.equipSlotIndex);
        NoteExchange(before?.index ?? slot, slot);
    }

    /// <summary>Call when the player has exchanged two slots of the skill bar.</summary>
    internal void NoteExchange(int from, int to)
    {
        var outfit = player.Section<Outfit>();
        foreach (var skill in outfit.skills)
            skill.index = skill.index == from ? to : skill.index == to ? from : skill.index;
        outfit.changes++;
    }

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

        // A bar that the player has arranged stays as it is if the equipment does. Skills that a piece has displaced for a while aren't
        // returned then, because they can't be told from those that the player has replaced.
        var isSettled = outfit.changes > 0 && worn.Select(item => item.getUuid()).SequenceEqual(In(BT_EQUIP).Select(item => item.getUuid()));
        if (outfit.isOut && !isSettled)
            player.Progress.skills = ReturnSkills(outfit, worn);
        outfit.isOut = false; // The hero can enter the camp several times, and the player may change everything there.
    }

    /// <summary>
    /// Returns the skill bar with the hero's own skills back in their slots. The skills of pieces that were put on and kept stay where
    /// they are. Once the player has arranged the bar, so do the own skills that are still on it: the battle refuses to move a skill that
    /// cools down, so their stored slots may be wrong.
    /// </summary>
    private List<EquipedSkill> ReturnSkills(Outfit outfit, List<Item> lastWorn)
    {
        var (last, offered) = (player.Progress.skills, SkillsOf(In(BT_EQUIP)));
        var staying = SkillsOf(lastWorn.Where(item => item.isBind && !outfit.uuids.Contains(item.getUuid())));
        if (outfit.changes > 0)
            staying.UnionWith(outfit.skills.Select(skill => (uint)skill.id));

        var bar = last.ConvertAll(ProtoTypeClone);
        bar.FindAll(slot => slot.index != SkillControl.NORMAL_SKILL_SLOT_INDEX).ForEach(slot => slot.resetData());
        foreach (var skill in last.Where(skill => staying.Contains(skill.id)).Concat(outfit.skills))
            Put(skill, bar.Find(slot => slot.index == skill.index));
        foreach (var skill in outfit.skills) // After a refused change, another of them can be in its slot.
            Put(skill, bar.Find(slot => slot is { id: 0, index: > SkillControl.NORMAL_SKILL_SLOT_INDEX and < SkillControl.BONUS_SKILL_SLOT_INDEX }));
        foreach (var skill in last)
            Put(skill, bar.Find(slot => slot.index == skill.index));
        return bar;

        void Put(EquipedSkill skill, EquipedSkill? slot)
        {
            if (slot?.id == 0 && offered.Contains(skill.id) && !bar.Exists(other => other.id == skill.id))
                slot.setData(skill.id, skill.level, skill.equipSlotIndex);
        }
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
        public List<EquipedSkill> skills = []; // the skill bar, as the player has arranged it since
        public int changes; // how often the player has arranged it; 0 if only equipment has changed it
        public bool isOut; // until the hero is home
    }
}
