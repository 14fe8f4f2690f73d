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
        public bool isEnable; // false for a paid sign-in that hasn't been bought

        public bool checkTodayIsSign() => brav.time.isToday((int)lastSignTime);

        /// <summary>Returns the current day, counted from 1: the one signed today, or else the next one to sign.</summary>
        public int getDayNumber()
        {
            var signedDays = detial.FindIndex(static day => !day.isSigned);
            if (signedDays < 0)
                return detial.Count;
            return checkTodayIsSign() ? signedDays : signedDays + 1;
        }
    }

    [Record]
    public partial class SignProgressData
    {
        public uint day;
        public bool isSigned;
        public bool isToken;
    }

    [Record]
    public partial class SignUpdateData
    {
        public uint activityID;
        public bool isEnable;
    }

    [Record]
    public partial class SignRewardInfo
    {
        public uint id;
        public List<int> rewards;
    }
}
