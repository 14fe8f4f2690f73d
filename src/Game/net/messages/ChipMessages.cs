public static partial class ProtoC
{
    /// <summary>Loads the chips; they follow in parts.</summary>
    [Message(671)]
    public partial class P_CS_GetChipData_Req;

    [Message(667)]
    public partial class P_SC_GetChipData_Ack
    {
        [EndsUnless(0)] public ushort code;
        public uint itemCount; // number of chips to come
    }

    [Message(673)]
    public partial class P_SC_GetChipData_Ntf
    {
        public List<Item> items;
    }

    [Message(672)]
    public partial class P_CS_UpgradeChip_Req
    {
        public int targetPos;
    }

    [Message(665)]
    public partial class P_SC_UpgradeChip_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    [Message(725)]
    public partial class P_CS_UpgradeAllChips_Req;

    [Message(680)]
    public partial class P_SC_UpgradeAllChips_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    [Message(688)]
    public partial class P_CS_TakeOffChip_Req
    {
        public int targetPos;
    }

    [Message(730)]
    public partial class P_SC_TakeOffChip_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }
}
