public static partial class ProtoC
{
    // The legs are layer 0, the rest of the body is layer 1. Not every unit is animated.
    public partial class BattleAction
    {
        private void addAnimation(AnimationPlayParam param) => addAnimation(param, param);

        private void addAnimation(AnimationPlayParam low, AnimationPlayParam high)
        {
            if (getUnit()?.animation is not { } animation)
                return;
            animation.addAnimation(0, low);
            animation.addAnimation(1, high);
        }

        private void removeAnimation(AnimationPlayParam param) => removeAnimation(param, param);

        private void removeAnimation(AnimationPlayParam low, AnimationPlayParam high)
        {
            if (getUnit()?.animation is not { } animation)
                return;
            animation.removeAnimation(0, low);
            animation.removeAnimation(1, high);
        }
    }
}
