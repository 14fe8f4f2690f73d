public static partial class ProtoC
{
    /// <summary>The player has taken a corpse from the map.</summary>
    [Message(44)]
    public partial class P_CB_DestroyCorpse_Ntf;

    /// <summary>Leaves a dead hero on the floor for others to find; the text follows in pieces.</summary>
    [Message(185)]
    public partial class P_CB_SaveCorpse_Req
    {
        public int userID;
        public int floor;
        public byte difficulty;
        public int contextSize; // bytes of the text
        public int world;
    }

    /// <summary>One piece of the corpse's text.</summary>
    [Message(43)]
    public partial class P_CB_SaveCorpse_Ntf
    {
        public UTF8String context;
    }

    [Message(186)]
    public partial class P_BC_SaveCorpse_Ack
    {
        public ushort code;
    }

    /// <summary>One piece of the text of the corpse on the floor being entered.</summary>
    [Message(182)]
    public partial class P_BC_CorpseData_Ntf
    {
        public UTF8String corpse;
    }
}
