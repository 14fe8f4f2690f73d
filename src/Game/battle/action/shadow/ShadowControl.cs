public static partial class ProtoC
{
    /// <summary>Repeats what a hero did a few frames ago.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class ShadowControl : UnitControlBase
    {
        public Handle owner = Handle.INVALID;
        public bool active;
        public VInt3 locationOffset;
        public byte frameLater;
        /// <summary>
        /// Non-zero makes ShadowRecorder skip this shadow for SAT_MOVE and SAT_STOP_MOVE.
        /// </summary>
        public byte forbidFollowReference;
        /// <summary>
        /// Non-zero does the same for the types that isForbidden doesn't name, such as skill use,
        /// skill stops and changes of skill direction. SAT_TRY_REVIVE gets past both flags.
        /// </summary>
        public byte forbidSkillReference;
        public byte index;
        public Handle skill;
        public Pool<ShadowFrameData> dataList = new(); // the ring of recorded frames

        public override bool isEnabled() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_SHADOW;
    }

    [Record]
    public partial class ShadowFrameData
    {
        public BattleUnit unit; // never in the battle; holds what the hero wore and where it stood
        public List<ShadowAction> actionList;
    }

    [Record]
    public partial class ShadowAction
    {
        /// <summary>
        /// Selects the member of body that counts. SAT_MOVE, SAT_STOP_MOVE and SAT_TRY_REVIVE have
        /// no case there, so such an action carries nothing but this number.
        /// </summary>
        public int type; // SHADOW_ACTION_TYPE
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(SHADOW_ACTION_TYPE.SAT_USE_SKILL)] public UseSkill useSkill;
            [Case(SHADOW_ACTION_TYPE.SAT_STOP_SKILL)] public Stopkill stopSkill;
            [Case(SHADOW_ACTION_TYPE.SAT_USE_ITEM)] public UseItem useItem;
            [Case(SHADOW_ACTION_TYPE.SAT_SET_SKILL_DIRECTION)] public SetSkillDirection setSkillDirection;

            [Record]
            public partial class UseSkill
            {
                public ushort skillID;
                public byte level;
                /// <summary>
                /// Filled by copying the hero's context and then putting the shadow's handle in
                /// originator, so two shadows can't share one instance.
                /// </summary>
                public SkillUseContext context;
            }

            [Record]
            public partial class Stopkill
            {
                public string breaktemplatePath;
                public ushort skillID;
            }

            [Record]
            public partial class UseItem
            {
                public Item item;
            }

            [Record]
            public partial class SetSkillDirection
            {
                public VInt3 direction;
            }
        }
    }

    public enum SHADOW_ACTION_TYPE : int
    {
        /// <summary>
        /// The number is stored in ShadowAction.type and picks the body case, so an entry inserted
        /// in the middle would shift the meaning of the numbers after it.
        /// </summary>
        SAT_USE_SKILL,
        SAT_STOP_SKILL,
        SAT_USE_ITEM,
        SAT_SET_SKILL_DIRECTION,
        SAT_MOVE,
        SAT_STOP_MOVE,
        SAT_TRY_REVIVE,
        SAT_COUNT,
    }
}
