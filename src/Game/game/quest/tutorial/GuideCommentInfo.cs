public static partial class ProtoC
{
    /// <summary>A floor after which the player is asked for a review.</summary>
    [Record]
    public partial class GuideCommentInfo
    {
        public byte id;
        [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;
        public uint level;
    }
}
