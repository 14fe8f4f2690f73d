public static partial class ProtoC
{
    [Record]
    public partial class DifficultyConfigInfo
    {
        [NamedBy<DIFFICULTY_TYPE>] public uint id;
        public LangText name;
        public uint flashIncreaseRate;
        public uint boPiTimes; // how often each hero may skin a carcass
    }

    /// <summary>Why an item can't be used on a difficulty.</summary>
    [Record]
    public partial class DifficultLimitErrInfo
    {
        public uint id; // the difficulties that forbid it, one bit for each
        public LangText text;
    }

    [Record]
    public partial class GiftCodeErrorInfo
    {
        public uint id;
        public byte errorCode;
        public LangText notice;
    }

    [Record]
    public partial class SdkErrorCodeInfo
    {
        public uint id;
        public int errorCode;
        public LangText desc;
    }

    [Record]
    public partial class ServerIndexInfo
    {
        public string name;
        public uint index;
    }
}
