using static ProtoC.ActionType;

namespace brav.vrk.battle.logic.framesynchr.command;

// Until an action has come back from the server, the screens show the items where they were before it.
public static partial class FrameCommandUtils
{
    /// <summary>After this many frames, an action that hasn't come back is lost.</summary>
    private const uint LONGEST_RETURN = 15;

    private static int g_movingActions;
    private static uint g_lastMovingFrame;

    /// <summary>Whether an action of the player that puts other items into places of the bags is still under way.</summary>
    public static bool isMovingItems(Battle battle) =>
        g_movingActions > 0 && battle.frame.currentFrame - g_lastMovingFrame < LONGEST_RETURN;

    /// <summary>Notes that an action has taken effect. This only concerns what the player sends next, not the battle.</summary>
    public static void noteExecuted(Battle battle, ProtoC.Action action)
    {
        if (g_movingActions > 0 && movesItems(action) && action.PlayerID == (uint)battle.playerControl.localCharacterId)
            g_movingActions--;
    }

    private static void noteSent(Battle battle, ProtoC.Action action)
    {
        if (movesItems(action))
            (g_movingActions, g_lastMovingFrame) = (isMovingItems(battle) ? g_movingActions + 1 : 1, battle.frame.currentFrame);
    }

    private static bool movesItems(ProtoC.Action action) => (ActionType)action.type switch
    {
        AT_WEAR_EQUIP or AT_EXCHANGE_EQUIP or AT_EQUIP_BAG or AT_EXCHANGE_BAG or AT_EXCHANGE_ITEM or AT_ITEM_CHANGEBAG => true,
        AT_DEBUG_COMMAND => action.body.debugCommand.command.ToString()?.StartsWith("arrangebag", StringComparison.Ordinal) == true,
        _ => false,
    };
}
