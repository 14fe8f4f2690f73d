public static partial class ProtoC
{
    /// <summary>What must be done before a unit on the map wakes up.</summary>
    [Record]
    public partial class WarningConditionInfo
    {
        [RowOf<UnitInfo>] public uint id;
        public string combinePath; // runs when a hero touches the sleeping unit
        /// <summary>
        /// The owner sleeps while any of these fails. Order matters: the first that fails is the
        /// one reported to screens. An empty list keeps nothing asleep.
        /// </summary>
        public List<WarningCondition> conditions;
    }

    [Record]
    public partial class WarningCondition
    {
        [NamedBy<WARNING_COND_TYPE>] public byte type;
        /// <summary>
        /// Read by the kill-all test alone. With 3, a monster exactly 3 cells away still counts;
        /// one without a cell doesn't.
        /// </summary>
        public int conditionRange; // in cells; 0 for the whole battle
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(WARNING_COND_TYPE.KILLALL)] public KillAll killAll;
            [Case(WARNING_COND_TYPE.KILLBOSS)] public KillBoss killBoss;
            [Case(WARNING_COND_TYPE.LASTFLOOR)] public LastFloor lastFloor;
            [Case(WARNING_COND_TYPE.FINISHTUTORIAL)] public FinishTutorial finishTutorial;

            [Record]
            public partial class KillAll;

            [Record]
            public partial class KillBoss
            {
                /// <summary>
                /// The condition also holds if this boss was never in the battle, since the test
                /// only looks for a living one.
                /// </summary>
                [RowOf<UnitInfo>] public uint bossID;
            }

            [Record]
            public partial class LastFloor;

            [Record]
            public partial class FinishTutorial
            {
                public byte flag;
            }
        }
    }

    public enum WARNING_COND_TYPE : byte
    {
        /// <summary>
        /// Passes as met, like any type that checkCondition doesn't list.
        /// </summary>
        NONE,
        KILLALL,
        KILLBOSS,
        /// <summary>
        /// Never met, so its owner stays asleep.
        /// </summary>
        LASTFLOOR,
        FINISHTUTORIAL,
    }
}
