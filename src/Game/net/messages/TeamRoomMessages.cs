public static partial class ProtoC
{
    [Message(304)]
    public partial class P_CB_GetBattleData_Req;

    [Message(63)]
    public partial class P_BC_GetBattleData_Ack
    {
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// Owner and states are loaded together here; afterwards P_BC_RoomOwnerChange_Ntf and
        /// P_BC_ChangeBattleRoomState_Ntf renew them separately.
        /// </summary>
        public int roomOwner;
        public List<CharacterState> roomState;
    }

    [Message(103)]
    public partial class P_CB_ChangeBattleRoomState_Req
    {
        public bool state; // ready or not
    }

    [Message(58)]
    public partial class P_BC_ChangeBattleRoomState_Ack
    {
        public ushort code;
    }

    [Message(303)]
    public partial class P_BC_ChangeBattleRoomState_Ntf
    {
        /// <summary>
        /// A list of the same type as in P_BC_GetBattleData_Ack, though the request changes only
        /// the sender's own state.
        /// </summary>
        public List<CharacterState> roomState;
    }

    [Message(308)]
    public partial class P_BC_RoomOwnerChange_Ntf
    {
        public int newOwner;
    }

    /// <summary>The owner kicks a member.</summary>
    [Message(571)]
    public partial class P_CB_MPRaidKickUser_Req
    {
        public int kickUserID;
        public string nickName;
    }

    [Message(570)]
    public partial class P_BC_MPRaidKickUser_Ntf
    {
        /// <summary>
        /// Only the id is sent, so a receiver has to compare it with their own to see whether they
        /// are the one kicked.
        /// </summary>
        public int kickUserID;
    }
}
