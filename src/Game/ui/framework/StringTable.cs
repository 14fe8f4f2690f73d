/// <summary>The texts that are written in the code, each one <see cref="LangText"/> for the whole run.</summary>
public static class StringTable
{
    private static readonly Dictionary<ulong, LangText> g_texts = [];

    /// <param name="sheet">The sheet of the translations; the first request for a text decides.</param>
    public static LangText getText(string text, LANG_SHEET_CODE sheet = LANG_SHEET_CODE.LCS_OTHER)
    {
        var key = HashUtils.StringToHash(text);
        if (!g_texts.TryGetValue(key, out var found))
            g_texts[key] = found = new LangText(text, sheet);
        return found;
    }
}
