public static partial class ProtoC
{
    /// <summary>A battle with everything in it. Its record is the battle's save.</summary>
    [Record]
    public partial class Battle : ControlOwner_Proto
    {
        public FrameSynchr frame;
        public string id;
        public byte randomEventCount;
        public List<VInt3> entrancePosList;
        public UnitPool unitPool;
        public SkillPool skillPool;
        public ActionPool actionPool;
        public TriggerAreaControl trrigerAreaControl;
        public BattleShopControl battleShopControl;
        /// <summary>
        /// replaceRandomGenerator swaps this for a temporary generator and restoreRandomGenerator
        /// puts the first one back, so read the field for each draw instead of keeping a reference.
        /// </summary>
        public RandomGenerator randomGenerator;
        public BattlePlayerControl playerControl;
        public FloorControl floor;
        public AutoPickItemControl autoPickItem;
        public BattleTeamControl team;
        public bool aiWorkingFlag = true;
        public BattlePhaseControl phaseControl;
        public BattleContinueControl continueControl;
        public MPlayerRaidControl mplayerRaidControl;
        /// <summary>
        /// Must be set before the battle's controls open, because BattleContinueControl.open reads
        /// the carried hit points from it.
        /// </summary>
        public BattleBuildParam battleBuildParam;
        public SaveTail tail;
    }
}
