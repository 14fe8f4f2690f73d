public static partial class ProtoC
{
    [Message(107)]
    public partial class P_CS_UdpLogin_Req
    {
        public int userID;
        [Secret] public string token;
    }

    [Message(106)]
    public partial class P_SC_UdpLogin_Ack
    {
        public ushort code;
    }

    /// <summary>The battle's UDP channel has a new conversation id.</summary>
    [Message(108)]
    public partial class P_SC_UdpConvChange_Ntf
    {
        public int conv;
    }

    /// <summary>A test packet, to be sent back.</summary>
    [Message(189)]
    public partial class P_SC_TestUdp_Ack
    {
        public string content;
    }

    [Message(190)]
    public partial class P_CS_TestUdp_Req
    {
        public string content;
    }
}
