public static partial class ProtoC
{
    /// <summary>Loads the guilds; they follow in parts.</summary>
    [Message(594)]
    public partial class P_CS_GetGuildList_Req;

    [Message(619)]
    public partial class P_SC_GetGuildList_Ack
    {
        [EndsUnless(0)] public ushort code;
        public uint count; // number of guilds to come
    }

    [Message(616)]
    public partial class P_SC_GetGuildList_Ntf
    {
        public List<GuildData> datas;
    }

    [Message(677)]
    public partial class P_CS_QueryGuild_Req
    {
        public UTF8String guildName;
    }

    [Message(678)]
    public partial class P_SC_QueryGuild_Ack
    {
        [EndsUnless(0)] public ushort code;
        public GuildData data;
    }

    /// <summary>Loads the guilds' ranking; it follows in parts.</summary>
    [Message(645)]
    public partial class P_CS_GetGuildRankData_Req;

    [Message(643)]
    public partial class P_SC_GetGuildRankData_Ack
    {
        [EndsUnless(0)] public ushort code;
        public ushort count; // number of places to come
    }

    [Message(644)]
    public partial class P_SC_GetGuildRankData_Ntf
    {
        public List<GuildRankData> rankList;
    }
}
