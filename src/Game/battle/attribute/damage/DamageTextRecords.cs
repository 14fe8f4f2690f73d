public static partial class ProtoC
{
    /// <summary>How large damage numbers are abbreviated.</summary>
    [Record]
    public partial class DmgDescInfo
    {
        [NamedBy<LANG_TYPE>] public uint id;
        public DamageDescInfo firstDmgInfo;
        public DamageDescInfo secondDmgInfo;
    }

    [Record]
    public partial class DamageDescInfo
    {
        public int value; // the unit is used from this value on
        public string desc;
    }

    [Record]
    public partial class DeathTipInfo
    {
        public uint id;
        public LangText tip;
    }
}
