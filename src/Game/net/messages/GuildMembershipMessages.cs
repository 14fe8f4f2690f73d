public static partial class ProtoC
{
    [Message(613)]
    public partial class P_CS_CreateGuild_Req
    {
        public UTF8String name;
        public UTF8String declaration;
        public byte icon;
    }

    [Message(611)]
    public partial class P_SC_CreateGuild_Ack
    {
        /// <summary>
        /// Does not repeat the name, declaration or icon, so the client must keep what it sent if
        /// it needs them afterwards.
        /// </summary>
        public ushort code;
    }

    /// <summary>Applies to join a guild.</summary>
    [Message(589)]
    public partial class P_CS_JoinGuild_Req
    {
        public UTF8String guildName;
    }

    [Message(600)]
    public partial class P_SC_JoinGuild_Ack
    {
        /// <summary>
        /// Answers the application only. Being admitted is a separate event, told by
        /// P_SC_JoinGuild_Ntf, so a success here does not yet mean membership.
        /// </summary>
        public ushort code;
    }

    /// <summary>The player has been admitted.</summary>
    [Message(578)]
    public partial class P_SC_JoinGuild_Ntf
    {
        public UTF8String guild;
    }

    [Message(606)]
    public partial class P_SC_NewUserJoinGuild_Ntf
    {
        /// <summary>
        /// The full record of the newcomer, where P_SC_LeaveGuild_Ntf needs only an id to name the
        /// one who went.
        /// </summary>
        public MemberData member;
    }

    [Message(590)]
    public partial class P_CS_LeaveGuild_Req;

    [Message(612)]
    public partial class P_SC_LeaveGuild_Ack
    {
        public ushort code;
    }

    /// <summary>A member left or was kicked.</summary>
    [Message(595)]
    public partial class P_SC_LeaveGuild_Ntf
    {
        /// <summary>
        /// Leaving and being kicked arrive as the same message, and nothing in it tells the two
        /// apart.
        /// </summary>
        public int userID;
    }

    [Message(646)]
    public partial class P_CS_DissolveGuild_Req;

    [Message(647)]
    public partial class P_SC_DissolveGuild_Ack
    {
        public ushort code;
    }
}
