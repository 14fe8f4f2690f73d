using brav.e;
using brav.vrk.battle.logic.framesynchr.command;

namespace game.ui.uidata.dialogue;

/// <summary>Sends the dialogue actions, and opens and closes the dialogue screen when they have run.</summary>
public static partial class DialogueFuncUtils
{
    // Includes the battle id, because frame numbers restart in each battle.
    private static (string? battleID, uint frame) lastDialogueActionFrame;

    /// <summary>Runs an operation without a dialogue.</summary>
    public static void sendDialogueOperation(Battle battle, Handle sender, Handle receiver, DialogueOperation operation)
    {
        if (takeAction(battle, ActionType.AT_DIALOGUE_OP) is not { } action)
            return;
        // A copy, because reusing the pooled action would otherwise overwrite the table's row.
        action.body.dialogueOp = new()
        {
            context = new() { sender = sender, receiver = receiver },
            operation = copyOf(operation),
        };
        FrameCommandUtils.sendAction(action);
    }

    /// <param name="operationID">The chosen operation; 0 just ends the dialogue.</param>
    public static void sendStopDialogueOperation(Battle battle, DialogueParam param, uint operationID)
    {
        if (takeAction(battle, ActionType.AT_STOP_DIALOGUE) is not { } action)
            return;
        action.body.stopDialogue = new() { param = new(), operationID = operationID };
        action.body.stopDialogue.param.Copy(param);
        FrameCommandUtils.sendAction(action);
    }

    /// <summary>Returns the first unit with this table id in the current battle, or null.</summary>
    public static BattleUnit? findTargetUnit(uint unitID) => LocalPlayer.battle?.unitPool.getUnit(unitID);

    private static DialogueOperation copyOf(DialogueOperation operation)
    {
        var buffer = new StreamMessage(1);
        operation.dump(buffer);
        var copy = new DialogueOperation();
        copy.load(buffer);
        return copy;
    }

    /// <summary>Returns null if a dialogue action was already sent in this logic frame.</summary>
    private static ProtoC.Action? takeAction(Battle battle, ActionType type)
    {
        var now = (battle.id, battle.frame.getCurrentFrame());
        if (lastDialogueActionFrame == now)
            return null;
        lastDialogueActionFrame = now;
        return ProtoC.Action.take(type);
    }

    [RegisterEvent(typeof(StartDialogueEvent))]
    public sealed class onStartDialogue : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            UIModule.getInstance().withdraw(UIPaths.DIALOGUE);
            UIModule.getInstance().openOverlay(UIPaths.DIALOGUE, ((StartDialogueEvent)e).param);
        }
    }

    [RegisterEvent(typeof(CloseDialogueOnlyEvent))]
    public sealed class onCloseDialogueOnly : EventHandler
    {
        public override void onEvent(EventBase e) => UIModule.getInstance().withdraw(UIPaths.DIALOGUE);
    }
}
