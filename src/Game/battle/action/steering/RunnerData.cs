public static partial class ProtoC
{
    /// <summary>What a way of running remembers between frames.</summary>
    [Record]
    public partial class RunnerData
    {
        /// <summary>
        /// Has to match the type of the Runner in use, since Steer picks its step by the runner's
        /// kind and then reads the matching member of body.
        /// </summary>
        public byte type; // TEMPLATE_RUNNER_SPEED_TYPE
        [Body(nameof(type))] public BODY body = new();

        /// <summary>Prepares the record for a new run. Members are reused, so that starting a skill allocates nothing.</summary>
        public void reset(byte type)
        {
            this.type = type;
            switch ((TEMPLATE_RUNNER_SPEED_TYPE)type)
            {
                // Just the member for the chosen type is ensured. Members left by earlier types
                // stay allocated and are ignored until their type returns.
                case TEMPLATE_RUNNER_SPEED_TYPE.TRST_NONE: body.none ??= new(); break;
                case TEMPLATE_RUNNER_SPEED_TYPE.TRST_SPEED: body.speed ??= new(); break;
                case TEMPLATE_RUNNER_SPEED_TYPE.TRST_DISTANCE: body.distance ??= new(); break;
                // Time is the one kind with a field, so it is zeroed here to keep a reused record
                // from holding the destination of an earlier run.
                case TEMPLATE_RUNNER_SPEED_TYPE.TRST_TIME: (body.time ??= new()).position = VInt3.zero; break;
                case TEMPLATE_RUNNER_SPEED_TYPE.TRST_ACTION: body.action ??= new(); break;
                case TEMPLATE_RUNNER_SPEED_TYPE.TRST_SUSPENSION: body.supension ??= new(); break;
                // Reached by a byte that matches no entry of the enum, for instance 6 or more.
                default: debuger.assert(false); break;
            }
        }

        public partial class BODY
        {
            [Case(TEMPLATE_RUNNER_SPEED_TYPE.TRST_NONE)] public None none;
            [Case(TEMPLATE_RUNNER_SPEED_TYPE.TRST_SPEED)] public Speed speed;
            [Case(TEMPLATE_RUNNER_SPEED_TYPE.TRST_DISTANCE)] public Distance distance;
            [Case(TEMPLATE_RUNNER_SPEED_TYPE.TRST_ACTION)] public Action action;
            [Case(TEMPLATE_RUNNER_SPEED_TYPE.TRST_TIME)] public Time time;
            [Case(TEMPLATE_RUNNER_SPEED_TYPE.TRST_SUSPENSION)] public Supension supension;

            [Record]
            public partial class None;

            [Record]
            public partial class Speed;

            [Record]
            public partial class Distance;

            [Record]
            public partial class Action;

            [Record]
            public partial class Time
            {
                /// <summary>
                /// The destination, random offset included, that Steer.initTarget stores for a
                /// target steering. Other steerings with a time runner pass their destination in
                /// each frame and don't read this.
                /// </summary>
                public VInt3 position;
            }

            [Record]
            public partial class Supension;
        }
    }

    public enum TEMPLATE_RUNNER_SPEED_TYPE : byte
    {
        /// <summary>
        /// Runner and RunnerData both store these values as a byte, so the order of the entries is
        /// part of the data.
        /// </summary>
        TRST_NONE,
        TRST_SPEED,
        TRST_DISTANCE,
        TRST_TIME,
        TRST_ACTION,
        TRST_SUSPENSION,
    }
}
