public static partial class ProtoC
{
    [Message(194)]
    public partial class P_CS_Chat_Req
    {
        public byte type;
        public string speakerColor;
        public ChatUser target;
        public FChatContent contents;
        public byte useMCash; // 1 when the line is paid for
    }

    [Message(393)]
    public partial class P_SC_Chat_Ack
    {
        public ushort code;
    }

    [Message(193)]
    public partial class P_SC_Chat_Brd
    {
        public ChatInfo info;
    }

    /// <summary>Loads a channel's recent lines; they follow in parts.</summary>
    [Message(380)]
    public partial class P_CS_LoadChatRecord_Req
    {
        public int startTime;
        public byte type;
    }

    [Message(379)]
    public partial class P_SC_LoadChatRecord_Ack
    {
        public byte type;
        public int count; // number of lines to come
    }

    [Message(378)]
    public partial class P_SC_ChatRecordData_Ntf
    {
        public List<ChatInfo> infos;
    }

    /// <summary>Loads the black list; it follows in parts.</summary>
    [Message(388)]
    public partial class P_CS_GetBlackList_Req;

    [Message(387)]
    public partial class P_SC_GetBlackList_Ack
    {
        public int count; // number of users to come
    }

    [Message(386)]
    public partial class P_SC_BlackList_Ntf
    {
        public List<ChatUser> blackList;
    }

    [Message(385)]
    public partial class P_CS_AddBlackList_Req
    {
        public ChatUser data;
    }

    [Message(384)]
    public partial class P_SC_AddBlackList_Ack
    {
        public ushort code;
    }

    [Message(389)]
    public partial class P_CS_RemoveBlackList_Req
    {
        public ChatUser data;
    }

    [Message(390)]
    public partial class P_SC_RemoveBlackList_Ack
    {
        public ushort code;
    }

    [Message(392)]
    public partial class P_CS_ReportChat_Req
    {
        public int time;
        public ChatUser speaker;
        public UTF8String content;
        public int reportMask; // one bit for each reason
        public UTF8String report; // what the player adds
    }

    [Message(391)]
    public partial class P_SC_ReportChat_Ack
    {
        public ushort code;
    }

    /// <summary>The player may not speak until then.</summary>
    [Message(394)]
    public partial class P_SC_ForbiddenSpeakTime_Ntf
    {
        public int forbiddenTime;
    }
}
