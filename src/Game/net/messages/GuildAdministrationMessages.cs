public static partial class ProtoC
{
    [Message(588)]
    public partial class P_CS_GuildNotice_Req
    {
        public UTF8String content;
    }

    [Message(577)]
    public partial class P_SC_GuildNotice_Ack
    {
        public ushort code;
    }

    [Message(604)]
    public partial class P_SC_GuildNotice_Ntf
    {
        public UTF8String content;
        public int userID;
    }

    [Message(609)]
    public partial class P_CS_GuildDeclaration_Req
    {
        public UTF8String content;
    }

    [Message(617)]
    public partial class P_SC_GuildDeclaration_Ack
    {
        public ushort code;
    }

    [Message(603)]
    public partial class P_SC_GuildDeclaration_Ntf
    {
        public UTF8String content;
        public int userID;
    }

    [Message(592)]
    public partial class P_CS_GuildChangePosition_Req
    {
        public int userID;
        public byte position;
    }

    [Message(596)]
    public partial class P_SC_GuildChangePosition_Ack
    {
        public ushort code;
    }

    [Message(580)]
    public partial class P_SC_GuildChangePosition_Ntf
    {
        public int userID; // who changed it
        public int targetID; // whose position it is
        public byte position;
    }

    [Message(602)]
    public partial class P_CS_GuildKickUser_Req
    {
        public int userID;
    }

    [Message(585)]
    public partial class P_SC_GuildKickUser_Ack
    {
        public ushort code;
    }

    /// <summary>Silences a member in the guild's chat.</summary>
    [Message(629)]
    public partial class P_CS_GuildForbiddenSpeak_Req
    {
        public int userID;
    }

    [Message(628)]
    public partial class P_SC_GuildForbiddenSpeak_Ack
    {
        public ushort code;
    }

    [Message(630)]
    public partial class P_SC_GuildForbiddenSpeak_Ntf
    {
        public int forbiddenSpeakTime;
    }

    [Message(636)]
    public partial class P_CS_ChangeIcon_Req
    {
        public byte icon;
    }

    [Message(635)]
    public partial class P_SC_ChangeIcon_Ack
    {
        public ushort code;
    }

    [Message(634)]
    public partial class P_SC_ChangeIcon_Ntf
    {
        public byte icon;
    }

    [Message(653)]
    public partial class P_CS_SetRemarks_Req
    {
        public UTF8String remarks; // the player's alias in the guild
    }

    [Message(652)]
    public partial class P_SC_SetRemarks_Ack
    {
        public ushort code;
    }
}
