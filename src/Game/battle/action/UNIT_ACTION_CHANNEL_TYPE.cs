public static partial class ProtoC
{
    public enum UNIT_ACTION_CHANNEL_TYPE : byte
    {
        UACT_FOOT,
        UACT_HAND,
        UACT_ALL,
        /// <summary>
        /// Comes last, so it equals the number of values before it, 3.
        /// </summary>
        UACT_COUNT,
    }
}
