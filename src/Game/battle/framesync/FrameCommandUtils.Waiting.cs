using static ProtoC.ActionType;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// A potion or a chest that is pressed during an attack waits for its end. Only the last such press is kept.
public static partial class FrameCommandUtils
{
    /// <summary>How many frames a press waits; longer than any attack takes.</summary>
    private const uint PATIENCE = 30;

    private static ProtoC.Action? g_waitingPress;
    private static uint g_pressFrame;

    /// <summary>Whether the next attack has to wait, since a held attack would leave no gap for the press.</summary>
    public static bool hasWaitingPress => g_waitingPress != null;

    /// <summary>Sends the waiting press as soon as the hero can perform it. Call it in every rendered frame.</summary>
    public static void sendWaitingPress(BattleUnit hero)
    {
        if (g_waitingPress is not { } press)
            return;
        if (hero.isDead() || hero.getBattle().frame.currentFrame - g_pressFrame > PATIENCE)
        {
            dropWaitingPress();
        }
        else if (canAct((ActionType)press.type, hero))
        {
            g_waitingPress = null;
            sendAction(press);
        }
    }

    public static void dropWaitingPress()
    {
        if (g_waitingPress != null)
            ClassObjectPool<ProtoC.Action>.getInstance().release(g_waitingPress);
        g_waitingPress = null;
    }

    /// <summary>Keeps an action that was refused because of a running attack. A stick sends its own again by itself.</summary>
    private static bool tryKeepPress(ProtoC.Action action, Battle battle)
    {
        if (g_lastActionType != REFUSED || (ActionType)action.type == AT_MOVE
            || battle.playerControl.getLocalPlayerBattleUnit() is not { } hero
            || hero.action.isLocked(autoRelease: false) || !hero.action.isAction(UACT_HAND, UNIT_ACTION_TYPE.UAT_CAST_SKILL))
            return false;

        dropWaitingPress();
        g_waitingPress = action;
        g_pressFrame = battle.frame.currentFrame;
        return true;
    }
}
