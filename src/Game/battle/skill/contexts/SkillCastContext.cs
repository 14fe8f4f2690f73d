public static partial class ProtoC
{
    /// <summary>Where a skill is aimed.</summary>
    [Record]
    public partial class SkillCastContext
    {
        /// <summary>
        /// The setters of the body return this value, and the caller has to store it, or the old
        /// member stays selected.
        /// </summary>
        public byte type; // SKILL_CAST_TYPE
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            /// <summary>
            /// Members stay filled after the aim changes, so a member that isn't null may hold an
            /// old aim. Go by the type.
            /// </summary>
            [Case(SKILL_CAST_TYPE.SCT_DIRECTION)] public Direction SKillCastDirection;
            [Case(SKILL_CAST_TYPE.SCT_POSITION)] public Position SKillCastPosition;
            [Case(SKILL_CAST_TYPE.SCT_TARGET)] public Target SKillCastTarget;
            [Case(SKILL_CAST_TYPE.SCT_SELF)] public Self SKillCastSelf;

            [Record]
            public partial class Direction
            {
                public VInt3 direction;
            }

            [Record]
            public partial class Position
            {
                public VInt3 position;
            }

            [Record]
            public partial class Target
            {
                public Handle handle;
            }

            [Record]
            public partial class Self
            {
                public Handle handle;
            }
        }
    }

    /// <summary>
    /// Skill data holds these numbers too, as SkillCaster casts a skill's cast type to this enum,
    /// so the order has to stay.
    /// </summary>
    public enum SKILL_CAST_TYPE : byte
    {
        SCT_DIRECTION,
        SCT_POSITION,
        SCT_TARGET,
        SCT_SELF,
    }
}
