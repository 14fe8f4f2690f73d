public static partial class ProtoC
{
    [Record]
    public partial class BopiInfo
    {
        public uint id; // how many times were bought before, this one included
        public List<CostDetail> costs;
    }
}
