public static partial class ProtoC
{
    [Record]
    public partial class TaoismCompassInnerInfo
    {
        public const int GEM_CNT = 4;

        public uint id; // the ring's gems as hexadecimal digits, in ascending order
        [RowOf<BuffInfo>] public uint buffID;
        public LangText name;
        [SpriteName] public string icon;
        public LangText desc;
        [RowOf<BuffInfo>] public uint subBuffID; // taken away when the pattern breaks
        public bool showHandbook;

        public int[] getGems() => TaoismCompassControl.decodePattern(id, GEM_CNT);

        public string getDesc(BattleUnit? unit) => desc.getText() ?? "";
    }

    [Record]
    public partial class TaoismCompassOuterInfo
    {
        public const int GEM_CNT = 3;

        public uint id; // the column's gems as hexadecimal digits, from the inner ring out
        [RowOf<BuffInfo>] public uint buffID;
        public LangText name;
        [SpriteName] public string icon;
        public LangText desc;
        public int baseValue;
        public int levelIncrease; // hero levels for each step of the value
        public int addition;
        public bool isPercent;
        public bool showHandbook;

        public int[] getGems() => TaoismCompassControl.decodePattern(id, GEM_CNT);

        /// <summary>Returns the description, followed by the value at the unit's level if there is a unit and a value.</summary>
        public string getDesc(BattleUnit? unit)
        {
            if (unit == null || (baseValue, levelIncrease, addition) == (0, 0, 0))
                return desc.getText() ?? "";
            var steps = levelIncrease == 0 ? 0 : (unit.attribute.level - 1) / levelIncrease;
            return $"{desc}{baseValue + (steps * addition)}{(isPercent ? "%" : "")}";
        }
    }

    /// <summary>What an altar offers.</summary>
    [Record]
    public partial class TaoismCompassSpawnInfo
    {
        [RowOf<UnitInfo>] public uint id;
        public string name;
        public byte count;
        [RowOf<TaoismCompassGenerateInfo>] public List<GenerateWeightItem> weightList;
        public byte repeatable;
    }

    [Record]
    public partial class TaoismCompassGenerateInfo
    {
        public uint id;
        public string name;
        public byte randomGem; // not 0: drawn when the offer is taken
        [RowOf<GemGenerateGroupInfo>] public uint gem;
        public byte randomLayer;
        [RowOf<LayerGenerateGroupInfo>] public uint layer;
        public byte randomPos;
        [RowOf<PosGenerateGroupInfo>] public uint pos;
        [RowOf<TaoismGemCostGasInfo>] public uint costID;
    }

    [Record]
    public partial class TaoismGemCostGasInfo
    {
        public uint id;
        public List<MagCostItem> infoList;
    }

    public enum GEM_TYPE : byte
    {
        GT_NONE,
        GT_YELLOW,
        GT_RED,
        GT_BLUE,
        GT_DARK,
        GT_RED_1,
        GT_YELLOW_1,
        GT_BLUE_1,
        GT_COUNT,
    }
}
