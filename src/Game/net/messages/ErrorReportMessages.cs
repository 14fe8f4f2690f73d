public static partial class ProtoC
{
    /// <summary>Starts a report.</summary>
    [Message(66)]
    public partial class P_CS_ClientErrorLogStart_Req
    {
        public string md5; // the exception's digest
    }

    [Message(68)]
    public partial class P_SC_ClientErrorLogStart_Ack
    {
        public ushort code;
    }

    /// <summary>One piece of the text.</summary>
    [Message(57)]
    public partial class P_CS_ClientErrorLog_Ntf
    {
        public UTF8String error;
    }

    [Message(62)]
    public partial class P_CS_ClientErrorLogEnd_Req;

    [Message(64)]
    public partial class P_SC_ClientErrorLogEnd_Ack
    {
        public ushort code;
    }
}
