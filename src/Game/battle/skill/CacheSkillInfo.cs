public static partial class ProtoC
{
    /// <summary>A skill that the hero will use as soon as it can.</summary>
    [Record]
    public partial class CacheSkillInfo
    {
        public uint frame; // 0 for none
        public short skillId; // the skill slot
        public SkillCastContext context;
    }
}
