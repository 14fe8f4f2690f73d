public static partial class ProtoC
{
    [Record]
    public partial class Achievement
    {
        public uint id;
        /// <summary>
        /// Objectives of this achievement, which callers address by a byte index.
        /// </summary>
        public PyxoArray<QuestObject> objects;
    }
}
