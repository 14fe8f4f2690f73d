public static partial class ProtoC
{
    /// <summary>Loads the team raids passed and the reward still to be taken; both follow in parts.</summary>
    [Message(291)]
    public partial class P_CS_GetMpRaidData_Req;

    [Message(288)]
    public partial class P_SC_GetMpRaidData_Ack
    {
        public int dataCount; // number of raids to come
        public int rewardCount; // number of rewards to come
        public int instanceID;
        public int level;
        public int isReset; // 1 when the reward was drawn again
    }

    [Message(290)]
    public partial class P_SC_GetMpRaidData_Ntf
    {
        public List<MPRaidData> datas;
    }

    [Message(289)]
    public partial class P_SC_GetMpRaidReward_Ntf
    {
        public List<RewardItem> rewards;
    }

    /// <summary>A level of a team raid was passed.</summary>
    [Message(281)]
    public partial class P_CS_InstanceBattleResult_Req
    {
        public ushort result;
        public int score;
    }

    [Message(282)]
    public partial class P_SC_InstanceBattleResult_Ack
    {
        [EndsUnless(0)] public ushort code;
        public ushort rewardCount; // number of rewards to come
    }

    [Message(283)]
    public partial class P_SC_InstanceBattleResult_Ntf
    {
        public List<RewardItem> rewardList;
    }

    /// <summary>Draws the waiting reward again.</summary>
    [Message(284)]
    public partial class P_CS_ResetInstanceReward_Req;

    [Message(285)]
    public partial class P_SC_ResetInstanceReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public ushort rewardCount; // number of rewards to come
    }

    [Message(287)]
    public partial class P_CS_TakeInstanceReward_Req;

    [Message(286)]
    public partial class P_SC_TakeInstanceReward_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Asks how far other players got in a raid.</summary>
    [Message(334)]
    public partial class P_CS_QueryMpRaidData_Req
    {
        public List<int> idList;
        public int raidID;
    }

    [Message(335)]
    public partial class P_SC_QueryMpRaidData_Ack
    {
        [EndsUnless(0)] public ushort code;
        public List<QueryResult> queryResultList;
    }

    /// <summary>A guild team's pass, for the guilds' ranking.</summary>
    [Message(676)]
    public partial class P_CS_InstanceResult_Ntf
    {
        public RaidRankData data;
    }

    [Message(279)]
    public partial class P_CS_GetInstanceData_Req;

    [Message(278)]
    public partial class P_SC_GetInstanceData_Ack
    {
        public List<InstanceData> dataList;
    }
}
