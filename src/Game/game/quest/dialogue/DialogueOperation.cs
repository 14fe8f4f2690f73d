public static partial class ProtoC
{
    /// <summary>The effect of a choice in a dialogue.</summary>
    [Record]
    public partial class DialogueOperation
    {
        /// <summary>
        /// These belong to one entry of DialogueOperationInfo.details, where the first entry whose
        /// conditions hold wins, so an entry with loose conditions hides stricter ones placed after
        /// it.
        /// </summary>
        public List<ConditionDetail> conditions;
        [NamedBy<DIALOGUE_FUNC_TYPE>] public byte type;
        /// <summary>
        /// The type selects the one BODY member that carries the data: type 4 is DFT_TELEPORT, so
        /// teleport is the member to read. Set the type and its member together, or the two
        /// disagree.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            /// <summary>
            /// Each enum value except DFT_COUNT has one case here. A new operation needs both a
            /// value and a case with its own record, even if that is as empty as None.
            /// </summary>
            [Case(DIALOGUE_FUNC_TYPE.DFT_NONE)] public None none;
            [Case(DIALOGUE_FUNC_TYPE.DFT_OPENBAG)] public OpenBag openBag;
            [Case(DIALOGUE_FUNC_TYPE.DFT_OPENDIALOGUE)] public OpenDialogue openDialogue;
            [Case(DIALOGUE_FUNC_TYPE.DFT_RESETATTR)] public ResetAttr resetAttr;
            [Case(DIALOGUE_FUNC_TYPE.DFT_TELEPORT)] public Teleport teleport;
            [Case(DIALOGUE_FUNC_TYPE.DFT_OPENUI)] public OpenUI openUI;
            [Case(DIALOGUE_FUNC_TYPE.DFT_FINISH_TUTORIAL)] public FinishTutorial finishTutorial;
            [Case(DIALOGUE_FUNC_TYPE.DFT_USE_COMBINE)] public UseCombine useCombine;
            [Case(DIALOGUE_FUNC_TYPE.DFT_FASHION)] public Fashion fashion;
            [Case(DIALOGUE_FUNC_TYPE.DFT_FURNACE)] public Furnace furnace;
            [Case(DIALOGUE_FUNC_TYPE.DFT_MOKUAI)] public OpenMokuai openMokuai;
            [Case(DIALOGUE_FUNC_TYPE.DFT_DIALOGUE_TUTORIAL)] public DialogueTutorial dialogueTutorial;
            [Case(DIALOGUE_FUNC_TYPE.DFT_OPENACTIVITY)] public OpenActivity openActivity;
            [Case(DIALOGUE_FUNC_TYPE.DFT_TAKE_CURSEBOTTLE)] public TakeCurseBottle takeCurseBottle;

            [Record]
            public partial class None;

            [Record]
            public partial class OpenBag
            {
                public byte detailType;
                [RowOf<ShopInfo>] public List<uint> shopIDList;
            }

            [Record]
            public partial class OpenDialogue
            {
                /// <summary>
                /// The same kind of id that DialogueParam.setDialogue takes, where 0 stands for no
                /// dialogue.
                /// </summary>
                [RowOf<DialogueInfo>] public uint dialogueID;
            }

            [Record]
            public partial class ResetAttr;

            [Record]
            public partial class Teleport
            {
                [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;
                public uint floor;
            }

            [Record]
            public partial class OpenUI
            {
                public string uiName;
            }

            [Record]
            public partial class FinishTutorial
            {
                public byte flag;
            }

            [Record]
            public partial class UseCombine
            {
                [RowOf<DialogueSkillInfo>] public uint dialogueSkillID;
            }

            [Record]
            public partial class Fashion;

            [Record]
            public partial class Furnace
            {
                public byte detailType;
                [RowOf<UnitInfo>] public uint unitID;
            }

            [Record]
            public partial class OpenMokuai
            {
                /// <summary>
                /// Separate from the type of the operation, which has already selected this case.
                /// </summary>
                public byte type;
                [RowOf<UnitInfo>] public uint unitID;
            }

            [Record]
            public partial class DialogueTutorial
            {
                /// <summary>
                /// Together with index this has the form of the arguments of
                /// DialogueParam.setTutorial: a menu row and a choice in it.
                /// </summary>
                [RowOf<DialogueFuncInfo>] public uint funcID;
                public int index;
            }

            [Record]
            public partial class OpenActivity
            {
                public byte classify;
            }

            [Record]
            public partial class TakeCurseBottle
            {
                [RowOf<ItemInfo>] public uint id;
            }
        }
    }

    /// <summary>
    /// The values follow from the order, starting at 0, and DialogueOperation holds them as a byte.
    /// Inserting or moving a name would make existing types select another case, so new ones go
    /// just before DFT_COUNT.
    /// </summary>
    public enum DIALOGUE_FUNC_TYPE : byte
    {
        DFT_NONE,
        DFT_OPENBAG,
        DFT_OPENDIALOGUE,
        DFT_RESETATTR,
        DFT_TELEPORT,
        DFT_OPENUI,
        DFT_FINISH_TUTORIAL,
        DFT_USE_COMBINE,
        DFT_FASHION,
        DFT_FURNACE,
        DFT_MOKUAI,
        DFT_DIALOGUE_TUTORIAL,
        DFT_OPENACTIVITY,
        DFT_TAKE_CURSEBOTTLE,
        /// <summary>
        /// Equals 14, the number of types above it, and has no case in BODY.
        /// </summary>
        DFT_COUNT,
    }
}
