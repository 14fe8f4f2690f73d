public static partial class ProtoC
{
    /// <summary>The stance for a pair of weapons.</summary>
    [Record]
    public partial class AnimationBlendInfo
    {
        public uint id;
        [NamedBy<EQUIP_TYPE>] public byte mainWeapon;
        [NamedBy<EQUIP_TYPE>] public byte assistWeapon;
        public byte blendParam;
    }

    [Record]
    public partial class AnimationConfigInfo
    {
        public uint id;
        public string animStateName;
        public byte needRL;
        public byte needRR;
    }

    [Record]
    public partial class AnimationWeaponRSocketInfo
    {
        public uint id;
        [NamedBy<EQUIP_TYPE>] public byte type;
        public string l_socket;
        public string r_socket;
    }

    /// <summary>A unit that is animated at the full rate however far away it is.</summary>
    [Record]
    public partial class AnimationWhiteList
    {
        [RowOf<UnitInfo>] public uint id;
    }
}
