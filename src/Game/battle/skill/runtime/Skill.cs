public static partial class ProtoC
{
    /// <summary>A running skill, buff or script.</summary>
    [Record]
    public partial class Skill
    {
        public byte level;
        public byte type; // SKILL_TYPE
        public Handle handle;
        /// <summary>
        /// A slot skill or AI script holds its own handle here, a combine script its parent's
        /// origin if it has a parent, a buff Handle.INVALID.
        /// </summary>
        public Handle originSkill; // the skill that started this chain of scripts
        public ushort originID;
        /// <summary>
        /// Battle time of the first addTime call; 0 means not started, which makes addTime set it
        /// and write the log's head.
        /// </summary>
        public int startTime;
        public int time;
        public SkillUseContext context;
        public bool isForceStop;
        /// <summary>
        /// Multiplies the speed: with SPEED_UNIT at 100,000, an attribute of 50,000 and no
        /// context.speedIncrease give 1.5, so a deltaTime of 20 adds 30 to time.
        /// </summary>
        public bool matchAttackSpeed;
        public bool matchCastSpeed;
        /// <summary>
        /// The first three places must exist before setUnit replaces the user, target or trigger,
        /// because it writes them by index.
        /// </summary>
        public List<Handle> units; // by SKILL_TARGET
        public List<SkillTemplate> templates;
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(SKILL_TYPE.ST_SKILL)] public Skill skill;
            [Case(SKILL_TYPE.ST_BUFF)] public Buff buff;
            [Case(SKILL_TYPE.ST_AI)] public AI ai;
            [Case(SKILL_TYPE.ST_COMBINE)] public Combine combine;

            [Record]
            public partial class Skill
            {
                public ushort id;
                public VInt timeRate;
            }

            [Record]
            public partial class Buff
            {
                public int lifeTime; // -1 for no end
                public int layerCount;
                public Handle ownerID;
                public uint buffID;
            }

            [Record]
            public partial class AI
            {
                public string path;
                /// <summary>
                /// SkillPool.routine runs the script only at 0, the value that addAI sets.
                /// </summary>
                public int priority;
            }

            [Record]
            public partial class Combine
            {
                public string path;
            }
        }
    }

    public enum SKILL_TYPE : byte
    {
        ST_SKILL,
        ST_BUFF,
        ST_AI,
        ST_COMBINE,
        ST_COUNT,
    }
}
