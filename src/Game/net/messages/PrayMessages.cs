public static partial class ProtoC
{
    [Message(531)]
    public partial class P_CS_GetPrayPoint_Req;

    [Message(527)]
    public partial class P_SC_GetPrayPoint_Ack
    {
        public List<int> datas; // points by talent tree; the first is for all trees
    }

    /// <summary>Loads how often each item was prayed for; the counts follow in parts.</summary>
    [Message(533)]
    public partial class P_CS_GetPrayList_Req;

    [Message(532)]
    public partial class P_SC_GetPrayList_Ack
    {
        public uint count; // number of counts to come
    }

    [Message(536)]
    public partial class P_SC_GetPrayList_Ntf
    {
        public List<PrayData> datas;
    }

    [Message(529)]
    public partial class P_CS_PrayEquip_Req
    {
        public byte bagType;
        public uint bagIndex;
        public uint bagPos;
    }

    [Message(524)]
    public partial class P_SC_PrayEquip_Ack
    {
        public ushort code;
    }

    /// <summary>Prays with a material item. The equipment is named by its id or by its place.</summary>
    [Message(696)]
    public partial class P_CS_PrayItem_Req
    {
        public uint equipID;
        public byte equipBagType;
        public uint equipBagIndex;
        public uint equipBagPos;
        public byte itemBagType;
        public uint itemBagIndex;
        public uint itemBagPos;
    }

    [Message(720)]
    public partial class P_SC_PrayItem_Ack
    {
        public ushort code;
    }

    /// <summary>The tutorial's prayer.</summary>
    [Message(543)]
    public partial class P_CS_PrayGuide_Req;

    [Message(542)]
    public partial class P_SC_PrayGuide_Ack
    {
        public ushort code;
    }
}
