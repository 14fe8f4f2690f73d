using brav.vrk.battle.logic.net.command;
using static ProtoC.ActionType;

namespace brav.vrk.battle.logic.framesynchr.command;

/// <summary>
/// Sends what the local player does to all players; it happens in a frame to come. What would change nothing isn't sent.
/// </summary>
public static partial class FrameCommandUtils
{
    /// <summary>What only the server can decide: a player who is alone goes back to its frames first.</summary>
    private static readonly ActionType[] mulActionTypes =
        [AT_BOPI, AT_BUY_RANDOMGOODS, AT_GEM_REVERT, AT_TRIGGER_EVENT, AT_SELECT_CURSE];

    /// <summary>What waits for the server's frames.</summary>
    private static readonly List<ProtoC.Action> retentionAction = [];

    /// <summary>Kept for those who ask; sending doesn't depend on it.</summary>
    public static bool sendEnable { get; private set; } = true;

    public static void setActionEnable(bool enable) => sendEnable = enable;

    /// <summary>Takes an action from its pool over, whether it is sent or not.</summary>
    /// <returns>False when there is no battle: the action stays the caller's.</returns>
    public static bool sendAction(ProtoC.Action? action)
    {
        if (action == null || BattleModule.getInstance().getBattle() is not { } battle)
            return false;

        if (tryFilterAction(action, battle))
        {
            ClassObjectPool<ProtoC.Action>.getInstance().release(action);
            return true;
        }

        FrameSynchr synchr = battle.frame;
        bool isSingle = synchr.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE;
        if (isSingle && needRetention(action.type))
        {
            retentionAction.Add(action);
            if (!CommandModule.getInstance().hasCommand<BattleBeckonCommand>())
                CommandModule.getInstance().addCommand(new BattleBeckonCommand(battle));
            return true;
        }

        g_lastActionType = action.type;
        action.PlayerID = (uint)battle.playerControl.localCharacterId;
        action.index = synchr.createCommandID();
        if (isSingle)
            synchr.pushFrameCommand_single(FrameCommand.take(synchr.currentFrame, action));
        else
            synchr.sendAction(action);
        return true;
    }

    public static bool needRetention(byte type) => Array.IndexOf(mulActionTypes, (ActionType)type) >= 0;

    /// <summary>The battle runs by the server's frames again: sends what has waited for it.</summary>
    public static void sendMulAction()
    {
        int count = retentionAction.Count;
        for (var i = 0; i < count; i++)
            sendAction(retentionAction[i]);
        retentionAction.Clear();
    }
}
