public static partial class ProtoC
{
    [Record]
    public partial class SignData
    {
        public uint activityID;
        public uint startDate;
        public uint count;
        public uint lastSignTime;
        public List<SignProgressData> detial;
        public bool isEnable;
    }

    [Record]
    public partial class SignProgressData
    {
        /// <summary>
        /// Each entry carries its own day, so readers needn't derive it from the list position.
        /// </summary>
        public uint day;
        public bool isSigned;
        public bool isToken;
    }

    [Record]
    public partial class SignUpdateData
    {
        /// <summary>
        /// The same key as SignData.activityID, which ties this switch to its full record.
        /// </summary>
        public uint activityID;
        public bool isEnable;
    }
}
