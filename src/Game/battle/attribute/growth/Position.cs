public static partial class ProtoC
{
    /// <summary>Where a talent stands in its tree.</summary>
    [Record]
    public partial class Position
    {
        public int x;
        public int y;
    }
}
