public static partial class ProtoC
{
    public partial class MagicGasControl
    {
        /// <summary>
        /// The body is empty, so a call leaves gas unchanged.
        /// </summary>
        [Pending]
        public void addGas(int gas) { }
    }
}
