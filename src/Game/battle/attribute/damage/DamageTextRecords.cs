public static partial class ProtoC
{
    /// <summary>How large damage numbers are shortened.</summary>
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
        public int value; // from which on the unit is used
        public string desc;
    }

    [Record]
    public partial class DeathTipInfo
    {
        public uint id;
        public LangText tip;
    }
}
