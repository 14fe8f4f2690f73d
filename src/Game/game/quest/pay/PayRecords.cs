public static partial class ProtoC
{
    /// <summary>How often a product was bought.</summary>
    [Record]
    public partial class PayData
    {
        public string productID;
        public uint times;
    }

    [Record]
    public partial class RechargeHistoryData
    {
        public int date; // as YYYYMMDD
        public List<PayData> payDataList;
    }

    [Record]
    public partial class RealMonthCard
    {
        public uint id;
        public long tokenTime; // when the daily reward was last taken
        public long endTime; // 0 for a card that never expires
    }

    /// <summary>An offer made to this account alone.</summary>
    [Record]
    public partial class DirectPayData
    {
        public uint id;
        public uint buyTimes;
        public int endTime;
    }
}
