public static partial class ProtoC
{
    /// <summary>Loads the fashions the account owns; they follow in parts.</summary>
    [Message(236)]
    public partial class P_CS_GetFashionData_Req;

    [Message(238)]
    public partial class P_SC_GetFashionData_Ack
    {
        public uint count; // number of fashions to come
    }

    [Message(231)]
    public partial class P_SC_FashionData_Ntf
    {
        public List<FashionData> data;
    }

    [Message(233)]
    public partial class P_SC_UpdateFashionData_Ntf
    {
        public FashionData data;
    }

    [Message(234)]
    public partial class P_CS_BuyFashion_Req
    {
        public int fashionID;
        public byte type; // which of the two prices is paid
    }

    [Message(235)]
    public partial class P_SC_BuyFashion_Ack
    {
        public ushort code;
    }

    /// <summary>Turns a fashion item into a fashion.</summary>
    [Message(237)]
    public partial class P_CS_UseFashionItem_Req
    {
        public int bagIndex;
        public int pos;
    }

    [Message(232)]
    public partial class P_SC_UseFashionItem_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    [Message(246)]
    public partial class P_CS_GetCurrentFashion_Req;

    [Message(247)]
    public partial class P_SC_GetCurrentFashion_Ack
    {
        public List<EquipFashionData> equipFashionList;
    }

    [Message(242)]
    public partial class P_CS_EquipFashion_Req
    {
        public List<EquipFashionData> equipFashionList; // one entry for each slot
    }

    [Message(241)]
    public partial class P_SC_EquipFashion_Ack
    {
        public ushort code;
    }
}
