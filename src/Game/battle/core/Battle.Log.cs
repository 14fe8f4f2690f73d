public static partial class ProtoC
{
    public partial class Battle
    {
        /// <summary>Ask before you put a line together.</summary>
        public bool writeLogFlag;

        [Pending]
        public void addLog(string format, params ReadOnlySpan<FormatValue> args) { }
    }
}
