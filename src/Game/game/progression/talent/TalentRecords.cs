public static partial class ProtoC
{
    [Record]
    public partial class TalentData
    {
        public uint treeID;
        public uint talentID;
        public byte level;
    }

    /// <summary>How often an item was prayed for.</summary>
    [Record]
    public partial class PrayData
    {
        public uint itemID;
        public byte count;
    }
}
