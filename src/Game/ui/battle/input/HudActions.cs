using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.item.command;

namespace game.ui.uidata.battle;

/// <summary>Builds and sends the battle actions for touches on the HUD.</summary>
internal static class HudActions
{
    /// <summary>Takes ownership of the action. Nothing is sent during a replay.</summary>
    public static void send(ProtoC.Action action)
    {
        if (LocalPlayer.isWatchingReplay || !FrameCommandUtils.sendAction(action))
            ClassObjectPool<ProtoC.Action>.getInstance().release(action);
    }

    /// <summary>Sends an action whose result a panel waits for. If the hero can't act now, says so and returns false.</summary>
    public static bool request(ProtoC.Action action) =>
        FrameCommandUtils.trySendAction(action) || Toast.refuse(CommonStringTable.ErrorCantAct, ToastLocation.Mid);

    /// <summary>Picks up with a server request in the camp, and with a battle action elsewhere.</summary>
    public static void pickItems(Battle battle, ReadOnlySpan<Handle> items, bool isCheckQuality)
    {
        if (battle.floor.isLobby())
        {
            Requests.send(new StartPickMultiItemCommand(buildLobbyPickItemUuidList(battle, items)));
            return;
        }

        var action = ProtoC.Action.take(ActionType.AT_PICK_ITEM);
        var body = action.body.pickItem ??= new();
        body.itemUnitList = [.. items];
        body.isCheckQuality = isCheckQuality;
        send(action);
    }

    public static void warning(BattleUnit gate, BattleUnit hero, WarningConditionInfo info)
    {
        var action = ProtoC.Action.take(ActionType.AT_WARNING);
        // Copied, because reusing the pooled action would overwrite the table's row.
        var copy = new WarningConditionInfo();
        CloneHelper.Copy(copy, info);
        action.body.warning = new() { self = gate.handle, target = hero.handle, warningConditionInfo = copy };
        send(action);
    }

    public static void reviveFriend(Handle friend)
    {
        var action = ProtoC.Action.take(ActionType.AT_REVIVE_FRIEND);
        (action.body.reviveFriend ??= new()).friendHandle = friend;
        send(action);
    }

    public static void selectNpc(Handle npc, Handle hero, int operationIndex)
    {
        var action = ProtoC.Action.take(ActionType.AT_SELECT_NPC);
        var body = action.body.selectNpc ??= new();
        body.npcHandle = npc;
        body.playerUnitHandle = hero;
        body.triggeredFuncIndex = operationIndex;
        send(action);
    }

    public static void selectCurse(Handle altar, byte index)
    {
        var action = ProtoC.Action.take(ActionType.AT_SELECT_CURSE);
        var body = action.body.selectCurseOption ??= new();
        body.altar = altar;
        body.index = index;
        send(action);
    }

    public static void pickChoose(Handle hero, Handle item, bool isGiveUp)
    {
        var action = ProtoC.Action.take(ActionType.AT_PICK_CHOOSE);
        var body = action.body.pickChoose ??= new();
        body.unitHandle = hero;
        body.itemUnitHandle = item;
        body.isGiveUp = isGiveUp;
        send(action);
    }

    /// <summary>Returns a new list each time, because the command keeps it while it waits in its queue.</summary>
    private static List<string> buildLobbyPickItemUuidList(Battle battle, ReadOnlySpan<Handle> handles)
    {
        var uuids = new List<string>();
        foreach (var handle in handles)
            if (battle.unitPool.findActiveObject(handle) is { } unit && unit.isItem())
                uuids.Add(unit.asItem().item.getUuid());
        return uuids;
    }
}
