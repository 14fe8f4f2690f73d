public static partial class ProtoC
{
    [Message(690)]
    public partial class P_CS_GetSignData_Req
    {
        /// <summary>
        /// Several activities can be asked for at once; the answer is one dataList under a single
        /// code.
        /// </summary>
        public List<uint> activityIDList;
    }

    [Message(689)]
    public partial class P_SC_GetSignData_Ack
    {
        [EndsUnless(0)] public ushort code;
        public List<SignData> dataList;
    }

    [Message(726)]
    public partial class P_CS_Sign_Req
    {
        public uint activityID;
        public uint day;
        public bool isResign; // catches up on a missed day
        public byte costType;
    }

    [Message(694)]
    public partial class P_SC_Sign_Ack
    {
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// The rewards come in P_SC_SignReward_Ntf, whose lists have to add up to this number: 3
        /// may arrive as 2 and 1. When code isn't 0, neither number is in the body.
        /// </summary>
        public int itemCount; // number of rewards to come
        public int itemVersion;
    }

    [Message(731)]
    public partial class P_SC_SignReward_Ntf
    {
        public List<RewardItem> itemList;
    }

    [Message(758)]
    public partial class P_SC_UpdateSignData_Ntf
    {
        public List<SignUpdateData> dataList;
    }
}
