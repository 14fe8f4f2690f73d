using game.ui.uidata.etc;
using static ProtoC.UNIT_ACTION_CHANNEL_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// Talking to people, and the tutorial. An action only ever acts for its sender's hero, whichever unit its body names.
public static partial class Cmd_Frame
{
    /// <summary>Scales a short distance up before it is normalised, to keep its precision.</summary>
    private const int FACING_SCALE = 10;

    public static void onSelectNpc(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.SelectNpc selection = action.body.selectNpc;
        if (findHero(battle, action.PlayerID) is not { } hero || hero.handle != selection.playerUnitHandle)
            return;
        if (battle.unitPool.findActiveObject(selection.npcHandle) is not { } npc)
        {
            debuger.log("NPC不存在!");
            return;
        }

        if (npc.ability?.getForbidAbility(FORBID_ABILITY_TYPE.FAT_ROTATE) == 0)
            npc.location.moveDirection = npc.location.forward = ((hero.location.position - npc.location.position) * FACING_SCALE).normalized;
        if (findTriggeredOperation(npc, selection.triggeredFuncIndex) is not { } operation)
            return;

        if ((DIALOGUE_FUNC_TYPE)operation.type == DIALOGUE_FUNC_TYPE.DFT_OPENDIALOGUE)
        {
            using var _ = Pooled.take(out ActionUseContext context);
            context.setIdle();
            hero.action.forceSetAction(UACT_ALL, context, byTemplate: false, originator: null);
            context.setDialog(hero.handle);
            npc.action.forceSetAction(UACT_ALL, context, byTemplate: false, originator: null);
        }
        executeDialogueOperation(hero, npc.handle, operation);
    }

    public static void onDialogueOp(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.DialogueOp request = action.body.dialogueOp;
        if (findHero(battle, action.PlayerID) is { } hero && hero.handle == request.context.sender)
            executeDialogueOperation(hero, request.context.receiver, request.operation);
    }

    public static void onStopDialogue(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        var result = hero.dialogueControl.stopDialogue(action.body.stopDialogue.param, action.body.stopDialogue.operationID);
        if (result == DialogueControl.StopDialogueError.ConditionError && hero.shouldSaveDB())
            ToastModule.getInstance().show(StringTable.getText("不满足条件"), ToastLocation.Mid, ToastLength.Short);
    }

    public static void onFinishTutorial(Battle battle, uint frame, ProtoC.Action action) =>
        findHero(battle, action.PlayerID)?.asHero().tutorialControl.setFlag((TUTORIAL_FLAG)action.body.finishTutorial.flag);

    /// <summary>Has one unit cast the script of a dialogue on another.</summary>
    public static void doDialogueSkill(Battle battle, Handle senderHandler, Handle receiverHandler, uint dialogueSkillID)
    {
        if (DialogueSkillInfoReader.getInstance().getItem(dialogueSkillID) is { } info)
            runCombine(battle, senderHandler, receiverHandler, info.skillcombinePath);
    }

    private static void runCombine(Battle battle, Handle casterHandle, Handle targetHandle, string path)
    {
        if (battle.unitPool.findActiveObject(casterHandle) is not { } caster || battle.unitPool.findActiveObject(targetHandle) is not { } target)
            return;

        using var _ = Pooled.take(out SkillUseContext context);
        context.setTarget(caster, target, trigger: null);
        caster.skill.useSkillCombine(path, context, currentSkill: null, level: 1);
    }

    private static DialogueOperation? findTriggeredOperation(BattleUnit npc, int index) =>
        DialogueTriggerInfoReader.getInstance().getItem(npc.id) is { } trigger
            ? DialogueOperationInfoReader.getInstance().getItem(trigger.operationID)?.details.ElementAtOrDefault(index)
            : null;

    private static void executeDialogueOperation(BattleUnit hero, Handle receiver, DialogueOperation operation)
    {
        DialogueControl dialogue = hero.dialogueControl;
        dialogue.funcUseContext.sender = hero.handle;
        dialogue.funcUseContext.receiver = receiver;
        dialogue.executeOperation(operation);
    }
}
