public static partial class ProtoC
{
    /// <summary>A condition that a template waits for.</summary>
    [Record]
    public partial class WaitCondition
    {
        public byte index;
        public bool active;
    }
}
