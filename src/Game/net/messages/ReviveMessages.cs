public static partial class ProtoC
{
    [Message(217)]
    public partial class P_CB_BattleRevive_Req;

    [Message(218)]
    public partial class P_BC_BattleRevive_Ack
    {
        public ushort code;
    }

    /// <summary>The hero wasn't dead any more when its <see cref="ActionType.AT_REVIVE"/> came, so the server returns the payment.</summary>
    [Message(461)]
    [Extension]
    public partial class P_CB_UnusedRevive_Ntf
    {
        public uint frame;
    }

    [Message(222)]
    public partial class P_BC_ReviveCount_Ntf
    {
        public byte count;
    }

    /// <summary>Debug: adds revive coins.</summary>
    [Message(240)]
    public partial class P_CB_DebugAddRCash_Req
    {
        public int count;
    }

    [Message(239)]
    public partial class P_BC_DebugAddRCash_Ack
    {
        public ushort code;
    }
}
