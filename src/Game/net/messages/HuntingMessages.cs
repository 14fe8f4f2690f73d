public static partial class ProtoC
{
    [Message(180)]
    public partial class P_CS_HuntingPass_Ntf
    {
        public int userID;
        public byte charIndex;
        public int instanceID;
        public bool isGuild; // somebody of the player's guild took part
    }

    [Message(181)]
    public partial class P_SC_HuntingPass_Ntf
    {
        public int instanceID;
    }

    /// <summary>A reward waits to be taken.</summary>
    [Message(376)]
    public partial class P_SC_HuntingRewardInfo_Ntf
    {
        /// <summary>
        /// Test this before using count, since 0 means that no reward is waiting.
        /// </summary>
        public int instanceID; // 0 for none
        public byte count;
    }

    [Message(147)]
    public partial class P_CS_HuntingPassReward_Req
    {
        public int instanceID;
    }

    [Message(159)]
    public partial class P_SC_HuntingPassReward_Ack
    {
        /// <summary>
        /// A code other than 0 ends the message here, without an itemVersion.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// The answer names no items, unlike acknowledgements with an itemList; only the version of
        /// the items comes with it.
        /// </summary>
        public int itemVersion;
    }
}
