public static partial class ProtoC
{
    [Message(371)]
    public partial class P_CS_LotteryActivity_Req
    {
        public ushort activityID;
        public byte type; // 0 one draw, 1 ten draws
        public bool useItem; // pays the other price
    }

    [Message(370)]
    public partial class P_SC_LotteryActivity_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemCount; // number of rewards to come
        public uint itemVersion;
    }

    [Message(433)]
    public partial class P_SC_LotteryActivity_Ntf
    {
        public List<RewardItem> itemList;
    }
}
