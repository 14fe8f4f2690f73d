public static partial class ProtoC
{
    [Record]
    public partial class MagicBottleInfo
    {
        public uint id; // bottle level
        public ushort maxCapacity;
        public ushort ConversionRate;
        public ushort unlockLevel;
        public List<CostDetail> costs;
        [SpriteName] public string icon;
        public string modelPath;
    }

    [Record]
    public partial class ExchangeMokuaiInfo
    {
        public uint id;
        /// <summary>
        /// Price of one draw: ExchangeMokuaiCommand multiplies it by the count, so 3 draws at 10
        /// report 30. It takes a missing row as 0.
        /// </summary>
        public ushort cost; // magic gas
        [RowOf<RewardGroupInfo>] public uint reward;
        public int limitCount; // -1 for no limit
    }
}
