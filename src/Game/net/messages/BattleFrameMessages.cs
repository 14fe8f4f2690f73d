public static partial class ProtoC
{
    /// <summary>The server's frame clock.</summary>
    [Message(8)]
    public partial class P_BC_FrameSynchar_Ntf
    {
        public uint frameNum;
        public ushort total; // number of actions in that frame
    }

    /// <summary>The players' actions of the frame announced last.</summary>
    [Message(19)]
    public partial class P_BC_FrameAction_Ntf
    {
        public List<Action> actions;
    }

    /// <summary>The same actions again on UDP, in several packets, each with the two frames before.</summary>
    [Message(118)]
    public partial class P_BC_UdpFrameAction_Ntf
    {
        public uint frameNum;
        public byte size; // number of packets
        public byte index; // this packet, from 1
        public List<Action> actions1; // two frames earlier
        public List<Action> actions2; // one frame earlier
        public List<Action> actions3; // this frame
    }

    /// <summary>Starts a message of actions that is too large for one packet.</summary>
    [Message(741)]
    public partial class P_BC_PutUnitDataStart_Ntf
    {
        public uint allSize; // size of the whole
        public TinyBinary data;
    }

    /// <summary>A later piece of it.</summary>
    [Message(740)]
    public partial class P_BC_PutUnitData_Ntf
    {
        public uint size; // bytes of the piece that count
        public TinyBinary data;
    }

    /// <summary>One action of the local player.</summary>
    [Message(13)]
    public partial class P_CB_BattleAction_Ntf
    {
        public Action action;
    }

    /// <summary>Starts the upload of a frame played alone; its actions follow one by one.</summary>
    [Message(626)]
    public partial class P_CB_SingleBattleActionStart_Ntf
    {
        public uint frameNum;
        public uint lastFrameNum; // the frame uploaded before it
        public byte count;
    }

    [Message(295)]
    public partial class P_CB_SingleBattleAction_Ntf
    {
        public Action action;
    }

    /// <summary>The server has stored everything up to this frame.</summary>
    [Message(273)]
    public partial class P_BC_ConfirmSingleBattleAction_Ntf
    {
        public uint frameNum;
    }

    /// <summary>What a peer's battle looked like at a frame, to detect a desynchronisation.</summary>
    [Message(35)]
    public partial class P_CB_CheckFrame_Ntf
    {
        public uint frameNum;
        public int checkNum; // size of the battle's state
        public int randomNum; // random numbers drawn so far
    }

    /// <summary>The clients are out of sync.</summary>
    [Message(36)]
    public partial class P_BC_CheckFrame_Ntf
    {
        public uint frameNum;
    }

    /// <summary>The server changed an item that lies in the battle.</summary>
    [Message(61)]
    public partial class P_BC_UpdateBattleItem_Brd
    {
        public Item item;
    }
}
