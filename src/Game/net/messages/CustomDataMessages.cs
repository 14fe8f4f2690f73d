public static partial class ProtoC
{
    /// <summary>Loads the account's own key-value store; the entries follow in parts.</summary>
    [Message(38)]
    public partial class P_CS_LoadCustomData_Req;

    [Message(39)]
    public partial class P_SC_LoadCustomData_Ack
    {
        public ushort code;
        public uint count; // number of entries to come
    }

    [Message(52)]
    public partial class P_SC_LoadCustomData_Ntf
    {
        public List<CustomString> customStringList;
    }

    /// <summary>Starts a save; changed and deleted entries follow.</summary>
    [Message(32)]
    public partial class P_CS_SaveDataStart_Ntf;

    [Message(33)]
    public partial class P_CS_SaveCustomData_Ntf
    {
        public string key;
        public string value;
    }

    [Message(34)]
    public partial class P_CS_DeleteCustomData_Ntf
    {
        public List<string> keys;
    }

    /// <summary>Ends the save.</summary>
    [Message(31)]
    public partial class P_CS_SaveDataEnd_Req;

    [Message(37)]
    public partial class P_SC_SaveDataEnd_Ack
    {
        public ushort code;
    }

    /// <summary>Asks for one new unique id.</summary>
    [Message(41)]
    public partial class P_CS_GetUuid_Req;

    [Message(42)]
    public partial class P_SC_GetUuid_Ack
    {
        public string uuid;
        public ushort code;
    }
}
