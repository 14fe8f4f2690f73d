public static partial class ProtoC
{
    /// <summary>The texts of one area of the game.</summary>
    [Record]
    public partial class LangInfo
    {
        [NamedBy<LANG_SHEET_CODE>] public uint id;
        public PyxoArray<LangInfoDetail> langInfoDetails;
    }

    [Record]
    public partial class LangInfoDetail
    {
        public uint id;
        public List<string> langInfo; // by region
    }

    public enum LANG_SHEET_CODE : byte
    {
        LSC_ITEM,
        LSC_COMPASS,
        LSC_SKILL,
        LSC_DIALOG,
        LSC_UNIT,
        LCS_FLOOR,
        LCS_GLOBAL,
        LCS_FORGE,
        LCS_UI,
        LCS_OTHER,
        LCS_ACHIEVEMENT,
        LCS_QUEST,
        LCS_REWARD,
        LCS_RAID,
        LCS_ACTIVITY,
        LCS_ENDLESS,
        LCS_FASHION,
        LCS_SHOP,
        LCS_SYMBOL,
        LCS_EXPRESSION,
    }
}
