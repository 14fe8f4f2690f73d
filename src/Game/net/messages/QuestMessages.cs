public static partial class ProtoC
{
    /// <summary>Loads the quests; the ids of finished ones come first.</summary>
    [Message(153)]
    public partial class P_CS_LoadQuestInfo_Req;

    [Message(172)]
    public partial class P_SC_LoadQuestLogBody_Ntf
    {
        /// <summary>
        /// Bare ids without progress, unlike the full Quest entries that P_SC_LoadQuestInfo_Ack
        /// brings afterwards.
        /// </summary>
        public List<uint> infos;
    }

    [Message(155)]
    public partial class P_SC_LoadQuestInfo_Ack
    {
        /// <summary>
        /// Not marked with EndsUnless, so vecQuestInfo is part of the message whatever the code is.
        /// </summary>
        public ushort code;
        public List<Quest> vecQuestInfo;
    }

    [Message(154)]
    public partial class P_SC_AcceptQuest_Ntf
    {
        public Quest quest;
    }

    /// <summary>Reports progress that is counted by the client.</summary>
    [Message(170)]
    public partial class P_CS_UpdateQuest_Req
    {
        public uint questID;
        /// <summary>
        /// Together with questID this picks the one objective that data describes, so a quest with
        /// three changed objectives needs three requests.
        /// </summary>
        public byte objectIndex;
        public byte finished;
        public QuestObjectData data;
    }

    [Message(175)]
    public partial class P_SC_UpdateQuest_Ack
    {
        /// <summary>
        /// A failure ends the message before questID, so the client must remember which quest it
        /// reported.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public uint questID;
    }

    /// <summary>Progress counted by the server.</summary>
    [Message(143)]
    public partial class P_SC_UpdateQuest_Ntf
    {
        public uint questID;
        public byte objectIndex;
        public byte finished;
        public QuestObjectData data;
        /// <summary>
        /// Present only when the server does the counting; P_CS_UpdateQuest_Req has the other four
        /// fields but no time.
        /// </summary>
        public int time;
    }

    [Message(156)]
    public partial class P_SC_FinishQuest_Ntf
    {
        /// <summary>
        /// Finishing brings no reward with it; that is asked for separately with
        /// P_CS_TakeQuestReward_Req.
        /// </summary>
        public uint questID;
    }

    [Message(151)]
    public partial class P_CS_TakeQuestReward_Req
    {
        public uint questID;
    }

    [Message(149)]
    public partial class P_SC_TakeQuestReward_Ack
    {
        /// <summary>
        /// A code other than 0 ends the message here, so neither the quest nor a new itemVersion is
        /// named on failure.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public uint questID;
        public int itemVersion;
    }

    /// <summary>The daily quests were renewed.</summary>
    [Message(245)]
    public partial class P_SC_RefreshQuest_Ntf
    {
        /// <summary>
        /// The message brings no quests, only this value, so the renewed ones have to reach the
        /// client through other messages.
        /// </summary>
        public byte type;
    }

    [Message(244)]
    public partial class P_CS_DebugRefreshQuest_Req;

    [Message(243)]
    public partial class P_SC_DebugRefreshQuest_Ack
    {
        public ushort code;
    }
}
