public static partial class ProtoC
{
    [Record]
    public partial class CongratulationInfo
    {
        public uint id;
        public byte type;
        public LangText text;
        public ConditionDetail condition;
    }

    [Record]
    public partial class CurseAltarOptionInfo
    {
        public byte id;
        public LangText text;
        public byte confirm;
        public LangText confirmText;
        public CurseAltarOptionFunc func;
        public CostDetail costItem;
    }

    [Record]
    public partial class CurseAltarOptionFunc
    {
        public byte type;
        public string param; // a skill combine
    }

    [Record]
    public partial class CurseBuffInfo
    {
        [RowOf<BuffInfo>] public uint id;
        public LangText desc;
    }
}
