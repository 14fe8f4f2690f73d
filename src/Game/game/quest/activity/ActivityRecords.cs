public static partial class ProtoC
{
    /// <summary>An activity that is running.</summary>
    [Record]
    public partial class Activity
    {
        public ushort id;
        public ushort index;
        public ushort world; // 0 for none
        public int startTime;
        public int endTime;
    }

    /// <summary>How often a product was bought during an activity.</summary>
    [Record]
    public partial class ActivityRechargeData
    {
        public ushort activityID;
        public int rechargeID;
        public int count;
    }

    /// <summary>An account's state in one grid lottery.</summary>
    [Record]
    public partial class LeTouData
    {
        public ushort activityID;
        public List<byte> datas; // the cells opened
        public List<byte> takeList; // the lines whose reward was taken
        public List<int> takeCountList; // the numbers of draws whose reward was taken
        public int count;
        public bool finalReward;
    }
}
