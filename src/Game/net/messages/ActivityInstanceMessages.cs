public static partial class ProtoC
{
    /// <summary>Waits for others to start an activity's battle with.</summary>
    [Message(312)]
    public partial class P_CS_JoinActivityInstance_Req
    {
        public ushort activityID;
    }

    [Message(311)]
    public partial class P_SC_JoinActivityInstance_Ack
    {
        public ushort code;
    }

    /// <summary>Enough players are there: the battle starts.</summary>
    [Message(317)]
    public partial class P_SC_ActivityInstanceFull_Ntf
    {
        public string battleID;
        public string address;
    }

    /// <summary>The activity has closed for the day before the battle could start.</summary>
    [Message(338)]
    public partial class P_SC_ActivityInstanceTimeOut_Ntf;

    /// <summary>Stops waiting.</summary>
    [Message(341)]
    public partial class P_CS_LeaveActivityInstance_Req;

    [Message(340)]
    public partial class P_SC_LeaveActivityInstance_Ack
    {
        public ushort code;
    }

    [Message(369)]
    public partial class P_CS_PassActivityInstance_Ntf
    {
        public int userID;
        public PassActivityData passActivityData;
    }

    [Message(716)]
    public partial class P_SC_PassActivityInstance_Ntf
    {
        public PassActivityData passActivityData;
    }

    [Message(329)]
    public partial class P_CS_TakeActivityInstanceReward_Req
    {
        public ushort activityID;
        public int rank;
    }

    [Message(330)]
    public partial class P_SC_TakeActivityInstanceReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }
}
