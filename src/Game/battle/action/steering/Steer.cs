using static ProtoC.TEMPLATE_RUNNER_DIRECTION_TYPE;

public static partial class ProtoC
{
    /// <summary>
    /// Where a movement template takes its units. All runs of the template share it; the state of a run is in
    /// <see cref="SteerData"/>. Distances are in thousandths of a map unit.
    /// </summary>
    [Record]
    public partial class Steer
    {
        public byte type; // TEMPLATE_RUNNER_DIRECTION_TYPE
        public bool synchroForward; // turns the unit to face the way it has moved
        [Body(nameof(type))] public BODY body = new() { target = new() };

        public TEMPLATE_RUNNER_DIRECTION_TYPE kind => (TEMPLATE_RUNNER_DIRECTION_TYPE)type;

        public partial class BODY
        {
            [Case(TRDT_TARGET)] public Target target;
            [Case(TRDT_FOLLOW_TARGET)] public FollowTarget followTarget;
            [Case(TRDT_DIRECTION)] public Direction direction;
            [Case(TRDT_BIND_TARGET)] public BindTarget bindTarget;
            [Case(TRDT_CIRCLE)] public Circle circle;
            [Case(TRDT_DIRECTION_TO_UNIT)] public DirectionToUnit directionToUnit;
            [Case(TRDT_AI_HUNT)] public Hunt hunt;
            [Case(TRDT_BORN_POSITION)] public BornPosition bornPosition;
            [Case(TRDT_AREA)] public Area area;
            [Case(TRDT_UNIT_DIRECTION)] public UnitDirection unitDirection;
            [Case(TRDT_FOLLOW_TARGET_DELAY_STEP)] public FollowTargetDelayStep followTargetDelayStep;
            [Case(TRDT_BIND_DIRECTION)] public BindDirection bindDirection;
            [Case(TRDT_VERTICAL_DIRECTION)] public VerticalDirection verticalDirection;

            /// <summary>Heads for the place where the target stood on entry, plus a random offset.</summary>
            [Record]
            public partial class Target
            {
                [NamedBy<SKILL_TARGET>] public int targetID;
                public Interval randomX = new();
                public Interval randomY = new();
            }

            /// <summary>Homes in on the target.</summary>
            [Record]
            public partial class FollowTarget
            {
                [NamedBy<SKILL_TARGET>] public int targetID;
                public bool autoStop; // stops for good once the target is lost
            }

            /// <summary>Goes straight ahead, after a random turn in degrees.</summary>
            [Record]
            public partial class Direction
            {
                public Interval randomRange = new();
            }

            /// <summary>Repeats every displacement of the target.</summary>
            [Record]
            public partial class BindTarget
            {
                [NamedBy<SKILL_TARGET>] public int targetID;
            }

            /// <summary>Orbits the target at the distance that the unit has on entry.</summary>
            [Record]
            public partial class Circle
            {
                public const byte CLOCKWISE = 0;
                public const byte RANDOM = 2;

                [NamedBy<SKILL_TARGET>] public int targetID;
                public int lapTime; // milliseconds
                public byte circleType; // any other value than the two above is counter-clockwise
                public int radiusChange; // has no effect
            }

            /// <summary>Doesn't move the unit by itself.</summary>
            [Record]
            public partial class DirectionToUnit
            {
                [NamedBy<SKILL_TARGET>] public int targetID;
            }

            /// <summary>Walks along a path until the target is within the two distances.</summary>
            [Record]
            public partial class Hunt
            {
                public int minDistance;
                public int maxDistance;
                [NamedBy<SKILL_TARGET>] public int skillTarget;
            }

            /// <summary>Walks home along a path.</summary>
            [Record]
            public partial class BornPosition;

            /// <summary>Heads for the centre, or a random cell, of a trigger area.</summary>
            [Record]
            public partial class Area
            {
                public int areaID;
                public bool randomPosition;
            }

            /// <summary>Goes the way that the target faced on entry.</summary>
            [Record]
            public partial class UnitDirection
            {
                [NamedBy<SKILL_TARGET>] public int targetID;
            }

            /// <summary>Trails the target by a number of its moves.</summary>
            [Record]
            public partial class FollowTargetDelayStep
            {
                [NamedBy<SKILL_TARGET>] public int targetID;
                public byte step;
            }

            /// <summary>Turns whenever the target turns.</summary>
            [Record]
            public partial class BindDirection
            {
                [NamedBy<SKILL_TARGET>] public int targetID;
            }

            [Record]
            public partial class VerticalDirection
            {
                public int direction; // positive rises, negative descends
            }
        }
    }

    public enum TEMPLATE_RUNNER_DIRECTION_TYPE : byte
    {
        TRDT_TARGET,
        TRDT_FOLLOW_TARGET,
        TRDT_DIRECTION,
        TRDT_BIND_TARGET,
        TRDT_CIRCLE,
        TRDT_DIRECTION_TO_UNIT,
        TRDT_AI_HUNT,
        TRDT_BORN_POSITION,
        TRDT_AREA,
        TRDT_UNIT_DIRECTION,
        TRDT_FOLLOW_TARGET_DELAY_STEP,
        TRDT_BIND_DIRECTION,
        TRDT_VERTICAL_DIRECTION,
    }
}
