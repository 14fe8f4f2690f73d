public static partial class ProtoC
{
    [Message(514)]
    public partial class P_CS_GetHandBookData_Req;

    [Message(515)]
    public partial class P_SC_GetHandBookData_Ack
    {
        public List<long> datas; // one bit for each unlocked entry, 64 to a number
        public uint exp;
        public List<byte> takeLevels;
    }

    /// <summary>Unlocks an entry by presenting its item, which the player keeps.</summary>
    [Message(518)]
    public partial class P_CS_UnLockHandBook_Req
    {
        public byte bagType;
        public int bagIndex; // -1 for a fashion, which takes no item
        public int bagPos;
        public uint handbookID;
    }

    [Message(520)]
    public partial class P_SC_UnLockHandBook_Ack
    {
        public ushort code;
    }

    [Message(519)]
    public partial class P_SC_HandBookDataChange_Ntf
    {
        public long data; // the 64 entries around the one unlocked
        public uint exp;
    }

    [Message(516)]
    public partial class P_CS_TakeHandBookLevelReward_Req
    {
        public byte level;
    }

    [Message(517)]
    public partial class P_SC_TakeHandBookLevelReward_Ack
    {
        public ushort code;
    }
}
