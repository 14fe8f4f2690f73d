public static partial class ProtoC
{
    public partial class UnitExitControl
    {
        [Pending]
        public void cancelPrepareExit() { }

        /// <summary>
        /// Any value but 0 counts as ready.
        /// </summary>
        [Pending]
        public bool isPrepareExit() => prepareExit != 0;
    }
}
