public static partial class ProtoC
{
    [Record]
    public partial class EndlessInstanceData
    {
        public int checkPoint; // 0 for none
        public byte subItem;
    }

    [Record]
    public partial class EndlessData
    {
        /// <summary>
        /// These three share one type, so a record can be present and still mean no result: test
        /// its checkPoint against 0 before using it.
        /// </summary>
        public EndlessInstanceData currentData;
        public EndlessInstanceData weekData;
        public EndlessInstanceData maxData;
        public bool isTakeReward;
        public int lastPassTime;
        public int weekTime;
    }

    /// <summary>The best pass of a checkpoint.</summary>
    [Record]
    public partial class PassData
    {
        public int checkPoint;
        public bool isTakeReward;
        public int usedTime;
        /// <summary>
        /// Test it with a mask, not by equality: bits 0 and 2 together make 5.
        /// </summary>
        public int useWeapon; // one bit for each kind of weapon
    }

    [Record]
    public partial class PassActivityData
    {
        public ushort activityID;
        public int rank;
    }
}
