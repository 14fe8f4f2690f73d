/*
 * Holds what one run of a movement template has to remember, next to the shared settings in Steer.
 * The type byte tells which member of BODY is in use, and there is one member for each value of
 * TEMPLATE_RUNNER_DIRECTION_TYPE. Call reset before a run touches the body, because the members
 * start as null and are created there on first use. Several kinds keep no state and have an empty
 * record.
 */
using static ProtoC.TEMPLATE_RUNNER_DIRECTION_TYPE;

public static partial class ProtoC
{
    /// <summary>What a way of steering remembers between frames.</summary>
    [Record]
    public partial class SteerData
    {
        public byte type; // TEMPLATE_RUNNER_DIRECTION_TYPE
        /// <summary>
        /// reset doesn't touch this, so it keeps the former run's value until it is written again.
        /// </summary>
        public bool synchroForward;
        /// <summary>
        /// Members made for former types stay in place, so more than one can be non-null. After
        /// reset(4) and then reset(0), circle and target both exist, but only target belongs to the
        /// current run.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        /// <summary>Prepares the record for a new run. Members are reused, so that starting a skill allocates nothing.</summary>
        public void reset(byte type)
        {
            this.type = type;
            // Creates a member only if it is null, and clears the values in it that a former run
            // could have left. A type outside the enum matches no case and creates nothing.
            switch ((TEMPLATE_RUNNER_DIRECTION_TYPE)type)
            {
                case TRDT_TARGET: body.target ??= new(); break;
                case TRDT_FOLLOW_TARGET: body.followTarget ??= new(); break;
                case TRDT_DIRECTION: body.direction ??= new(); break;
                case TRDT_BIND_TARGET: (body.bindTarget ??= new()).pos = VInt3.zero; break;
                case TRDT_CIRCLE: (body.circle ??= new()).clockWise = true; break;
                case TRDT_DIRECTION_TO_UNIT: body.directionToUnit ??= new(); break;
                case TRDT_AI_HUNT: body.hunt ??= new(); break;
                case TRDT_BORN_POSITION: body.bornPosition ??= new(); break;
                case TRDT_AREA: (body.area ??= new()).pos = VInt3.zero; break;
                case TRDT_UNIT_DIRECTION: body.unitDirection ??= new(); break;
                // Clear keeps the list's capacity, so a later run can refill it without growing
                // the array.
                case TRDT_FOLLOW_TARGET_DELAY_STEP: (body.followTargetDelayStep ??= new()).positionList.Clear(); break;
                case TRDT_BIND_DIRECTION: (body.bindDirection ??= new()).direction = VInt3.zero; break;
                case TRDT_VERTICAL_DIRECTION: body.verticalDirection ??= new(); break;
            }
        }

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

            [Record]
            public partial class Target;

            [Record]
            public partial class FollowTarget;

            [Record]
            public partial class Direction;

            [Record]
            public partial class BindTarget
            {
                public VInt3 pos;
            }

            [Record]
            public partial class Circle
            {
                /// <summary>
                /// Starts as true on each reset, so a run that turns the other way must set it
                /// afterwards.
                /// </summary>
                public bool clockWise;
            }

            [Record]
            public partial class DirectionToUnit;

            [Record]
            public partial class Hunt;

            [Record]
            public partial class BornPosition;

            [Record]
            public partial class Area
            {
                public VInt3 pos;
            }

            [Record]
            public partial class UnitDirection;

            [Record]
            public partial class FollowTargetDelayStep
            {
                public List<VInt3> positionList = []; // oldest first
            }

            [Record]
            public partial class BindDirection
            {
                public VInt3 direction;
            }

            [Record]
            public partial class VerticalDirection
            {
                public int direction;
            }
        }
    }
}
