using static ProtoC.ActionType;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// What is pressed during an attack waits for its end, and a task for the player to let go of the stick.
public static partial class FrameCommandUtils
{
    /// <summary>How many frames a press waits; longer than any attack takes.</summary>
    private const uint PATIENCE = 30;

    /// <summary>How many frames a task waits for the stick alone. A hero who runs on is soon far away.</summary>
    private const uint PATIENCE_WITH_STICK = 8;

    /// <summary>The oldest press comes first, each with the frame in which it was made.</summary>
    private static readonly List<(ProtoC.Action action, uint frame)> g_waitingPresses = [];

    private static uint g_busyFrame; // the last one in which an attack was in the way

    /// <summary>Whether the next attack has to wait, since a held attack would leave no gap for the presses.</summary>
    public static bool isAttackBarred(BattleUnit hero) =>
        g_waitingPresses is [var oldest, ..] && !isBlockedByWalking(oldest.action, hero);

    /// <summary>
    /// Sends the waiting presses as soon as the hero can perform them. All go at once, because the first may keep the hero busy again.
    /// Call it in every rendered frame.
    /// </summary>
    public static void sendWaitingPresses(BattleUnit hero)
    {
        if (hero.isDead())
            dropWaitingPresses();

        uint frame = hero.getBattle().frame.currentFrame;
        while (g_waitingPresses is [var (press, pressFrame), ..])
        {
            bool isReady = isFree(press, hero), isWalking = isBlockedByWalking(press, hero);
            if (!isReady)
                g_busyFrame = frame;
            if (isReady && !isWalking)
            {
                g_waitingPresses.RemoveAt(0);
                sendAction(press);
            }
            else if (frame - pressFrame > PATIENCE || frame - g_busyFrame > PATIENCE_WITH_STICK)
            {
                dropWaitingPress(0);
                showRefusal(isWalking);
            }
            else
            {
                return;
            }
        }
    }

    /// <summary>Forgets what the player has asked for in this battle.</summary>
    public static void forgetPresses()
    {
        dropWaitingPresses();
        resetFilter();
        g_underWay.Clear();
    }

    private static void dropWaitingPresses()
    {
        while (g_waitingPresses.Count > 0)
            dropWaitingPress(0);
    }

    private static void dropWaitingPress(int index)
    {
        ClassObjectPool<ProtoC.Action>.getInstance().release(g_waitingPresses[index].action);
        g_waitingPresses.RemoveAt(index);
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

        if (g_waitingPresses is [.., var latest] && isTask(latest.action, hero))
            dropWaitingPress(g_waitingPresses.Count - 1); // nothing should have to wait for it
        dropMisplacedPresses(action);
        g_busyFrame = battle.frame.currentFrame;
        g_waitingPresses.Add((action, g_busyFrame));
        return true;
    }

    /// <summary>
    /// Drops the waiting presses that name a place which the next action uses, too. They would find another item there, or use a second
    /// one if the player has only repeated his press.
    /// </summary>
    private static void dropMisplacedPresses(ProtoC.Action next)
    {
        for (int i = g_waitingPresses.Count - 1; i >= 0; i--)
            if (concernSamePlace(g_waitingPresses[i].action, next))
                dropWaitingPress(i);
    }

    private static void showRefusal(bool isWalking) => ToastModule.getInstance().show(
        isWalking ? CommonStringTable.StandStill : CommonStringTable.ErrorCantAct, ToastLocation.Mid, ToastLength.Short);
}
