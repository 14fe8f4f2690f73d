public static partial class ProtoC
{
    [Message(485)]
    public partial class P_CS_LoadGrowthFundData_Req;

    [Message(489)]
    public partial class P_SC_LoadGrowthFundData_Ack
    {
        public ushort code;
        public List<GrowthFund> vecGrowthFundData;
    }

    [Message(487)]
    public partial class P_SC_AcceptGrowthFund_Ntf
    {
        public GrowthFund growthFund;
    }

    /// <summary>Reports progress that is counted by the client.</summary>
    [Message(491)]
    public partial class P_CS_UpdateGrowthFund_Req
    {
        public uint growthFundID;
        public byte objectIndex;
        public byte finished;
        public QuestObjectData data;
    }

    [Message(486)]
    public partial class P_SC_UpdateGrowthFund_Ack
    {
        public ushort code;
    }

    /// <summary>Progress counted by the server.</summary>
    [Message(484)]
    public partial class P_SC_UpdateGrowthFund_Ntf
    {
        public uint growthFundID;
        public byte objectIndex;
        public byte finished;
        public QuestObjectData data;
    }

    [Message(490)]
    public partial class P_CS_TakeGrowthFundReward_Req
    {
        public uint growthFundID;
        public byte objectIndex;
    }

    [Message(488)]
    public partial class P_SC_TakeGrowthFundReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Asks which funds the account has bought.</summary>
    [Message(494)]
    public partial class P_CS_GetBuyGrowthFundData_Req;

    [Message(495)]
    public partial class P_SC_GetBuyGrowthFundData_Ack
    {
        public ushort code;
        public List<uint> datas;
    }

    /// <summary>Debug: grants a fund.</summary>
    [Message(492)]
    public partial class P_CS_DebugBuyGrowthFund_Req
    {
        public uint growthFundID;
    }

    [Message(493)]
    public partial class P_SC_DebugBuyGrowthFund_Ack
    {
        public ushort code;
    }
}
