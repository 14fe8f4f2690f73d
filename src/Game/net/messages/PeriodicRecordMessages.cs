public static partial class ProtoC
{
    [Message(141)]
    public partial class P_CS_LoadDailyData_Req;

    [Message(161)]
    public partial class P_SC_LoadDailyData_Ack
    {
        /// <summary>
        /// Not marked with EndsUnless, so the list is part of the message whatever the code is. The
        /// weekly, monthly, onely and fixed answers are laid out alike.
        /// </summary>
        public ushort code;
        /// <summary>
        /// Comes whole in this one message, with no count and no parts to wait for.
        /// </summary>
        public List<DailyRecord> dailyRecordList;
    }

    [Message(142)]
    public partial class P_SC_UpdateDailyRecord_Ntf
    {
        /// <summary>
        /// One record only, so the rest of the loaded list stays as it is.
        /// </summary>
        public DailyRecord dailyRecord;
    }

    [Message(178)]
    public partial class P_CS_LoadWeeklyData_Req;

    [Message(179)]
    public partial class P_SC_LoadWeeklyData_Ack
    {
        public ushort code;
        /// <summary>
        /// Weekly records use the DailyRecord type too. The period shows only in which message
        /// brought them, so a receiver must keep the lists apart itself.
        /// </summary>
        public List<DailyRecord> weeklyRecordList;
    }

    [Message(164)]
    public partial class P_SC_UpdateWeeklyRecord_Ntf
    {
        public DailyRecord weeklyRecord;
    }

    [Message(481)]
    public partial class P_CS_LoadMonthlyData_Req;

    [Message(482)]
    public partial class P_SC_LoadMonthlyData_Ack
    {
        public ushort code;
        public List<DailyRecord> monthlyRecordList;
    }

    [Message(483)]
    public partial class P_SC_UpdateMonthlyRecord_Ntf
    {
        /// <summary>
        /// Belongs to the monthly list because of the message it came in; the same type arrives for
        /// the other periods.
        /// </summary>
        public DailyRecord monthlyRecord;
    }

    /// <summary>Loads the counters that never start over.</summary>
    [Message(497)]
    public partial class P_CS_LoadOnelyData_Req;

    [Message(498)]
    public partial class P_SC_LoadOnelyData_Ack
    {
        public ushort code;
        /// <summary>
        /// As these counters never start over, a change of day, week or month is no reason to clear
        /// them.
        /// </summary>
        public List<DailyRecord> onelyRecordList;
    }

    [Message(499)]
    public partial class P_SC_UpdateOnelyRecord_Ntf
    {
        public DailyRecord onelyRecord;
    }

    [Message(277)]
    public partial class P_CS_LoadFixedData_Req;

    [Message(293)]
    public partial class P_SC_LoadFixedData_Ack
    {
        public ushort code;
        public List<DailyRecord> fixedRecordList;
    }

    [Message(276)]
    public partial class P_SC_UpdateFixedRecord_Ntf
    {
        public DailyRecord fixedRecord;
    }
}
