public static partial class ProtoC
{
    /// <summary>Loads the achievements; the ids of finished ones come first.</summary>
    [Message(166)]
    public partial class P_CS_LoadAchievementInfo_Req;

    [Message(158)]
    public partial class P_SC_LoadAchievementLogBody_Ntf
    {
        /// <summary>
        /// Holds bare ids, not Achievement records. They arrive ahead of
        /// P_SC_LoadAchievementInfo_Ack, which itself carries only a count of the finished ones.
        /// </summary>
        public List<uint> infos;
    }

    [Message(167)]
    public partial class P_SC_LoadAchievementInfo_Ack
    {
        /// <summary>
        /// Has no EndsUnless, so the count and the list follow whatever the code is.
        /// </summary>
        public ushort code;
        public ushort finishCount;
        public List<Achievement> vecAchievementInfo;
    }

    [Message(162)]
    public partial class P_SC_AcceptAchievement_Ntf
    {
        public Achievement achievement;
    }

    [Message(173)]
    public partial class P_SC_AcceptAchievementsList_Ntf
    {
        public List<uint> achievementIDList;
    }

    /// <summary>Reports progress that is counted by the client.</summary>
    [Message(177)]
    public partial class P_CS_UpdateAchievement_Req
    {
        public uint achievementID;
        /// <summary>
        /// Picks the one object of the achievement that data describes, so progress on two objects
        /// takes two messages.
        /// </summary>
        public byte objectIndex;
        public byte finished;
        public QuestObjectData data;
    }

    [Message(157)]
    public partial class P_SC_UpdateAchievement_Ack
    {
        /// <summary>
        /// Any code but 0 ends the message here, and achievementID is then not sent.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// The ack names the achievement but not the objectIndex, so it can't tell apart two
        /// pending updates of the same achievement.
        /// </summary>
        public uint achievementID;
    }

    /// <summary>Progress counted by the server.</summary>
    [Message(163)]
    public partial class P_SC_UpdateAchievement_Ntf
    {
        public uint achievementID;
        /// <summary>
        /// Same layout as the client's own report, so both describe progress by achievement and
        /// object.
        /// </summary>
        public byte objectIndex;
        public byte finished;
        public QuestObjectData data;
    }

    [Message(160)]
    public partial class P_SC_FinishAchievement_Ntf
    {
        public uint achievementID;
    }

    [Message(165)]
    public partial class P_CS_TakeAchievementReward_Req
    {
        public uint achievementID;
    }

    [Message(152)]
    public partial class P_SC_TakeAchievementReward_Ack
    {
        /// <summary>
        /// A refused reward sends the code alone, without the id or an item version.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public uint achievementID;
        public int itemVersion;
    }
}
