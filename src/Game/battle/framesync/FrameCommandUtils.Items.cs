using brav.vrk.item;
using static ProtoC.ActionType;

namespace brav.vrk.battle.logic.framesynchr.command;

// Until an action has come back from the server, the screens show the items where they were before it.
public static partial class FrameCommandUtils
{
    /// <summary>Whether an action of the player that can move the item is still under way.</summary>
    public static bool isMoving(Battle battle, Item item)
    {
        foreach (SentAction sent in findUnderWay(battle))
            if (sent.moves is var (from, to) && (from.include(item) || to.include(item)))
                return true;
        return false;
    }

    /// <summary>Returns null for an action that leaves all items where they are.</summary>
    private static (Places, Places)? findMoves(ProtoC.Action action)
    {
        var body = action.body;
        return (ActionType)action.type switch
        {
            AT_WEAR_EQUIP => (new(body.wearEquip.bagIndex, body.wearEquip.itemPos), Places.WORN),
            AT_EXCHANGE_EQUIP => only(Places.WORN),
            AT_TAKEOFF_EQUIP => only(Places.WORN with { pos = body.takeOffEquip.slot }),
            AT_DISCARD_EQUIP => only(Places.WORN with { pos = body.discardEquip.slot }),
            // The last of a stack leaves its place, which loot can take.
            AT_USE_ITEM => only(new(body.useItem.bagIndex, body.useItem.pos)),
            AT_DISCARD_ITEM => only(new(body.discardItem.bagIndex, body.discardItem.pos)),
            AT_THROW_ITEM => only(new(body.throwItem.bagIndex, body.throwItem.pos)),
            AT_EXCHANGE_ITEM when body.exchangeItem is var move => (new(move.bagIndex, move.srcItemPos), new(move.bagIndex, move.dstItemPos)),
            AT_ITEM_CHANGEBAG => only(new(body.itemChangeBag.srcBagIndex, body.itemChangeBag.pos)),
            AT_EQUIP_BAG or AT_EXCHANGE_BAG => only(Places.ALL),
            AT_DEBUG_COMMAND when body.debugCommand.command.ToString()?.StartsWith("arrangebag", StringComparison.Ordinal) == true =>
                only(Places.ALL),
            _ => null,
        };
    }

    /// <summary>Whether both actions concern the same place, so that either can move the item that the other names.</summary>
    private static bool concernSamePlace(ProtoC.Action a, ProtoC.Action b) =>
        findMoves(a) is var (from, to) && findMoves(b) is var (otherFrom, otherTo)
        && (from.meets(otherFrom) || from.meets(otherTo) || to.meets(otherFrom) || to.meets(otherTo));

    private static (Places, Places) only(Places places) => (places, places);

    /// <summary>One place, or several if a part is null.</summary>
    private readonly record struct Places(int? bagIndex, int? pos)
    {
        public static readonly Places ALL = new(null, null);
        public static readonly Places WORN = new(ItemPlaces.NOWHERE, null);

        public bool include(Item item) => (bagIndex ?? item.bagIndex) == item.bagIndex && (pos ?? item.pos) == item.pos;

        public bool meets(Places other) =>
            (bagIndex ?? other.bagIndex) == (other.bagIndex ?? bagIndex) && (pos ?? other.pos) == (other.pos ?? pos);
    }
}
