public static partial class ProtoC
{
    /// <summary>Announces a file; its data follows once the server agrees.</summary>
    [Message(503)]
    public partial class P_CS_UploadFile_Req
    {
        public string filename;
        public int size;
        public int offset;
    }

    [Message(507)]
    public partial class P_SC_UploadFile_Ack
    {
        public ushort code;
    }

    [Message(508)]
    public partial class P_CS_UploadFileData_Ntf
    {
        public TinyBinary data;
    }

    [Message(505)]
    public partial class P_SC_UploadFileDataComfirm_Ntf
    {
        public int size; // bytes received so far
    }

    [Message(506)]
    public partial class P_CS_QueryUploadFile_Req
    {
        public string filename;
    }

    [Message(504)]
    public partial class P_SC_QueryUploadFile_Ack
    {
        public int size;
    }
}
