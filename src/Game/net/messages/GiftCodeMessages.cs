public static partial class ProtoC
{
    [Message(422)]
    public partial class P_CS_UseGiftCode_Req
    {
        public UTF8String code;
    }

    /// <summary>Answers both requests.</summary>
    [Message(423)]
    public partial class P_SC_UseGiftCode_Ack
    {
        public ushort code;
    }

    /// <summary>Claims the reward of the address that opened the game.</summary>
    [Message(500)]
    public partial class P_CS_IosReward_Req
    {
        public string id; // that address
    }

    [Message(501)]
    public partial class P_SC_IosReward_Ack
    {
        public ushort code;
    }
}
