using static ProtoC.ActionType;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// What is pressed during an attack waits for its end, and a task for the player to let go of the stick. Only the last such press is kept.
public static partial class FrameCommandUtils
{
    /// <summary>How many frames a press waits; longer than any attack takes.</summary>
    private const uint PATIENCE = 30;

    /// <summary>How many frames a task waits for the stick alone. A hero who runs on is soon far away.</summary>
    private const uint PATIENCE_WITH_STICK = 8;

    private static ProtoC.Action? g_waitingPress;
    private static uint g_pressFrame;
    private static uint g_busyFrame; // the last one in which an attack was in the way

    /// <summary>Whether the next attack has to wait, since a held attack would leave no gap for the press.</summary>
    public static bool isAttackBarred(BattleUnit hero) => g_waitingPress != null && !isBlockedByWalking(g_waitingPress, hero);

    /// <summary>Sends the waiting press as soon as the hero can perform it. Call it in every rendered frame.</summary>
    public static void sendWaitingPress(BattleUnit hero)
    {
        if (g_waitingPress is not { } press)
            return;

        uint frame = hero.getBattle().frame.currentFrame;
        bool isReady = isFree(press, hero), isWalking = isBlockedByWalking(press, hero);
        if (!isReady)
            g_busyFrame = frame;
        if (hero.isDead())
        {
            dropWaitingPress();
        }
        else if (isReady && !isWalking)
        {
            g_waitingPress = null;
            sendAction(press);
        }
        else if (frame - g_pressFrame > PATIENCE || frame - g_busyFrame > PATIENCE_WITH_STICK)
        {
            dropWaitingPress();
            showRefusal(isWalking);
        }
    }

    /// <summary>Forgets what the player has asked for in this battle.</summary>
    public static void forgetPresses()
    {
        dropWaitingPress();
        resetFilter();
        g_underWay.Clear();
    }

    private static void dropWaitingPress()
    {
        if (g_waitingPress != null)
            ClassObjectPool<ProtoC.Action>.getInstance().release(g_waitingPress);
        g_waitingPress = null;
    }

    /// <summary>Keeps a press that can be carried out later. Drops any other action, and says so if the player waits for its effect.</summary>
    private static void keepOrDrop(ProtoC.Action action, Battle battle)
    {
        if (tryKeepPress(action, battle))
            return;
        if (g_lastActionType == REFUSED && battle.playerControl.getLocalPlayerBattleUnit() is { } hero && !hero.isDead()
            && ((ActionType)action.type is AT_USE_ITEM or AT_BUY_RANDOMGOODS || isTask(action, hero)))
            showRefusal(isWalking: false);
        ClassObjectPool<ProtoC.Action>.getInstance().release(action);
    }

    /// <summary>Keeps an action that was refused because of an attack or the stick. A stick sends its own again by itself.</summary>
    private static bool tryKeepPress(ProtoC.Action action, Battle battle)
    {
        if (g_lastActionType != REFUSED || (ActionType)action.type == AT_MOVE
            || battle.playerControl.getLocalPlayerBattleUnit() is not { } hero || hero.action.isLocked(autoRelease: false))
            return false;

        var canWait = canAct((ActionType)action.type, hero)
            ? isTask(action, hero)
            : hero.action.isAction(UACT_HAND, UNIT_ACTION_TYPE.UAT_CAST_SKILL);
        if (!canWait)
            return false;

        dropWaitingPress();
        g_waitingPress = action;
        g_pressFrame = g_busyFrame = battle.frame.currentFrame;
        return true;
    }

    private static void showRefusal(bool isWalking) => ToastModule.getInstance().show(
        isWalking ? CommonStringTable.StandStill : CommonStringTable.ErrorCantAct, ToastLocation.Mid, ToastLength.Short);
}
