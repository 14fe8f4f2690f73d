public static partial class ProtoC
{
    [Message(614)]
    public partial class P_CS_GuildDonate_Req
    {
        /// <summary>
        /// Counted before this donation, so the first of a day sends 0 and the second 1; a byte
        /// holds no more than 255.
        /// </summary>
        public byte type; // donations already made today
    }

    [Message(610)]
    public partial class P_SC_GuildDonate_Ack
    {
        public ushort code;
    }

    [Message(618)]
    public partial class P_SC_GuildDonate_Ntf
    {
        public int userID;
        public int contribution;
        public int gcash;
    }

    [Message(649)]
    public partial class P_CS_TakeDonateReward_Req
    {
        public int id;
    }

    [Message(648)]
    public partial class P_SC_TakeDonateReward_Ack
    {
        /// <summary>
        /// Any value but 0 ends the message here, so itemVersion and itemList may be read only
        /// after a 0.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
        public List<RewardItem> itemList;
    }

    [Message(651)]
    public partial class P_CS_GuildSign_Req;

    [Message(650)]
    public partial class P_SC_GuildSign_Ack
    {
        /// <summary>
        /// Ends the message early in the same way as in P_SC_TakeDonateReward_Ack.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
        public List<RewardItem> itemList;
    }
}
