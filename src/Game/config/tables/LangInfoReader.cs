/*
 * Finds game texts by sheet, id and region, and ids by text. onLoaded builds a map from sheet to
 * id to the list of versions, in which the region is the index; currency symbols are read from the
 * table row itself.
 */
namespace brav.localization;

/// <summary>The texts of the game in all its languages.</summary>
public sealed class LangInfoReader : DataReader<LangInfoReader, LangInfo>
{
    private readonly Dictionary<uint, OrderedDictionary<uint, List<string>>> m_map = [];

    /// <summary>
    /// The cast to uint turns a negative region into a huge number, so one comparison rejects both
    /// ends of the range.
    /// </summary>
    public string? findText(byte sheet, uint id, int region) =>
        m_map.TryGetValue(sheet, out var texts) && texts.TryGetValue(id, out var text) && (uint)region < text.Count
            ? text[region]
            : null;

    /// <summary>The first entry with this text; 0 without one.</summary>
    public uint findID(string text, byte sheet, int region)
    {
        if (!m_map.TryGetValue(sheet, out var texts))
            return 0;
        // Carriage returns are dropped so that text with Windows line breaks matches the stored
        // versions, which break lines with a bare newline.
        text = text.Replace("\r", "");
        foreach (var (id, versions) in texts)
            if ((uint)region < versions.Count && versions[region] == text)
                return id;
        return 0;
    }

    public string? getCurrencySymbol()
    {
        var symbols = getItem((uint)LANG_SHEET_CODE.LCS_SYMBOL)?.langInfoDetails;
        // The symbols are the versions of the sheet's second entry, hence the check for more than
        // one.
        return symbols?.Count > 1 ? symbols[1].langInfo.ElementAtOrDefault(LocalizationConfigure.region) : null;
    }

    protected override void onLoaded()
    {
        m_map.Clear();
        foreach (var sheet in getAllItem().Values)
        {
            var texts = m_map[sheet.id] = new OrderedDictionary<uint, List<string>>(sheet.langInfoDetails.Count);
            foreach (var detail in sheet.langInfoDetails)
            {
                var versions = detail.langInfo;
                // A written backslash and n become a real line break. The list is changed in place
                // and shared with the row, so both show the new text.
                for (var i = 0; i < versions.Count; i++)
                    versions[i] = versions[i].Replace("\\n", "\n");
                texts.TryAdd(detail.id, versions);
            }
        }
    }
}
