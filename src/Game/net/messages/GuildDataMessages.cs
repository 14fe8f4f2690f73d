public static partial class ProtoC
{
    /// <summary>Loads the player's guild; its members follow in parts.</summary>
    [Message(581)]
    public partial class P_CS_GetGuildDetailData_Req;

    [Message(598)]
    public partial class P_SC_GetGuildDetailData_Ack
    {
        [EndsUnless(0)] public ushort code;
        public GuildDetailData detailData;
    }

    [Message(608)]
    public partial class P_SC_GetGuildDetailData_Ntf
    {
        public List<MemberData> members;
    }

    /// <summary>Loads the player's own membership data.</summary>
    [Message(638)]
    public partial class P_CS_GetSelfGuildData_Req;

    [Message(639)]
    public partial class P_SC_GetSelfGuildData_Ack
    {
        public ushort code;
        public UTF8String guildName;
        public int leaveGuildTime;
        public int guildCash;
        public List<int> donateRewards; // rewards already taken
        public byte position;
        public UTF8String realName; // the name as shown
        public int joinTime;
        public byte icon;
        public List<GuildDevelopmentData> development;
    }

    /// <summary>Loads the guild's news; they follow in parts.</summary>
    [Message(631)]
    public partial class P_CS_GetDynamicData_Req;

    [Message(633)]
    public partial class P_SC_GetDynamicData_Ack
    {
        public ushort code;
        public int count; // number of entries to come
    }

    [Message(632)]
    public partial class P_SC_GetDynamicData_Ntf
    {
        public List<DynamicData> dataList;
    }
}
