public static partial class ProtoC
{
    [Message(733)]
    public partial class P_CS_GetGuildScore_Req
    {
        public byte type; // which week's
    }

    [Message(699)]
    public partial class P_SC_GetGuildScore_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int rankListCount; // number of guilds to come
        public bool isTake; // the reward has been taken
        public int score;
    }

    [Message(721)]
    public partial class P_SC_GetGuildScore_Ntf
    {
        public List<GuildScoreData> rankList;
    }

    [Message(687)]
    public partial class P_CS_GetPresonScore_Req
    {
        public byte type; // which week's
    }

    [Message(736)]
    public partial class P_SC_GetPresonScore_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int rankListCount; // number of players to come
        public bool isTake; // the reward has been taken
        public int score;
    }

    [Message(722)]
    public partial class P_SC_GetPresonScore_Ntf
    {
        public List<PresonScoreData> rankList;
    }

    [Message(704)]
    public partial class P_CS_TakeGuildBattleReward_Req
    {
        public byte type; // 0 the guild's, 1 the player's own
    }

    [Message(719)]
    public partial class P_SC_TakeGuildBattleReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
        public List<RewardItem> itemList;
    }

    /// <summary>What a hero scored, reported with the battle's results.</summary>
    [Message(723)]
    public partial class P_CS_GuildBattleResult_Ntf
    {
        public int userID;
        public UTF8String nickname;
        public int score;
        public int world;
        public UTF8String guildName;
        public byte icon;
        public UTF8String realName;
    }
}
