public static partial class ProtoC
{
    /// <summary>What a way of steering remembers between frames.</summary>
    [Record]
    public partial class SteerData
    {
        /// <summary>
        /// Holds the Case number of the member of body that is in use, from 0 to 12. With 3, for
        /// example, that is bindTarget.
        /// </summary>
        public byte type;
        public bool synchroForward;
        /// <summary>
        /// Read together with type: a new type needs the matching member to be present before its
        /// values are used.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            /// <summary>
            /// The numbers tie each member to a value of type, so changing one makes existing
            /// values select another record. The records for 0, 1, 2, 5, 6, 7 and 9 have no fields,
            /// so for these only type and synchroForward carry information.
            /// </summary>
            [Case(0)] public Target target;
            [Case(1)] public FollowTarget followTarget;
            [Case(2)] public Direction direction;
            [Case(3)] public BindTarget bindTarget;
            [Case(4)] public Circle circle;
            [Case(5)] public DirectionToUnit directionToUnit;
            [Case(6)] public Hunt hunt;
            [Case(7)] public BornPosition bornPosition;
            [Case(8)] public Area area;
            [Case(9)] public UnitDirection unitDirection;
            [Case(10)] public FollowTargetDelayStep followTargetDelayStep;
            [Case(11)] public BindDirection bindDirection;
            [Case(12)] public VerticalDirection verticalDirection;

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
                /// <summary>
                /// Has no initial list here, unlike body, so it must be assigned before positions
                /// can be added.
                /// </summary>
                public List<VInt3> positionList;
            }

            [Record]
            public partial class BindDirection
            {
                /// <summary>
                /// A vector, whereas VerticalDirection has a plain number under the same name.
                /// </summary>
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
