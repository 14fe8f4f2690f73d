public static partial class ProtoC
{
    public partial class WarningControl
    {
        /// <summary>
        /// Null is also what findFailedCondition returns when all conditions hold.
        /// </summary>
        [Pending]
        public WarningCondition? getCondition() => null;
    }
}
