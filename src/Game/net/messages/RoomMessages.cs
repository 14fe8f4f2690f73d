public static partial class ProtoC
{
    [Message(2)]
    public partial class P_CS_GetRoomList_Req
    {
        /// <summary>
        /// An int here but a byte in the other room messages. The type decides how the field is
        /// written, so the two can't be unified on the client alone.
        /// </summary>
        public int instanceType;
    }

    [Message(126)]
    public partial class P_SC_GetRoomList_Ack
    {
        /// <summary>
        /// No EndsUnless here, so roomList follows whatever the code is.
        /// </summary>
        public ushort code;
        public List<RoomData> roomList;
    }

    /// <summary>Lets the server find a room.</summary>
    [Message(133)]
    public partial class P_CS_QuickStart_Req
    {
        public byte instanceType;
        public int instanceID;
        public int maxCount;
        /// <summary>
        /// Goes along with the three requests that put a player into a room: quick start, create
        /// and join.
        /// </summary>
        public CharacterDataDetail charData;
    }

    [Message(1)]
    public partial class P_SC_QuickStart_Ack
    {
        /// <summary>
        /// Any code but 0 ends the body at this field. With 0 the room follows; with 5, say,
        /// nothing does, and room must not be used.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public RoomDetailData room;
    }

    [Message(121)]
    public partial class P_CS_CreateRoom_Req
    {
        [Secret] public string password;
        public byte instanceType;
        public int instanceID;
        public int maxCount;
        public CharacterDataDetail charData;
    }

    [Message(139)]
    public partial class P_SC_CreateRoom_Ack
    {
        [EndsUnless(0)] public ushort code;
        public RoomDetailData room;
    }

    /// <summary>Looks a room up before joining it.</summary>
    [Message(188)]
    public partial class P_CS_SearchRoom_Req
    {
        /// <summary>
        /// A search sends no charData and so only looks; entering the room takes a
        /// P_CS_JoinRoom_Req with the same roomID and password.
        /// </summary>
        public int roomID;
        [Secret] public string password;
    }

    [Message(187)]
    public partial class P_SC_SearchRoom_Ack
    {
        [EndsUnless(0)] public ushort code;
        public RoomDetailData room;
    }

    [Message(124)]
    public partial class P_CS_JoinRoom_Req
    {
        public int roomID;
        [Secret] public string password;
        public byte isInvite; // 1 on an invitation
        public CharacterDataDetail charData;
    }

    [Message(134)]
    public partial class P_SC_JoinRoom_Ack
    {
        [EndsUnless(0)] public ushort code;
        public RoomDetailData room;
    }

    [Message(123)]
    public partial class P_CS_LeaveRoom_Req;

    [Message(137)]
    public partial class P_SC_LeaveRoom_Ack
    {
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// Signed here but a uint in the two notices below that carry an operationIndex, so
        /// comparing them needs a cast. It is absent when the code isn't 0.
        /// </summary>
        public int operationIndex;
    }

    [Message(138)]
    public partial class P_SC_UpdateRoomData_Ntf
    {
        /// <summary>
        /// The whole room, not a difference, so it can replace the room data held so far if
        /// operationIndex shows it to be newer.
        /// </summary>
        public RoomDetailData room;
        public uint operationIndex; // numbers the room's changes, to apply them in order
    }

    [Message(130)]
    public partial class P_CS_SetStateRoom_Req
    {
        /// <summary>
        /// Neither a room nor a member is named, so it can only apply to the sender in the room
        /// they are in.
        /// </summary>
        public byte state;
    }

    [Message(132)]
    public partial class P_SC_SetStateRoom_Ack
    {
        public ushort code;
    }

    [Message(135)]
    public partial class P_SC_StateChange_Ntf
    {
        /// <summary>
        /// Tells whose state changed by the member's index, not by user id, so it means something
        /// only together with the room data.
        /// </summary>
        public int index;
        public byte state;
        /// <summary>
        /// A state change is numbered too, so it can be put in order with the full updates of
        /// P_SC_UpdateRoomData_Ntf.
        /// </summary>
        public uint operationIndex;
    }

    [Message(128)]
    public partial class P_CS_KickUser_Req
    {
        public int index; // the member's, from the data of the room
    }

    [Message(120)]
    public partial class P_SC_KickUser_Ack
    {
        public ushort code;
    }

    [Message(129)]
    public partial class P_CS_ChangePassWord_Req
    {
        /// <summary>
        /// Sent without a roomID, unlike P_CS_ChangeRoomData_Req, so the room is the one the sender
        /// is in.
        /// </summary>
        [Secret] public string password;
    }

    [Message(136)]
    public partial class P_SC_ChangePassWord_Ack
    {
        public ushort code;
    }

    [Message(122)]
    public partial class P_SC_ChangePassWord_Ntf
    {
        [Secret] public string password;
    }

    [Message(471)]
    public partial class P_CS_ChangeRoomData_Req
    {
        public int roomID;
        public byte instanceType;
        public int instanceID;
    }

    [Message(472)]
    public partial class P_SC_ChangeRoomData_Ack
    {
        public ushort code;
    }

    [Message(221)]
    public partial class P_CS_InviteFriendJoinRoom_Req
    {
        public int userID;
    }

    [Message(219)]
    public partial class P_SC_InviteFriendJoinRoom_Ack
    {
        public ushort code;
    }

    [Message(220)]
    public partial class P_SC_InviteFriendJoinRoom_Ntf
    {
        public UTF8String nickname;
        public byte instanceType;
        public int instanceID;
        [Secret] public string password;
        /// <summary>
        /// With the password above, this is what P_CS_JoinRoom_Req needs to accept the invitation;
        /// there isInvite is then 1.
        /// </summary>
        public int roomID;
    }

    [Message(140)]
    public partial class P_CS_StartBattle_Req;

    [Message(127)]
    public partial class P_SC_StartBattle_Ack
    {
        /// <summary>
        /// Only tells how the request went. The id of the battle to enter comes separately, in
        /// P_SC_RoomEnterBattle_Ntf.
        /// </summary>
        public ushort code;
    }

    [Message(125)]
    public partial class P_SC_StartBattle_Ntf;

    /// <summary>The room's battle is ready to be entered.</summary>
    [Message(131)]
    public partial class P_SC_RoomEnterBattle_Ntf
    {
        /// <summary>
        /// A string, the form in which EnterBattleCommand takes its battleID.
        /// </summary>
        public string battleID;
        public string server;
    }
}
