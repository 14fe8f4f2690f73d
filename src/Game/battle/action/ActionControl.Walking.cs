public static partial class ProtoC
{
    // Shortcuts for the two requests that steering and AI make of a unit's feet.
    public partial class ActionControl
    {
        public bool requestIdle()
        {
            using var _ = Pooled.take(out ActionUseContext context);
            context.setIdle();
            return setAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, context, byTemplate: false, originator: null);
        }

        /// <param name="isAI">Follows the path of the unit's AI instead of its move direction.</param>
        public bool requestMove(bool isAI)
        {
            using var _ = Pooled.take(out ActionUseContext context);
            context.setMove(isAI);
            return setAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, context, byTemplate: false, originator: null);
        }
    }
}
