public static partial class ProtoC
{
    /// <summary>A raid floor that has a ranking.</summary>
    [Record]
    public partial class RaidRankCheckInfo
    {
        public uint id;
    }

    [Record]
    public partial class RejectUploadFloorInfo
    {
        [NamedBy<DIFFICULTY_TYPE>] public uint id;
        public byte level;
    }

    /// <summary>The highest floor that rankings show of a difficulty.</summary>
    [Record]
    public partial class SkipUploadFloorInfo
    {
        public uint id;
        [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;
        public byte level;
    }
}
