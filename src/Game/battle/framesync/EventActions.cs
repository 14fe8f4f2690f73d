public static partial class ProtoC
{
    public partial class Action
    {
        public partial class BODY
        {
            [Record]
            public partial class TriggerEvent
            {
                public Handle eventUnitHandle;
                public bool hasTeam;
            }

            [Record]
            public partial class SelectNpc
            {
                public Handle npcHandle;
                public Handle playerUnitHandle;
                public int triggeredFuncIndex; // the choice in the dialogue
            }

            [Record]
            public partial class FinishTutorial
            {
                public byte flag; // TUTORIAL_FLAG
            }

            [Record]
            public partial class DialogueOp
            {
                public DialogueContext context;
                public DialogueOperation operation;
            }

            [Record]
            public partial class Warning
            {
                public Handle self; // the sleeping unit
                public Handle target; // the hero who came near
                public WarningConditionInfo warningConditionInfo;
            }

            [Record]
            public partial class BuyRandomGoods
            {
                public Handle merchant;
                public int shopID;
                public int goodsID;
                public byte buyCount;
            }

            [Record]
            public partial class StopDialogue
            {
                public DialogueParam param;
                public uint operationID;
            }
        }
    }
}
