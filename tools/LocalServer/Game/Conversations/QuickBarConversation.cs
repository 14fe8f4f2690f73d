using static ProtoC.Action.BODY;
using static ProtoC.ActionType;

namespace LocalServer.Game.Conversations;

/// <summary>
/// Remembers the quick-use items that a player has chosen in the camp or brought home, and gives them to the hero there and on
/// the first floor of each run. The rest of the hero's state stays behind, because it would count the camp as a floor.
/// </summary>
[Conversation]
public static class QuickBarConversation
{
    private const string ClearLine = "removeSkillItem"; // the bag screen's double tap

    public static void Note(ActionTaken taken)
    {
        if (!taken.Seat.Host.IsResting)
            return;
        var (player, body) = (taken.Seat.Player, taken.Action.body);
        var bar = player.Section<QuickBar>();
        switch ((ActionType)taken.Action.type)
        {
            case AT_EQUIP_SKILLITEM when body.equipSkillItem.pos < 0:
                bar.Set(body.equipSkillItem.slotIndex, 0);
                break;
            case AT_EQUIP_SKILLITEM:
                var choice = body.equipSkillItem;
                if (player.Inventory.Find(Slot.InBag(choice.bagIndex, choice.pos)) is { } item && item.canQuickUse())
                    bar.Set(choice.slotIndex, item.id);
                break;
            case AT_EXCHANGE_SKILLITEM:
                bar.Exchange(body.exchangeSkillItem.srcSlotIndex, body.exchangeSkillItem.dstSlotIndex);
                break;
            case AT_DEBUG_COMMAND when body.debugCommand.command.ToString().Split(' ') is [ClearLine, var word] && int.TryParse(word, out var slot):
                bar.Set(slot, 0);
                break;
        }
    }

    public static void Keep(GainsBooked booked)
    {
        if (booked.Host.IsResting)
            return;
        var bytes = new StreamMessage();
        booked.Gains.HeroState.dump(bytes);
        var state = new UnitBattleData();
        state.load(bytes);
        if (state.length != 0)
            booked.Player.Section<QuickBar>().BringHome([.. state.itemQuickUseSlots.present()]);
    }

    /// <summary>From floor to floor, the hero's state brings the slots along.</summary>
    public static void Refill(HeroReady ready)
    {
        var (seat, player) = (ready.Seat, ready.Seat.Player);
        if (!ready.IsJoining || player.Journey.carriedState.m_buff.Length > 0)
            return;

        var (bar, bag) = (player.Section<QuickBar>(), player.Inventory.In(BAG_TYPE.BT_BAG));
        var chosen = bar.items.ConvertAll(id => bag.Find(item => item.id == id));
        bar.emptied = [.. Enumerable.Range(0, chosen.Count).Where(slot => chosen[slot] == null)];

        // A run starts with the hero's curse bottles in the first slots, one for each kind. They have to make room, but keep a slot.
        List<Item> bottles = seat.Host.Type == BATTLEFIELD_TYPE.BFT_ADVENTURE
            ? [.. bag.Where(item => item.isType(ITEM_TYPE.IT_CURSEBOTTLE)).DistinctBy(item => item.id)]
            : [];
        foreach (var bottle in bottles)
            if (!chosen.Exists(item => item?.id == bottle.id) && chosen.IndexOf(null) is >= 0 and var free)
                chosen[free] = bottle;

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

    public void Set(int slot, uint itemID)
    {
        items[slot] = itemID;
        emptied.Remove(slot);
    }

    /// <summary>Adopts a run's slots, except the curse bottles that a run puts there by itself, and those that it began without.</summary>
    public void BringHome(List<ItemQuickUseSlot> slots)
    {
        for (var i = 0; i < items.Count; i++)
        {
            var itemID = slots.Find(slot => slot.index == i)?.itemID ?? 0;
            var isNotChosen = itemID == 0
                ? emptied.Contains(i)
                : !items.Contains(itemID) && ItemReader.getInstance().getItem(itemID)?.type == (byte)ITEM_TYPE.IT_CURSEBOTTLE;
            if (!isNotChosen)
                Set(i, itemID);
            else if (slots.Exists(slot => slot.itemID == items[i]))
                Set(i, 0); // it has moved
        }
    }

    public void Exchange(int from, int to)
    {
        var (moved, displaced) = (Shown(from), Shown(to));
        Set(from, displaced);
        Set(to, moved);
    }

    private uint Shown(int slot) => emptied.Contains(slot) ? 0 : items[slot];
}
