public static partial class ProtoC
{
    /// <summary>A request to use a slot, which the skill control carries out once the running cast has ended.</summary>
    [Record]
    public partial class CacheSkillInfo
    {
        /// <summary>Replaces the frame when the button comes up too early. The spell then ends as soon as it has begun.</summary>
        public const uint LET_GO = uint.MaxValue;

        private const byte NO_CAST_CONTEXT = 255;

        public uint frame; // 0 for none
        public short skillId; // the slot index
        public SkillCastContext context;

        public void clear()
        {
            frame = 0;
            skillId = 0;
            (context ??= new SkillCastContext()).type = NO_CAST_CONTEXT;
        }
    }
}
