public static partial class ProtoC
{
    /// <summary>A world to choose at sign-in.</summary>
    [Record]
    public partial class WorldData
    {
        public int worldID;
        public UTF8String desc;
        public byte state;
        public int diffculty;
        public int maxLevel;
    }
}
