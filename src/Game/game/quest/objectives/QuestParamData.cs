public static partial class ProtoC
{
    /// <summary>The state that a condition keeps between events.</summary>
    [Record]
    public partial class QuestParamData
    {
        public ushort type; // QuestParamType
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(QuestParamType.QPT_HERO_NOHURT)] public NoHurt noHurt;
            [Case(QuestParamType.QPT_DATA_INIT)] public DataInit dataInit;

            [Record]
            public partial class NoHurt
            {
                public PyxoArray<Handle> targetList; // monsters hit since the hero was last hurt
                public PyxoArray<Handle> ignoreList; // monsters hit before that
            }

            [Record]
            public partial class DataInit
            {
                public int value; // the total from which counting starts
            }
        }
    }
}
