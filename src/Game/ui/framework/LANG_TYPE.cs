public static partial class ProtoC
{
    /// <summary>The languages that texts are shown in.</summary>
    public enum LANG_TYPE
    {
        CN, // the source of every text
        EN,
        TC,
        JP,
        KR,
    }
}
