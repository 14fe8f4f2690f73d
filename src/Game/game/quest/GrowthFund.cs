public static partial class ProtoC
{
    [Record]
    public partial class GrowthFund
    {
        public uint id;
        public PyxoArray<QuestObject> objects;
        public long takeFlag; // one bit for each reward taken
    }
}
