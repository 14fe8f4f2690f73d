public static partial class ProtoC
{
    [Message(399)]
    public partial class P_CS_GetEndlessData_Req;

    [Message(403)]
    public partial class P_SC_GetEndlessData_Ack
    {
        public EndlessData data;
        public List<PassData> passDataList;
    }

    [Message(401)]
    public partial class P_CS_PassEndless_Ntf
    {
        public int userID;
        public byte charIndex;
        public UTF8String nickname;
        public uint useTime;
        public byte weaponType;
        public byte card;
        public int weaponRankType;
        public int world;
        public EndlessInstanceData endlessdata;
    }

    [Message(400)]
    public partial class P_SC_PassEndless_Ntf
    {
        public uint useTime;
        public EndlessInstanceData endlessdata;
    }

    [Message(402)]
    public partial class P_CS_TakeWeekReward_Req;

    [Message(398)]
    public partial class P_SC_TakeWeekReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    [Message(404)]
    public partial class P_CS_TakeFirstKillReward_Req
    {
        public int checkPoint;
    }

    [Message(405)]
    public partial class P_SC_TakeFirstKillReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }
}
