using brav.vrk.battle.logic.net.command;
using static ProtoC.ActionType;

namespace brav.vrk.battle.logic.framesynchr.command;

/// <summary>
/// Sends the local player's actions, which take effect in a later frame. Redundant actions are dropped.
/// </summary>
public static partial class FrameCommandUtils
{
    /// <summary>Action types that need the server. In single-player mode they switch to multi-player mode first.</summary>
    private static readonly ActionType[] mulActionTypes =
        [AT_BOPI, AT_BUY_RANDOMGOODS, AT_GEM_REVERT, AT_TRIGGER_EVENT, AT_SELECT_CURSE];

    /// <summary>Actions that wait for the switch to multi-player mode.</summary>
    private static readonly List<ProtoC.Action> retentionAction = [];

    /// <summary>Only stored for callers; sending doesn't depend on it.</summary>
    public static bool sendEnable { get; private set; } = true;

    public static void setActionEnable(bool enable) => sendEnable = enable;

    /// <summary>Takes ownership of a pooled action and sends it, unless it is filtered.</summary>
    /// <returns>False if there is no battle; the caller then still owns the action.</returns>
    public static bool sendAction(ProtoC.Action? action)
    {
        if (action == null || BattleModule.getInstance().getBattle() is not { } battle)
            return false;

        if (tryFilterAction(action, battle))
        {
            keepOrDrop(action, battle);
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
        noteSent(battle, action);
        if (isSingle)
            synchr.pushFrameCommand_single(FrameCommand.take(synchr.currentFrame, action));
        else
            synchr.sendAction(action);
        return true;
    }

    /// <summary>Sends an action whose result a panel waits for, even if it repeats the last one.</summary>
    /// <returns>False if the hero can't perform it now, so that there will be no result.</returns>
    public static bool trySendAction(ProtoC.Action action)
    {
        if (BattleModule.getInstance().getBattle()?.playerControl.getLocalPlayerBattleUnit() is { } hero
            && canAct((ActionType)action.type, hero))
        {
            resendAction(action);
            return true;
        }

        ClassObjectPool<ProtoC.Action>.getInstance().release(action);
        return false;
    }

    public static bool needRetention(byte type) => Array.IndexOf(mulActionTypes, (ActionType)type) >= 0;

    /// <summary>Sends the actions that have waited for multi-player mode.</summary>
    public static void sendMulAction()
    {
        int count = retentionAction.Count;
        for (var i = 0; i < count; i++)
            resendAction(retentionAction[i]);
        retentionAction.Clear();
    }

    /// <summary>Sends an action that had to wait. It has passed the filter before, so it would count as repeated.</summary>
    public static void resendAction(ProtoC.Action action)
    {
        resetFilter();
        sendAction(action);
    }

    /// <summary>Drops the actions that still wait. Sent much later, they could hit another battle, or buy something twice.</summary>
    public static void dropMulAction() => retentionAction.Clear();
}
