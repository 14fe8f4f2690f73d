using System.Runtime.InteropServices;

public static partial class ProtoC
{
    /// <summary>What the layers of a unit show. The presentation keeps a copy and compares it to detect changes.</summary>
    [Record]
    public partial class AnimationPlayInfo : IEquatable<AnimationPlayInfo>
    {
        public AnimationBlendParam blendInfo = new();
        public List<string?> layerStates = [];
        public VInt speed; // of the request that started last
        public VInt speedMultiplier; // 0 while the unit is frozen
        public List<int> layerStartTime = []; // battle time in milliseconds

        public AnimationPlayInfo() { }

        public AnimationPlayInfo(int layerCount)
        {
            CollectionsMarshal.SetCount(layerStates, layerCount);
            CollectionsMarshal.SetCount(layerStartTime, layerCount);
            speed = speedMultiplier = VInt.One;
        }

        public static bool operator ==(AnimationPlayInfo? left, AnimationPlayInfo? right) => Equals(left, right);

        public static bool operator !=(AnimationPlayInfo? left, AnimationPlayInfo? right) => !Equals(left, right);

        /// <summary>Resets everything but the start times.</summary>
        public void clear()
        {
            blendInfo.clear();
            CollectionsMarshal.AsSpan(layerStates).Clear();
            speed = speedMultiplier = VInt.One;
        }

        public void copy(AnimationPlayInfo source)
        {
            blendInfo.copy(source.blendInfo);
            speed = source.speed;
            speedMultiplier = source.speedMultiplier;
            for (var layer = 0; layer < layerStates.Count; layer++)
            {
                layerStates[layer] = source.layerStates[layer];
                layerStartTime[layer] = source.layerStartTime[layer];
            }
        }

        public bool Equals(AnimationPlayInfo? other) =>
            other is not null && blendInfo == other.blendInfo && speed == other.speed && speedMultiplier == other.speedMultiplier
            && CollectionsMarshal.AsSpan(layerStates).SequenceEqual(CollectionsMarshal.AsSpan(other.layerStates))
            && CollectionsMarshal.AsSpan(layerStartTime).SequenceEqual(CollectionsMarshal.AsSpan(other.layerStartTime));

        public override bool Equals(object? other) => Equals(other as AnimationPlayInfo);

        public override int GetHashCode() => HashCode.Combine(blendInfo, speed, speedMultiplier);
    }

    /// <summary>The stance of a unit, and the way it is turning.</summary>
    [Record]
    public partial class AnimationBlendParam : IEquatable<AnimationBlendParam>
    {
        public const byte NOT_FORCED = 255;

        public byte blendParam;
        public byte forceBlendParam;
        public byte rotateSign;

        public bool isForced => forceBlendParam != NOT_FORCED;

        public static bool operator ==(AnimationBlendParam? left, AnimationBlendParam? right) => Equals(left, right);

        public static bool operator !=(AnimationBlendParam? left, AnimationBlendParam? right) => !Equals(left, right);

        public byte getBlendParam() => isForced ? forceBlendParam : blendParam;

        public void clear() => (blendParam, forceBlendParam, rotateSign) = (0, NOT_FORCED, 0);

        public void copy(AnimationBlendParam source) =>
            (blendParam, forceBlendParam, rotateSign) = (source.blendParam, source.forceBlendParam, source.rotateSign);

        public bool Equals(AnimationBlendParam? other) =>
            other is not null && blendParam == other.blendParam && forceBlendParam == other.forceBlendParam
            && rotateSign == other.rotateSign;

        public override bool Equals(object? other) => Equals(other as AnimationBlendParam);

        public override int GetHashCode() => HashCode.Combine(blendParam, forceBlendParam, rotateSign);
    }
}
