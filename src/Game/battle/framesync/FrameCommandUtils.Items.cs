using brav.vrk.item;
using static ProtoC.ActionType;

namespace brav.vrk.battle.logic.framesynchr.command;

// Until an action has come back from the server, the screens show the items where they were before it.
public static partial class FrameCommandUtils
{
    /// <summary>After this many frames, an action that hasn't come back is lost.</summary>
    private const uint LONGEST_RETURN = 15;

    /// <summary>The places whose items the player's actions that are still under way can move, oldest action first.</summary>
    private static readonly Queue<(Places, Places)> g_moves = [];

    private static uint g_lastMovingFrame;

    /// <summary>Whether an action of the player that can move the item is still under way.</summary>
    public static bool isMoving(Battle battle, Item item)
    {
        if (!hasMoves(battle))
            return false;
        foreach (var (from, to) in g_moves)
            if (from.include(item) || to.include(item))
                return true;
        return false;
    }

    /// <summary>Notes that an action has taken effect. This only concerns what the player sends next, not the battle.</summary>
    public static void noteExecuted(Battle battle, ProtoC.Action action)
    {
        if (action.PlayerID != (uint)battle.playerControl.localCharacterId)
            return;
        if (g_moves.Count > 0 && findMoves(action) != null)
            g_moves.Dequeue();
        noteReturned(battle, action);
    }

    private static void noteSent(Battle battle, ProtoC.Action action)
    {
        if (findMoves(action) is not { } moves)
            return;
        if (!hasMoves(battle))
            g_moves.Clear();
        g_moves.Enqueue(moves);
        g_lastMovingFrame = battle.frame.currentFrame;
    }

    private static bool hasMoves(Battle battle) => g_moves.Count > 0 && battle.frame.currentFrame - g_lastMovingFrame < LONGEST_RETURN;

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

    private static (Places, Places) only(Places places) => (places, places);

    /// <summary>One place, or several if a part is null.</summary>
    private readonly record struct Places(int? bagIndex, int? pos)
    {
        public static readonly Places ALL = new(null, null);
        public static readonly Places WORN = new(ItemPlaces.NOWHERE, null);

        public bool include(Item item) => (bagIndex ?? item.bagIndex) == item.bagIndex && (pos ?? item.pos) == item.pos;
    }
}
