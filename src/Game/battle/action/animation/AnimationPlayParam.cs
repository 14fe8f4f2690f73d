public static partial class ProtoC
{
    /// <summary>The requests of one layer, by ascending priority.</summary>
    [Record]
    public partial class AnimationRunningParams
    {
        public List<AnimationPlayParam> playParamList = [];
    }

    /// <summary>A request to play an animation. A value type, so that playing a skill's animation allocates nothing.</summary>
    [Record]
    public partial struct AnimationPlayParam : IEquatable<AnimationPlayParam>
    {
        public const int ENDLESS = -1;
        public const byte ORDINARY = 0;

        /// <summary>The type of skill animations: any later request of at least their priority removes them.</summary>
        public const byte SPECIAL = 1;

        public int priority;
        public string stateName;
        public VInt speed;
        public int stopTimestamp; // battle time in milliseconds
        public byte type;
        public Handle skillHandle;

        public AnimationPlayParam(int priority, string stateName, VInt speed, int stopTimestamp, byte type)
        {
            this.priority = priority;
            this.stateName = stateName;
            this.speed = speed;
            this.stopTimestamp = stopTimestamp;
            this.type = type;
            skillHandle = Handle.INVALID;
        }

        public static AnimationPlayParam CreatePlayAnimationParam(
            int priority, string stateName, VInt speed, int stopTimestamp, byte type, Handle skillHandle) =>
            new(priority, stateName, speed, stopTimestamp, type) { skillHandle = skillHandle };

        public static bool operator ==(AnimationPlayParam left, AnimationPlayParam right) => left.Equals(right);

        public static bool operator !=(AnimationPlayParam left, AnimationPlayParam right) => !left.Equals(right);

        public readonly bool hasEnded(int time) => stopTimestamp >= 0 && stopTimestamp <= time;

        /// <summary>Priority and speed don't take part.</summary>
        public readonly bool Equals(AnimationPlayParam other) =>
            type == other.type && stopTimestamp == other.stopTimestamp && stateName == other.stateName && skillHandle == other.skillHandle;

        public override readonly bool Equals(object? other) => other is AnimationPlayParam param && Equals(param);

        public override readonly int GetHashCode() => HashCode.Combine(type, stopTimestamp, stateName, skillHandle);
    }
}
