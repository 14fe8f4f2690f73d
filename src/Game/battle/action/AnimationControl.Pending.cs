public static partial class ProtoC
{
    public partial class AnimationControl
    {
        /// <param name="layer">0 for the legs, 1 for the rest of the body.</param>
        [Pending]
        public void addAnimation(int layer, AnimationPlayParam param) { }

        /// <param name="length">Milliseconds; no end below 1.</param>
        [Pending]
        public void addAnimation(string stateName, int priority, VInt speed, int length, byte type) { }

        /// <summary>Takes the stance of another unit.</summary>
        [Pending]
        public void copyBlendFrom(AnimationControl other) { }

        [Pending]
        public void forceRemoveAnimation(int layer, AnimationPlayParam param) { }

        [Pending]
        public void removeAnimation(int layer, AnimationPlayParam param) { }

        [Pending]
        public void setRotateSign(byte sign) { }

        [Pending]
        public void setSpeedMultiplier(VInt multiplier) { }
    }
}
