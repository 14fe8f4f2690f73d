public static partial class ProtoC
{
    /// <summary>Loads the magic blocks and the board; the blocks follow in parts.</summary>
    [Message(354)]
    public partial class P_CS_LoadMokuai_Req;

    [Message(353)]
    public partial class P_SC_LoadMokuai_Ack
    {
        public uint mokuaiCount; // number of blocks to come
        public uint mokuaiExp;
        public long mopanLock; // one bit for each open cell, x + 6y
        public int unlockCount; // cells that may still be opened
    }

    [Message(355)]
    public partial class P_SC_MokuaiData_Ntf
    {
        public List<Mokuai> items;
    }

    [Message(357)]
    public partial class P_SC_UpdateMokuai_Ntf
    {
        public Mokuai item;
    }

    [Message(356)]
    public partial class P_SC_RemoveMokuai_Ntf
    {
        public string uuid;
    }

    [Message(364)]
    public partial class P_SC_MokuaiExpChange_Ntf
    {
        public uint exp; // the new total
    }

    /// <summary>Turns the extractor's yield into blocks.</summary>
    [Message(362)]
    public partial class P_CS_ExchangeMokuai_Req
    {
        public uint id; // the kind of exchange
        public ushort count;
    }

    [Message(363)]
    public partial class P_SC_ExchangeMokuai_Ack
    {
        public ushort code;
    }

    [Message(368)]
    public partial class P_CS_MokuaiLevelUp_Req
    {
        public string uuid;
        public byte type; // 1 when the block lies on the board
    }

    [Message(365)]
    public partial class P_SC_MokuaiLevelUp_Ack
    {
        public ushort code;
    }

    /// <summary>Gives back the experience spent on a block.</summary>
    [Message(735)]
    public partial class P_CS_MokuaiLevelReset_Req
    {
        public string uuid;
        public byte type; // 1 when the block lies on the board
    }

    [Message(701)]
    public partial class P_SC_MokuaiLevelReset_Ack
    {
        public ushort code;
    }

    /// <summary>Unlocks an attribute of a block and uses up others.</summary>
    [Message(397)]
    public partial class P_CS_UnlockMokuai_Req
    {
        public string uuid;
        public uint generateID; // the attribute
        public List<string> idList; // the blocks used up
    }

    [Message(396)]
    public partial class P_SC_UnlockMokuai_Ack
    {
        public ushort code;
    }

    [Message(367)]
    public partial class P_CS_DecomposeMokuai_Req
    {
        public List<string> idList;
    }

    [Message(366)]
    public partial class P_SC_DecomposeMokuai_Ack
    {
        public ushort code;
    }

    [Message(556)]
    public partial class P_CS_LockMokuai_Req
    {
        public string uuid;
        public bool islock;
    }

    [Message(553)]
    public partial class P_SC_LockMokuai_Ack
    {
        public ushort code;
    }

    /// <summary>Debug: makes a block.</summary>
    [Message(360)]
    public partial class P_CS_DebugCreate_Req
    {
        public uint id;
        public byte level;
    }

    [Message(361)]
    public partial class P_SC_DebugCreate_Ack
    {
        public ushort code;
    }
}
