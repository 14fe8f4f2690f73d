public static partial class ProtoC
{
    /// <summary>Who killed the hero, and where.</summary>
    [Message(45)]
    public partial class P_CS_SaveDeadData_Ntf
    {
        public int level;
        public int floor;
        public int weaponID;
        public int killerID;
        public int killerType;
        public int weaponType; // -1 without a weapon
    }

    /// <summary>A floor was passed.</summary>
    [Message(46)]
    public partial class P_CS_SavePassData_Ntf
    {
        public int level;
        public int floor;
        public int weaponID;
        public int weaponType; // -1 without a weapon
    }

    /// <summary>The damage dealt on a passed floor.</summary>
    [Message(50)]
    public partial class P_CS_SaveDamageData_Ntf
    {
        public int level;
        public int floor;
        public int weaponID;
        public int weaponType; // 255 without a weapon
        public int damage;
    }

    /// <summary>The damage taken on a passed floor.</summary>
    [Message(51)]
    public partial class P_CS_SaveBearDamageData_Ntf
    {
        public int level;
        public int floor;
        public int weaponID;
        public int weaponType; // 255 without a weapon
        public int bearDamage;
    }

    [Message(655)]
    public partial class P_CB_ReportDamage_Req
    {
        public long dps;
        public int duration;
        public List<int> equips; // item ids of the worn equipment
    }

    [Message(657)]
    public partial class P_BC_ReportDamage_Ack
    {
        public ushort code;
        public long currentMaxDps; // the least that is worth another report
    }

    /// <summary>Tells how far the player got in the tutorial.</summary>
    [Message(551)]
    public partial class P_CB_ReportGuideProgress_Ntf
    {
        public int frame;
        public string progress;
    }
}
