using static ProtoC.Action.BODY;
using static ProtoC.ActionType;

namespace LocalServer.Game.Conversations;

/// <summary>
/// Remembers the quick-use items that a player has chosen in the camp, and gives them to the hero there and on the first floor
/// of each run. The rest of the hero's state stays behind, because it would count the camp as a floor.
/// </summary>
[Conversation]
public static class QuickBarConversation
{
    public static void Note(ActionTaken taken)
    {
        if (!taken.Seat.Host.IsResting)
            return;
        var (player, body) = (taken.Seat.Player, taken.Action.body);
        switch ((ActionType)taken.Action.type)
        {
            case AT_EQUIP_SKILLITEM:
                Fill(player, body.equipSkillItem);
                break;
            case AT_EXCHANGE_SKILLITEM:
                var (items, exchange) = (player.Section<QuickBar>().items, body.exchangeSkillItem);
                (items[exchange.srcSlotIndex], items[exchange.dstSlotIndex]) = (items[exchange.dstSlotIndex], items[exchange.srcSlotIndex]);
                break;
        }
    }

    /// <summary>From floor to floor, the hero's state brings the slots along.</summary>
    public static void Refill(HeroReady ready)
    {
        var (seat, player) = (ready.Seat, ready.Seat.Player);
        if (!ready.IsJoining || player.Journey.carriedState.m_buff.Length > 0)
            return;

        var items = player.Section<QuickBar>().items;
        for (var slot = 0; slot < items.Count; slot++)
        {
            if (player.Inventory.In(BAG_TYPE.BT_BAG).Find(item => item.id == items[slot]) is { } item)
                seat.Act(AT_EQUIP_SKILLITEM, new EquipSkillItem { slotIndex = slot, bagIndex = item.bagIndex, pos = item.pos });
        }
    }

    private static void Fill(Player player, EquipSkillItem choice)
    {
        var items = player.Section<QuickBar>().items;
        if (choice.pos < 0)
        {
            items[choice.slotIndex] = 0;
        }
        else if (player.Inventory.Find(Slot.InBag(choice.bagIndex, choice.pos)) is { } item && item.canQuickUse())
        {
            // Its earlier slot looks empty in the camp if the item had been used up.
            if (items.IndexOf(item.id) is >= 0 and var earlier)
                items[earlier] = 0;
            items[choice.slotIndex] = item.id;
        }
    }
}

[Record]
public sealed partial class QuickBar
{
    /// <summary>The item in each slot; 0 for none.</summary>
    public List<uint> items = [.. new uint[BagControl.ITEMQUICKUSESLOT_CNT]];
}
