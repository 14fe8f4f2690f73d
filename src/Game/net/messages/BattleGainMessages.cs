public static partial class ProtoC
{
    /// <summary>What a hero takes out of a battle; the details follow.</summary>
    [Message(214)]
    public partial class P_CB_BattleGainsStart_Ntf
    {
        public uint frameNum;
        public int gcash; // change since the hero entered
        public int mcash; // change since the hero entered
        public uint exp;
        public ushort level;
        public string useDebugCommand;
        public string leaveReason;
        public int bopiCount;
        public int guildBattlePoint;
    }

    /// <summary>The hero's state, to carry on with in the next battle.</summary>
    [Message(99)]
    public partial class P_CB_UnitBattleData_Ntf
    {
        public UnitBattleDataLua data;
    }

    /// <summary>The hero's attribute points, if they changed.</summary>
    [Message(100)]
    public partial class P_CB_SaveIncreaseData_Ntf
    {
        public IncreaseData increaseData;
    }

    /// <summary>The hero's skill slots, if they changed.</summary>
    [Message(325)]
    public partial class P_CB_SaveEquipedSkill_Ntf
    {
        public List<EquipedSkill> skills;
    }

    /// <summary>How far the random events have shifted; only from the player who opened the battle.</summary>
    [Message(310)]
    public partial class P_CB_UnitWeightInfo_Ntf
    {
        public int globalWeightChangeIndex;
        public int newbieWeightChangeIndex;
        public int openingWeightChangeIndex;
    }

    /// <summary>Closes the gains.</summary>
    [Message(264)]
    public partial class P_CB_BattleGainsEnd_Req
    {
        public uint size; // bytes of all of them, this one included
    }

    [Message(215)]
    public partial class P_BC_BattleGainsEnd_Ack
    {
        public ushort code;
    }

    /// <summary>What the boss dropped, as found by replaying the battle.</summary>
    [Message(417)]
    public partial class P_CB_BossDrop_Ntf
    {
        public int randomSeed;
        public List<int> dropItems;
    }

    [Message(697)]
    public partial class P_CS_BattleGainReport_Ntf
    {
        public string battleID;
        public List<ItemCountData> itemCountDataList;
        public int time;
        public int userID;
    }
}
