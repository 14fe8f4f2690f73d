public static partial class ProtoC
{
    [Record]
    public partial class ExtractorInfo
    {
        public uint id; // extractor level
        public ushort maxCapacity;
        public ushort extractorCount;
        public ushort unlockLevel;
        public List<CostDetail> costs;
        public uint costTime;
        public ushort injectCount;
        public string modelPath;
    }
}
