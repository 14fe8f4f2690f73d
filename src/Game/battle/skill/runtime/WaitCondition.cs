public static partial class ProtoC
{
    /// <summary>One of the things that a skill's template waits for.</summary>
    [Record]
    public partial class WaitCondition
    {
        public byte index;
        public bool active;
    }
}
