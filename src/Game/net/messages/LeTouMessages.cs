public static partial class ProtoC
{
    /// <summary>Loads the grid lottery's state; it follows in parts.</summary>
    [Message(576)]
    public partial class P_CS_GetLeTouData_Req;

    [Message(548)]
    public partial class P_SC_GetLeTouData_Ack
    {
        public uint count; // number of activities to come
    }

    [Message(562)]
    public partial class P_SC_GetLeTouData_Ntf
    {
        public List<LeTouData> datas;
    }

    /// <summary>Opens cells of the grid.</summary>
    [Message(552)]
    public partial class P_CS_LeTouActivity_Req
    {
        public byte type; // 0 one draw, 1 ten draws
        public int activityID;
        public bool useItem; // pays with items instead of diamonds
    }

    [Message(555)]
    public partial class P_SC_LeTouActivity_Ack
    {
        [EndsUnless(0)] public ushort code;
        public List<int> results; // the cells opened
        public int itemVersion;
        public int itemCount; // number of rewards to come
        public int finalRewardCount; // number of final rewards to come
    }

    [Message(557)]
    public partial class P_SC_LeTouActivity_Ntf
    {
        public List<RewardItem> itemList;
    }

    /// <summary>Every cell is open.</summary>
    [Message(564)]
    public partial class P_SC_FinalReward_Ntf
    {
        public List<RewardItem> itemList;
    }

    /// <summary>Takes the reward of a completed line.</summary>
    [Message(575)]
    public partial class P_CS_TakeLeTouReward_Req
    {
        public byte index;
        public ushort activityID;
    }

    [Message(546)]
    public partial class P_SC_TakeLeTouReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
        public List<RewardItem> itemList;
    }

    /// <summary>Takes the reward for a number of draws.</summary>
    [Message(568)]
    public partial class P_CS_TakeLeTouCountReward_Req
    {
        public int count;
        public ushort activityID;
    }

    [Message(569)]
    public partial class P_SC_TakeLeTouCountReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
        public List<RewardItem> itemList;
    }
}
