public static partial class ProtoC
{
    /// <summary>Loads the learned talents; they follow in parts.</summary>
    [Message(530)]
    public partial class P_CS_GetTalentData_Req;

    [Message(523)]
    public partial class P_SC_GetTalentData_Ack
    {
        public uint count; // number of talents to come
        public int currentTreeIndex; // -1 for none
    }

    [Message(525)]
    public partial class P_SC_GetTalentData_Ntf
    {
        public List<TalentData> datas;
    }

    /// <summary>Learns a talent or raises it by a level.</summary>
    [Message(528)]
    public partial class P_CS_AddTalent_Req
    {
        public uint treeID;
        public uint talentID;
    }

    [Message(526)]
    public partial class P_SC_AddTalent_Ack
    {
        public ushort code;
    }

    [Message(535)]
    public partial class P_CS_UseTalent_Req
    {
        public uint treeIndex;
    }

    [Message(534)]
    public partial class P_SC_UseTalent_Ack
    {
        public ushort code;
    }

    [Message(522)]
    public partial class P_CS_ResetTalentTree_Req;

    [Message(521)]
    public partial class P_SC_ResetTalentTree_Ack
    {
        public ushort code;
    }
}
