public static partial class ProtoC
{
    /// <summary>Hit points that a unit takes along to the next floor, in percent.</summary>
    [Record]
    public partial class UnitHpInfo
    {
        public uint unitID;
        public int hp;
    }

    [Record]
    public partial class BaseAttrData
    {
        public int hp;
        public int mp;
        public int strength;
        public int agile;
        public int intellect;
        public int physique;
    }

    /// <summary>Attribute points spent by the player.</summary>
    [Record]
    public partial class IncreaseData
    {
        public int strength;
        public int legerity;
        public int intellect;
        public int physique;
    }

    /// <summary>One value of a hero's summary.</summary>
    [Record]
    public partial class BattleDataInfo
    {
        public byte type; // SUMMATION_DETAIL_TYPE
        public int value;
        public bool isAdd;
    }

    public enum SUMMATION_DETAIL_TYPE : byte
    {
        SDT_FLOOR,
        SDT_MAGICGAS,
        SDT_DEVILS,
        SDT_GEMS,
        SDT_TIME,
        SDT_TEAM,
        SDT_COUNT,
    }
}
