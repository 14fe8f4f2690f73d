public static partial class ProtoC
{
    public partial class AnimationControl
    {
        /// <summary>Takes the stance of another unit.</summary>
        [Pending]
        public void copyBlendFrom(AnimationControl other) { }
    }
}
