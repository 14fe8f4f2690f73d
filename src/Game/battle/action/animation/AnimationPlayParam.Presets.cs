public static partial class ProtoC
{
    public partial struct AnimationPlayParam
    {
        public static readonly AnimationPlayParam Crack = preset(-1, "Spell01");
        public static readonly AnimationPlayParam Idle = preset(-1, "Idle");
        public static readonly AnimationPlayParam Run_H = preset(0, "Run");
        public static readonly AnimationPlayParam Run_L = preset(1, "Run");
        public static readonly AnimationPlayParam Hit = preset(10, "Hit");
        public static readonly AnimationPlayParam Hit2 = preset(10, "DeadFly");
        public static readonly AnimationPlayParam Rotate = preset(1, "Rotate");
        public static readonly AnimationPlayParam Sleep = preset(3, "Sleep01");
        public static readonly AnimationPlayParam Sleep2 = preset(4, "Sleep02");
        public static readonly AnimationPlayParam Stun = preset(12, "Stun");
        public static readonly AnimationPlayParam Dead = preset(100, "Dead");
        public static readonly AnimationPlayParam Dead02 = preset(101, "Dead02");
        public static readonly AnimationPlayParam Deprived = preset(102, "DeadBody");
        public static readonly AnimationPlayParam Drop = preset(102, "Drop");

        private static AnimationPlayParam preset(int priority, string stateName) =>
            new(priority, stateName, VInt.One, ENDLESS, ORDINARY);
    }
}
