public static partial class ProtoC
{
    /// <summary>A text that is shown in the player's language.</summary>
    [Record]
    public partial class LangText
    {
        public uint langID;
        public byte langSheet; // LANG_SHEET_CODE

        [NotOnWire] private readonly string? m_original_text;

        public LangText()
        {
        }

        /// <summary>A text of the program's own, in the language in which it is written.</summary>
        [Pending]
        public LangText(string text, LANG_SHEET_CODE sheet)
        {
            m_original_text = text;
            langSheet = (byte)sheet;
        }

        public static implicit operator string?(LangText? text) => text?.getText();

        [Pending] public string? getText() => m_original_text;

        public override string? ToString() => getText();
    }
}
