public static partial class ProtoC
{
    [Message(260)]
    public partial class P_CS_GetTimeZone_Req;

    [Message(261)]
    public partial class P_SC_GetTimeZone_Ack
    {
        public int timeZone;
        public int nowTime;
    }

    /// <summary>A probe: only the time until the answer counts.</summary>
    [Message(744)]
    public partial class P_CS_SnycTimestamp_Req;

    [Message(743)]
    public partial class P_SC_SnycTimestamp_Ack
    {
        [EndsUnless(0)] public ushort code;
        public ulong timestamp;
    }

    /// <summary>How long a step took for the player.</summary>
    [Message(742)]
    public partial class P_CS_ReportDelayData_Ntf
    {
        public byte type; // request or answer
        public ulong timestamp; // the delay in milliseconds
        public int msg_id; // the step
        public UTF8String param;
    }
}
