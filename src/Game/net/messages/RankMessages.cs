public static partial class ProtoC
{
    /// <summary>The endless mode's ranking of earlier weeks.</summary>
    [Message(413)]
    public partial class P_CS_GetHistoryRank_Req;

    [Message(408)]
    public partial class P_SC_GetHistoryRank_Ack
    {
        public List<HistoryRankData> datas;
    }

    /// <summary>The ranking of one checkpoint of the endless mode.</summary>
    [Message(410)]
    public partial class P_CS_GetLevelRank_Req
    {
        public int checkPoint;
    }

    [Message(411)]
    public partial class P_SC_GetLevelRank_Ack
    {
        public List<LevelRankData> datas;
    }

    /// <summary>The endless mode's ranking for one weapon type.</summary>
    [Message(540)]
    public partial class P_CS_GetWeaponRank_Req
    {
        public byte weaponType;
    }

    [Message(538)]
    public partial class P_SC_GetWeaponRank_Ack
    {
        public List<LevelRankData> datas;
    }

    /// <summary>Loads the floor ranking; it follows in parts.</summary>
    [Message(729)]
    public partial class P_CB_GetFloorRank_Req;

    [Message(737)]
    public partial class P_BC_GetFloorRank_Ack
    {
        public ushort code;
        public ushort count; // number of places to come
    }

    [Message(695)]
    public partial class P_BC_GetFloorRank_Ntf
    {
        public List<FloorRankData> datas;
    }

    /// <summary>The floor ranking over all servers.</summary>
    [Message(745)]
    public partial class P_CS_GetGlobalFloorRank_Req;

    [Message(747)]
    public partial class P_SC_GetGlobalFloorRank_Ack
    {
        public List<GlobalFloorRankData> datas;
    }

    [Message(675)]
    public partial class P_CS_GetGuildRaidRank_Req
    {
        public byte type;
        public int raidID;
    }

    [Message(674)]
    public partial class P_SC_GetGuildRaidRank_Ack
    {
        public ushort code;
        public List<RaidRankData> datas;
    }

    /// <summary>Asks for a ranked player's hero.</summary>
    [Message(415)]
    public partial class P_CS_QueryRankUserData_Req
    {
        public int userID;
        public byte charIndex;
    }

    [Message(416)]
    public partial class P_SC_QueryRankUserData_Ack
    {
        [EndsUnless(0)] public ushort code;
        public UTF8String nickname;
        public List<Item> items;
        public List<EquipedSkill> equipSkills;
        public int level;
        public PreData preData;
        public List<EquipFashionData> fashions;
    }
}
