public static partial class ProtoC
{
    public partial class Mokuai
    {
        /// <summary>
        /// Null for every block, so callers need a fallback.
        /// </summary>
        [Pending]
        public MokuaiInfo? getInfo() => null;

        [Pending]
        public string? getIcon() => null;
    }
}
