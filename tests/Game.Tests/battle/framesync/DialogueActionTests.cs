using brav.core;
using brav.vrk.account.e;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.ActionType;
using static ProtoC.DIALOGUE_FUNC_TYPE;

namespace Game.Tests.battle.framesync;

public class DialogueActionTests : FrameFixture
{
    private const uint GREET = 1, FINISH = 2, DIALOGUE = 30, CHEST = 50;
    private const TUTORIAL_FLAG FLAG = TUTORIAL_FLAG.TF_PRIEST_DIALOG;

    public DialogueActionTests()
    {
        Put(new DialogueTriggerInfo { id = MONSTER, operationID = GREET });
        Put(row(GREET, DFT_OPENDIALOGUE, new() { openDialogue = new() { dialogueID = DIALOGUE } }),
            row(FINISH, DFT_FINISH_TUTORIAL, new() { finishTutorial = new() { flag = (byte)FLAG } }));
    }

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(CHEST, UNIT_TYPE.HT_EVENT)];

    [Fact]
    public void A_choice_runs_once_also_after_a_load_during_the_dialogue()
    {
        select(hero.handle, index: 0);
        DialogueParam open = hero.dialogueControl.getCurrentDialogueParam();
        Assert.Equal(DIALOGUE, open.infoID);

        BattleUnit copy = reloaded(hero);
        Assert.Equal(DialogueControl.StopDialogueError.OK, copy.dialogueControl.stopDialogue(open, FINISH));
        Assert.True(copy.asHero().tutorialControl.hasFlag(FLAG));
        Assert.Equal(DialogueControl.StopDialogueError.GeneralError, copy.dialogueControl.stopDialogue(open, FINISH));
    }

    [Fact]
    public void Actions_for_another_unit_or_an_unknown_choice_do_nothing()
    {
        BattleUnit other = spawn(HERO);
        select(other.handle, index: 0);
        select(hero.handle, index: 1);
        select(hero.handle, index: -1);
        var context = new DialogueContext { sender = other.handle, receiver = monster.handle };
        execute(action(AT_DIALOGUE_OP, new() { dialogueOp = new() { context = context, operation = hero.dialogueControl.findOperation(GREET)! } }));

        Assert.All([hero, other], unit => Assert.False(unit.dialogueControl.getCurrentDialogueParam().isValid()));
    }

    [Fact]
    public void A_chest_opens_once()
    {
        int opened = 0;
        EventModule.getInstance().dispatchCenter += e => opened += e is OpenTreasureEvent ? 1 : 0;
        BattleUnit chest = spawn(CHEST);
        for (int i = 0; i < 2; i++)
            execute(action(AT_TRIGGER_EVENT, new() { triggerEvent = new() { eventUnitHandle = chest.handle } }));
        Assert.Equal(1, opened);
    }

    [Fact]
    public void Flags_beyond_the_mask_do_not_wrap_around_to_the_first_steps()
    {
        long mask = TutorialControl.setTutorialMask(TUTORIAL_FLAG.TF_SK24, 0);
        Assert.False(TutorialControl.checkTutorialMask(TUTORIAL_FLAG.TF_EQUIP_WEAPON, mask));
    }

    private static DialogueOperationInfo row(uint id, DIALOGUE_FUNC_TYPE type, DialogueOperation.BODY body) =>
        new() { id = id, details = [new DialogueOperation { conditions = [], type = (byte)type, body = body }] };

    private void select(Handle player, int index) => execute(action(AT_SELECT_NPC,
        new() { selectNpc = new() { npcHandle = monster.handle, playerUnitHandle = player, triggeredFuncIndex = index } }));
}
