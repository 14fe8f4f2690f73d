using brav.localization;

public static partial class ProtoC
{
    /// <summary>
    /// A text that is shown in the player's language: looked up when it is read, and again once the language has
    /// changed.
    /// </summary>
    [Record]
    public partial class LangText
    {
        public uint langID;
        [NamedBy<LANG_SHEET_CODE>] public byte langSheet;

        [NotOnWire] private string? m_text;
        [NotOnWire] private string? m_original_text;
        [NotOnWire] private int m_region; // of m_text

        public LangText()
        {
        }

        /// <summary>Looks up the entry that holds this text; without one, the text is used in every language.</summary>
        public LangText(string text, LANG_SHEET_CODE sheet, int region = 0)
        {
            m_original_text = text;
            langSheet = (byte)sheet;
            langID = LangInfoReader.getInstance().findID(text, langSheet, region);
        }

        public static implicit operator string?(LangText? text) => text?.getText();

        public string? getText()
        {
            var region = LocalizationConfigure.region;
            if (!string.IsNullOrEmpty(m_text) && m_region == region)
                return m_text;
            m_region = region;
            return m_text = reloadText();
        }

        public string? reloadText() =>
            LangInfoReader.getInstance().findText(langSheet, langID, m_region) ?? m_original_text;

        /// <summary>The text in the language in which the game is written.</summary>
        public string? getOriginalText()
        {
            if (string.IsNullOrEmpty(m_original_text))
                m_original_text = LangInfoReader.getInstance().findText(langSheet, langID, (int)LANG_TYPE.CN);
            return m_original_text;
        }

        public override string? ToString() => getText();
    }
}
