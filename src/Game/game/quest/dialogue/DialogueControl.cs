using brav.e;
using brav.vrk.battle.logic.command;
using brav.vrk.battle.logic.framesynchr.command;
using game.ui.uidata.etc;
using static ProtoC.DIALOGUE_FUNC_TYPE;

public static partial class ProtoC
{
    /// <summary>
    /// The dialogues that a hero has open. They start and end on every peer in the same frame; only the hero's own client
    /// raises the events that open screens.
    /// </summary>
    [RegisterControl(typeof(BattleUnit))]
    public partial class DialogueControl : UnitControlBase
    {
        public enum StopDialogueError
        {
            OK,
            ConditionError,
            GeneralError,
        }

        /// <summary>The operation that takes a new player to the camp for the first time.</summary>
        [RowOf<DialogueOperationInfo>] private const uint FIRST_LOBBY_OPERATION = 235;

        private readonly DialogueParam m_curr_dialogue = new() { index = DialogueParam.NO_OPTION };
        private readonly List<DialogueParam> m_active_dialogues = [];

        /// <summary>The dialogue's sender and receiver; set it before executing an operation.</summary>
        public readonly DialogueContext funcUseContext = new() { sender = Handle.INVALID, receiver = Handle.INVALID };

        /// <summary>The dialogue that was started last; invalid after any stop.</summary>
        public DialogueParam getCurrentDialogueParam() => m_curr_dialogue;

        public void startDialogue(uint dialogueID)
        {
            DialogueParam param = ClassObjectPool<DialogueParam>.getInstance().get();
            param.setDialogue(dialogueID);
            start(param);
        }

        /// <summary>Opens a menu without any lines and points at one of its options.</summary>
        public void startTutorial(uint funcID, int index)
        {
            DialogueParam param = ClassObjectPool<DialogueParam>.getInstance().get();
            param.setTutorial(funcID, index);
            start(param);
        }

        /// <summary>
        /// Ends a dialogue, with those that it has replaced on the screen, and executes the chosen operation, if that is not 0.
        /// </summary>
        public StopDialogueError stopDialogue(DialogueParam param, uint operationID)
        {
            int index = findActiveDialogue(param);
            if (index < 0)
                return StopDialogueError.GeneralError;

            // An answer to an earlier dialogue leaves the one that has replaced it on the screen.
            if (index == m_active_dialogues.Count - 1 && getOwner().shouldSaveDB())
                EventModule.getInstance().dispatchEvent(CloseDialogueOnlyEvent.Instance);
            for (; index >= 0; index--)
            {
                ClassObjectPool<DialogueParam>.getInstance().release(m_active_dialogues[index]);
                m_active_dialogues.RemoveAt(index);
            }

            StopDialogueError result = operationID == 0 ? StopDialogueError.OK : executeChosen(operationID);
            m_curr_dialogue.invalid();
            return result;
        }

        /// <summary>Returns the first operation of a row whose conditions hold for the owner, or null.</summary>
        public DialogueOperation? findOperation(uint operationID) => findOperationIndex(operationID) is >= 0 and var index
            ? DialogueOperationInfoReader.getInstance().getItem(operationID)!.details[index]
            : null;

        /// <summary>Returns the index of that operation in its row, or -1.</summary>
        public int findOperationIndex(uint operationID)
        {
            List<DialogueOperation>? operations = DialogueOperationInfoReader.getInstance().getItem(operationID)?.details;
            for (int i = 0; i < operations?.Count; i++)
                if (getOwner().conditionControl.checkCondition(operations[i].conditions))
                    return i;
            return -1;
        }

        public void executeOperation(DialogueOperation operation)
        {
            DialogueOperation.BODY body = operation.body;
            switch ((DIALOGUE_FUNC_TYPE)operation.type)
            {
                case DFT_NONE:
                    break;
                case DFT_OPENDIALOGUE:
                    startDialogue(body.openDialogue.dialogueID);
                    break;
                case DFT_DIALOGUE_TUTORIAL:
                    startTutorial(body.dialogueTutorial.funcID, body.dialogueTutorial.index);
                    break;
                case DFT_FINISH_TUTORIAL:
                    getOwner().asHero().tutorialControl.setFlag((TUTORIAL_FLAG)body.finishTutorial.flag);
                    break;
                case DFT_USE_COMBINE:
                    Cmd_Frame.doDialogueSkill(
                        getOwner().getBattle(), funcUseContext.sender, funcUseContext.receiver, body.useCombine.dialogueSkillID);
                    break;
                default:
                    passToScreens(operation);
                    break;
            }
        }

        public override void close()
        {
            funcUseContext.sender = funcUseContext.receiver = Handle.INVALID;
            m_curr_dialogue.invalid();
            m_active_dialogues.Clear();
        }

        private void start(DialogueParam param)
        {
            if (findActiveDialogue(param) >= 0)
            {
                ClassObjectPool<DialogueParam>.getInstance().release(param);
                return;
            }

            m_curr_dialogue.Copy(param);
            m_active_dialogues.Add(param);
            if (getOwner().shouldSaveDB())
                EventModule.raise<StartDialogueEvent>(e => e.param = param);
        }

        private int findActiveDialogue(DialogueParam param) => m_active_dialogues.FindLastIndex(active => active == param);

        private StopDialogueError executeChosen(uint operationID)
        {
            DialogueOperation? operation = findOperation(operationID);
            if (operationID == FIRST_LOBBY_OPERATION && getOwner().shouldSaveDB())
                CommandModule.getInstance().addCommand(ReportDelayDataUtils.FirstEnterLobbyReq());
            if (operation == null)
                return StopDialogueError.ConditionError;

            executeOperation(operation);
            return StopDialogueError.OK;
        }

        private void passToScreens(DialogueOperation operation)
        {
            if (!getOwner().shouldSaveDB())
                return;
            DialogueOperationEvent e = DialogueOperationEvent.Instance;
            e.context = funcUseContext;
            e.operation = operation;
            EventModule.getInstance().dispatchEvent(e);
        }
    }
}
