public static partial class ProtoC
{
    [Record]
    public partial class AttributeData
    {
        [NamedBy<BATTLE_ATTRIBUTE_TYPE>] public byte attributeType;
        public int attributeValue;
    }

    /// <summary>An attribute that an item can get, and the range of its value.</summary>
    [Record]
    public partial class AttributeGenerateInfo
    {
        [NamedBy<BATTLE_ATTRIBUTE_TYPE>] public byte type;
        [NamedBy<VALUE_TYPE>] public byte valueType;
        public int minValue;
        public int maxValue;
    }

    /// <summary>How an attribute is named, ordered and written.</summary>
    [Record]
    public partial class AttributeSortInfo
    {
        public uint id;
        [NamedBy<BATTLE_ATTRIBUTE_TYPE>] public byte attributeName;
        public ushort sortType;
        public LangText CHN_name;
        public byte isPercent;
        public byte decimalNum;
        public byte isDecimal;
    }

    /// <summary>How the strength of a resistance is drawn.</summary>
    [Record]
    public partial class ResistanceInfo
    {
        public uint id; // expected resistance in thousandths
        public List<int> resistanceList; // weights of resisting 0, 25, 50 ... percent
    }

    [Record]
    public partial class ResetIncreaseInfo
    {
        public uint id; // number of the reset
        [NamedBy<DRAWING_FORGE_COST_TYPE>] public byte costType;
        public int costValue;
    }

    [Record]
    public partial class ExpInfo
    {
        public uint id;
        public uint level;
        public uint exp;
    }

    [Record]
    public partial class CharacterAttr
    {
        public uint hair;
        public uint hp;
        public uint mp;
        public uint strength;
        public uint agile;
        public uint intellect;
        public uint physique;
    }

    [Record]
    public partial class CharacterAttrInfo
    {
        public uint id;
        public List<CharacterAttr> attrList;
    }
}
