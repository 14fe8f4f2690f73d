public static partial class ProtoC
{
    /// <summary>What a unit did in the battle, and the latest events in detail.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class StatisticsControl : UnitControlBase
    {
        /// <summary>
        /// The frame in which the current window of infos began. updateLastFrame moves it forward
        /// while the list holds an entry that was read.
        /// </summary>
        public uint lastFrame;
        /// <summary>
        /// Holds the start of the window of moveInfos: the first recorded step two or more frames
        /// later clears the list and sets this to its own frame.
        /// </summary>
        public uint lastMoveFrame; // until when details are kept
        public int damage;
        public int hurt;
        public int heal;
        public int healed;
        public byte deadCount;
        public ushort killCount;
        public ushort reviveCount;
        /// <summary>
        /// In thousandths of the length unit, and only counted for heroes.
        /// </summary>
        public int distance;
        public int score;
        /// <summary>
        /// While this is 0, addMoveInfo stores no details.
        /// </summary>
        public byte moveListenCount;
        /// <summary>
        /// Owns its entries: they come from the object pool, and clearInfo releases them.
        /// </summary>
        public Pool<StatisticsInfo> infos = new();
        public Pool<StatisticsInfo> moveInfos = new();
    }

    [Record]
    public partial class StatisticsInfo
    {
        /// <summary>
        /// Decides which field of body is valid. A field that is not null proves nothing, because
        /// take creates all of them.
        /// </summary>
        public byte type; // STATISTICS_TYPE
        [Body(nameof(type))] public BODY body = new();
        /// <summary>
        /// Null until the first mark; afterwards the list stays with the pooled entry and is
        /// emptied for reuse.
        /// </summary>
        public List<ReadSkillInfo> readSkills;

        public partial class BODY
        {
            /// <summary>
            /// Found in the attacker's list and names the victim, whereas ST_HURT is the same hit
            /// in the victim's list and names the attacker.
            /// </summary>
            [Case(STATISTICS_TYPE.ST_DAMAGE)] public Damage damage;
            [Case(STATISTICS_TYPE.ST_DODGE)] public Dodge dodge;
            [Case(STATISTICS_TYPE.ST_HURT)] public Hurt hurt;
            [Case(STATISTICS_TYPE.ST_MOVE)] public Move move;
            [Case(STATISTICS_TYPE.ST_USESKILL)] public UseSkill useSkill;

            [Record]
            public partial class Damage
            {
                public Handle victim;
                public bool isCrtical;
                public int damage;
                public ushort skillID;
            }

            [Record]
            public partial class Dodge
            {
                public Handle attacker;
            }

            [Record]
            public partial class Hurt
            {
                public Handle attacker;
                public bool isCrtical;
                public int damage;
                public ushort skillID;
            }

            [Record]
            public partial class Move
            {
                public VInt3 fromPos;
                public VInt3 toPos;
            }

            [Record]
            public partial class UseSkill
            {
                public ushort skillID;
                public Handle handle;
            }
        }
    }

    /// <summary>A skill template that has read the event.</summary>
    [Record]
    public partial class ReadSkillInfo
    {
        /// <summary>
        /// Identifies the reader only together with index, so a mark for index 0 of a skill leaves
        /// the event unread for index 1.
        /// </summary>
        public Handle handle;
        public byte index;
    }

    public enum STATISTICS_TYPE : byte
    {
        ST_DAMAGE,
        ST_DODGE,
        ST_HURT,
        ST_MOVE,
        ST_USESKILL,
    }
}
