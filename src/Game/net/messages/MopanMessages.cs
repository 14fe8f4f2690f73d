public static partial class ProtoC
{
    /// <summary>Places a block on the board.</summary>
    [Message(359)]
    public partial class P_CS_SetMopan_Req
    {
        public string uuid;
        public byte x;
        public byte y;
    }

    [Message(358)]
    public partial class P_SC_SetMopan_Ack
    {
        public ushort code;
    }

    [Message(372)]
    public partial class P_CS_UnsetMopan_Req
    {
        public string uuid;
        public byte x;
        public byte y;
    }

    [Message(373)]
    public partial class P_SC_UnsetMopan_Ack
    {
        public ushort code;
    }

    [Message(375)]
    public partial class P_CS_UnlockMopanCell_Req
    {
        public byte x;
        public byte y;
    }

    [Message(374)]
    public partial class P_SC_UnlockMopanCell_Ack
    {
        [EndsUnless(0)] public ushort code;
        public long mopanLock; // one bit for each open cell, x + 6y
        public int unlockCount; // cells that may still be opened
    }

    /// <summary>Loads the saved layouts; they follow in parts.</summary>
    [Message(566)]
    public partial class P_CS_LoadMopanPresetPlan_Req;

    [Message(547)]
    public partial class P_SC_LoadMopanPresetPlan_Ack
    {
        public byte currentIndex; // the layout in use, 255 for none
        public ushort code;
        public uint count; // number of layouts to come
    }

    [Message(565)]
    public partial class P_SC_LoadMopanPresetPlan_Ntf
    {
        public List<MopanPresetPlan> presetPlanList;
    }

    /// <summary>Saves the board as a layout; what was saved follows in parts.</summary>
    [Message(560)]
    public partial class P_CS_SetMopanPresetPlan_Req
    {
        public byte index;
    }

    [Message(554)]
    public partial class P_SC_SetMopanPresetPlan_Ack
    {
        [EndsUnless(0)] public ushort code;
        public ushort count; // number of blocks to come
    }

    [Message(572)]
    public partial class P_SC_SetMopanPresetPlan_Ntf
    {
        public List<MopanPresetPlanData> datas;
    }

    [Message(550)]
    public partial class P_CS_UseMopanPresetPlan_Req
    {
        public byte index;
    }

    [Message(574)]
    public partial class P_SC_UseMopanPresetPlan_Ack
    {
        public ushort code;
    }
}
