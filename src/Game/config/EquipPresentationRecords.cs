public static partial class ProtoC
{
    [Record]
    public partial class EquipTypeName
    {
        public uint id; // equipment type + 1
        public LangText equipTypeName;
    }

    [Record]
    public partial class SuitInfo
    {
        public uint id;
        public LangText name;
        [RowOf<ItemInfo>] public List<uint> equipList;
        public List<SuitEffect> effectList;
    }

    [Record]
    public partial class SuitEffect
    {
        public byte count; // pieces that must be worn
        [RowOf<ItemGenerateAttrInfo>] public uint effectID;
    }

    [Record]
    public partial class SuitCount
    {
        [RowOf<SuitInfo>] public uint suitID;
        public byte count;
    }

    [Record]
    public partial class WeaponInfo
    {
        public uint id;
        public string name;
    }

    /// <summary>The buff that heroes have on a hunting floor, and the weapon shown with it.</summary>
    [Record]
    public partial class WeaponBuffInfo
    {
        [NamedBy<EQUIP_TYPE>] public byte weaponType;
        [RowOf<BuffInfo>] public uint buff;
    }

    /// <summary>How equipment lies on an altar or in a furnace.</summary>
    [Record]
    public partial class ShowEquipInfo
    {
        public uint id;
        [NamedBy<SHOW_EQUIP_TYPE>] public byte type;
        public List<ShowEquipData> showEquipDataList;
    }

    [Record]
    public partial class ShowEquipData
    {
        [NamedBy<EQUIP_TYPE>] public byte equipType;
        public int PositionX; // in thousandths
        public int PositionY;
        public int PositionZ;
        public int RotationX; // in degrees
        public int RotationY;
        public int RotationZ;
    }

    public enum SHOW_EQUIP_TYPE : byte
    {
        SET_SOULALTAR,
        SET_FURNACE,
    }
}
