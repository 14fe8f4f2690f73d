public static partial class ProtoC
{
    /// <summary>Loads the friends; they follow in parts.</summary>
    [Message(206)]
    public partial class P_CS_LoadFriend_Req;

    [Message(207)]
    public partial class P_SC_LoadFriend_Ack
    {
        public ushort count; // number of friends to come
    }

    [Message(200)]
    public partial class P_SC_LoadFriendData_Ntf
    {
        public List<FriendDesc> friendList;
    }

    /// <summary>Asks which friends are online; they follow in parts.</summary>
    [Message(198)]
    public partial class P_CS_UpdateFriend_Req;

    [Message(201)]
    public partial class P_SC_UpdateFriend_Ack
    {
        public ushort count; // number of friends to come
    }

    [Message(197)]
    public partial class P_SC_UpdateFriendData_Ntf
    {
        public List<FriendDesc> friendList;
    }

    [Message(205)]
    public partial class P_CS_AddFriend_Req
    {
        public UTF8String nickname;
    }

    [Message(203)]
    public partial class P_SC_AddFriend_Ack
    {
        public ushort code;
    }

    [Message(202)]
    public partial class P_SC_InviteFriend_Ntf
    {
        public FriendDesc info;
    }

    [Message(208)]
    public partial class P_CS_ConfirmFriend_Req
    {
        public byte accept;
        public ulong userID;
    }

    [Message(199)]
    public partial class P_SC_ConfirmFriend_Ack
    {
        public ushort code;
    }

    [Message(204)]
    public partial class P_SC_NewFriend_Ntf
    {
        public FriendDesc friendDesc;
    }

    [Message(224)]
    public partial class P_CS_DeleteFriend_Req
    {
        public ulong userID;
    }

    [Message(225)]
    public partial class P_SC_DeleteFriend_Ack
    {
        public ushort code;
    }

    [Message(223)]
    public partial class P_SC_DeleteFriend_Ntf
    {
        public ulong userID;
    }
}
