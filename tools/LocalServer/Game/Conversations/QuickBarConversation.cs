using static ProtoC.Action.BODY;
using static ProtoC.ActionType;

namespace LocalServer.Game.Conversations;

/// <summary>
/// Remembers the quick-use items that a player has chosen or brought home, and gives them to the hero in the camp and on the first
/// floor of each run. The rest of the hero's state stays behind, because it would count the camp as a floor.
/// </summary>
[Conversation]
public static class QuickBarConversation
{
    private const string ClearLine = "removeSkillItem"; // the bag screen's double tap

    public static void Note(ActionTaken taken)
    {
        var (player, body) = (taken.Seat.Player, taken.Action.body);
        int[] slots = (ActionType)taken.Action.type switch
        {
            AT_EQUIP_SKILLITEM => [body.equipSkillItem.slotIndex],
            AT_EXCHANGE_SKILLITEM => [body.exchangeSkillItem.srcSlotIndex, body.exchangeSkillItem.dstSlotIndex],
            AT_DEBUG_COMMAND when body.debugCommand.command.ToString().Split(' ') is [ClearLine, var word] && int.TryParse(word, out var slot) => [slot],
            _ => [],
        };
        if (slots is [] || slots.Any(slot => slot is < 0 or >= BagControl.ITEMQUICKUSESLOT_CNT))
            return;

        var bar = player.Section<QuickBar>();
        if (!taken.Seat.Host.IsResting)
            bar.changed = [.. bar.changed.Union(slots)];
        else if (slots is [var from, var to])
            bar.Exchange(from, to);
        else if ((ActionType)taken.Action.type == AT_DEBUG_COMMAND || body.equipSkillItem is not { pos: >= 0 } choice)
            bar.Set(slots[0], 0);
        else if (player.Inventory.Find(Slot.InBag(choice.bagIndex, choice.pos)) is { } item && item.canQuickUse())
            bar.Set(slots[0], item.id);
    }

    public static void Keep(GainsBooked booked)
    {
        if (booked.Host.IsResting)
            return;
        var bytes = new StreamMessage();
        booked.Gains.HeroState.dump(bytes);
        var state = new UnitBattleData();
        state.load(bytes);
        if (state.length == 0)
            return;
        var (player, slots) = (booked.Player, state.itemQuickUseSlots.present().ToList());
        var bar = player.Section<QuickBar>();
        bar.carried = [.. bar.items.Select((_, index) => slots.Find(slot => slot.index == index)?.itemID ?? 0)];
        bar.unused = [.. bar.carried.Where((id, slot) => !bar.items.Contains(id) && !bar.changed.Contains(slot) && player.Inventory.Count(id) > 0)];
    }

    /// <summary>From floor to floor, the hero's state brings the slots along.</summary>
    public static void Refill(HeroReady ready)
    {
        var (seat, player) = (ready.Seat, ready.Seat.Player);
        if (!ready.IsJoining || player.Journey.carriedState.m_buff.Length > 0)
            return;

        var (bar, bag) = (player.Section<QuickBar>(), player.Inventory.In(BAG_TYPE.BT_BAG));
        bar.EndRun();
        if (!seat.Host.IsResting)
            bar.BeginRun(bag);
        var chosen = bar.items.ConvertAll(id => bag.Find(item => item.id == id));
        bar.emptied = [.. Enumerable.Range(0, chosen.Count).Where(slot => chosen[slot] == null)];

        // A run starts with the hero's curse bottles in the first slots, one for each kind. They have to make room, but keep a slot.
        List<Item> bottles = seat.Host.Type == BATTLEFIELD_TYPE.BFT_ADVENTURE
            ? [.. bag.Where(item => item.isType(ITEM_TYPE.IT_CURSEBOTTLE)).DistinctBy(item => item.id)]
            : [];
        var free = bar.emptied.OrderBy(slot => bar.items[slot] != 0);
        foreach (var (bottle, slot) in bottles.FindAll(bottle => !bar.items.Contains(bottle.id)).Zip(free))
            chosen[slot] = bottle;

        for (var slot = 0; slot < chosen.Count; slot++)
            if (chosen[slot]?.id != bottles.ElementAtOrDefault(slot)?.id)
                Fill(seat, slot, chosen[slot]);
    }

    /// <summary>Gives a slot its item back once the player has some again.</summary>
    public static void Return(ItemPlaced placed)
    {
        if (placed.Player.Seat is not { Host.IsResting: true } seat)
            return;
        var bar = placed.Player.Section<QuickBar>();
        foreach (var slot in bar.emptied.FindAll(slot => bar.items[slot] == placed.Item.id))
        {
            bar.emptied.Remove(slot);
            Fill(seat, slot, placed.Item);
        }
    }

    private static void Fill(Seat seat, int slot, Item? item) =>
        seat.Act(AT_EQUIP_SKILLITEM, new EquipSkillItem { slotIndex = slot, bagIndex = item?.bagIndex ?? 0, pos = item?.pos ?? -1 });
}

[Record]
public sealed partial class QuickBar
{
    /// <summary>The item in each slot; 0 for none. One item can be in several slots.</summary>
    public List<uint> items = [.. new uint[BagControl.ITEMQUICKUSESLOT_CNT]];

    /// <summary>The slots that look empty, because the hero arrived without their item.</summary>
    public List<int> emptied = [];

    /// <summary>The slots that the player has changed on this run.</summary>
    public List<int> changed = [];

    /// <summary>The item in each slot when the hero left the latest floor of this run.</summary>
    public List<uint> carried = [];

    /// <summary>What was found on this run and not used up. It may be lost on the way home.</summary>
    public List<uint> unused = [];

    public void Set(int slot, uint itemID)
    {
        items[slot] = itemID;
        emptied.Remove(slot);
    }

    public void Exchange(int from, int to)
    {
        (items[from], items[to]) = (items[to], items[from]);
        emptied = emptied.ConvertAll(slot => slot == from ? to : slot == to ? from : slot);
    }

    /// <summary>Forgets what was lost on the way home, unless the player has bought some since.</summary>
    public void BeginRun(List<Item> bag)
    {
        items = items.ConvertAll(id => unused.Contains(id) && !bag.Exists(item => item.id == id) ? 0 : id);
        (changed, unused) = ([], []);
    }

    /// <summary>
    /// Adopts the slots that the player has changed. A run also fills empty slots by itself, even those of items that the hero was
    /// missing. They get their slots back, and what was found moves to a free one, except the curse bottles that each run adds.
    /// </summary>
    public void EndRun()
    {
        if (carried is [])
            return;
        var displaced = emptied.FindAll(changed.Contains).ConvertAll(slot => (slot, items[slot]));
        var moved = emptied.FindAll(slot => changed.Exists(other => carried[other] == items[slot])); // found again, and put elsewhere
        moved.ForEach(slot => items[slot] = 0);
        changed.ForEach(slot => items[slot] = carried[slot]);
        foreach (var (slot, itemID) in displaced.Concat(carried.Index()))
        {
            if (items.Contains(itemID) || ItemReader.getInstance().getItem(itemID)?.type == (byte)ITEM_TYPE.IT_CURSEBOTTLE)
                continue;
            var free = items[slot] == 0 ? slot : items.IndexOf(0);
            if (free >= 0)
                items[free] = itemID;
        }
        carried = [];
    }
}
