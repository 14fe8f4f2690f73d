public static partial class ProtoC
{
    /// <summary>The boss that turned into a wrapped corpse.</summary>
    [Record]
    public partial class BossDeadInfo
    {
        public Handle ownerHandle;
        public int blend;
        public uint bossID;
        public uint modelInfoID;
    }
}
