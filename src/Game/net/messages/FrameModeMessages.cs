public static partial class ProtoC
{
    /// <summary>Asks to switch to single mode, where frames don't wait for the server.</summary>
    [Message(48)]
    public partial class P_CB_BattleIdel_Req;

    /// <summary>The frame from which the battle runs alone follows only on success.</summary>
    [Message(49)]
    public partial class P_BC_BattleIdel_Ack
    {
        [EndsUnless(0)] public ushort code;
        public uint frameNum;
    }

    /// <summary>Asks a client in single mode to return to the server's frames.</summary>
    [Message(40)]
    public partial class P_BC_Beckon_Req;

    /// <summary>Tells that all frames played alone are uploaded.</summary>
    [Message(47)]
    public partial class P_CB_Beckon_Ack
    {
        public ushort code;
        public uint frameNum;
        public string battleID;
    }

    /// <summary>Debug: go on alone at once.</summary>
    [Message(294)]
    public partial class P_CS_DebugChangeState_Ntf;
}
