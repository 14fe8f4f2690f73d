public static partial class ProtoC
{
    /// <summary>All modifiers of one attribute of a unit.</summary>
    [Record]
    public partial class BattleAttributeChange
    {
        public int value;
        public int percent;
        public Pool<BattleAttributeFixValue> fixedValues; // the newest one whose skill still runs wins
        public List<BattleAttributeTurnInfo> turnInfoList;
    }

    [Record]
    public partial class BattleAttributeFixValue
    {
        public Handle handle; // the skill that pins the value
        public int fixedValue;
    }

    /// <summary>Turns a share of one attribute into another.</summary>
    [Record]
    public partial class BattleAttributeTurnInfo
    {
        public byte priority;
        public byte type;
        public int fromValue;
        public int toValue; // in thousandths
        public int maxValue; // 0 for no limit
    }
}
