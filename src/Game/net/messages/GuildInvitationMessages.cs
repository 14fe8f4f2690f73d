public static partial class ProtoC
{
    [Message(599)]
    public partial class P_CS_GuildInvitation_Req
    {
        public int userID;
    }

    [Message(582)]
    public partial class P_SC_GuildInvitation_Ack
    {
        public ushort code;
    }

    [Message(584)]
    public partial class P_SC_GuildInvitation_Ntf
    {
        /// <summary>
        /// The invitation carries no guild id, so this name is what the answer in
        /// P_CS_HandleGuildInvitation_Req refers to.
        /// </summary>
        public UTF8String guildName;
        public int guildLevel;
        public UTF8String ownerName;
        public int ownerLevel;
        public UTF8String realName;
    }

    [Message(607)]
    public partial class P_CS_HandleGuildInvitation_Req
    {
        public UTF8String guildName;
    }

    [Message(579)]
    public partial class P_SC_HandleGuildInvitation_Ack
    {
        public ushort code;
    }

    /// <summary>Loads the applicants; they follow in parts.</summary>
    [Message(615)]
    public partial class P_CS_GetInitiationList_Req;

    [Message(587)]
    public partial class P_SC_GetInitiationList_Ack
    {
        /// <summary>
        /// A code other than 0 ends the message before count, and then there is no number to wait
        /// for.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// Counts applicants, not messages: 25 may come as lists of 10, 10 and 5, and the loading
        /// is complete when the list sizes add up to it. With 0 there is nothing to wait for.
        /// </summary>
        public uint count; // number of applicants to come
    }

    [Message(586)]
    public partial class P_SC_GetInitiationList_Ntf
    {
        /// <summary>
        /// One part of the whole, so it must be added to the parts before it and not replace them.
        /// </summary>
        public List<GuidUserData> dataList;
    }

    [Message(605)]
    public partial class P_SC_Initiation_Ntf
    {
        /// <summary>
        /// A single applicant, reported outside the counted list.
        /// </summary>
        public GuidUserData data;
    }

    [Message(597)]
    public partial class P_CS_HandleInitiationList_Req
    {
        public int userID;
        /// <summary>
        /// True admits the applicant named by userID, false turns the application down; each
        /// request settles one applicant.
        /// </summary>
        public bool approval;
    }

    [Message(583)]
    public partial class P_SC_HandleInitiationList_Ack
    {
        public ushort code;
    }
}
