public static partial class ProtoC
{
    /// <summary>A text that is shown in the player's language.</summary>
    [Record]
    public partial class LangText
    {
        public uint langID;
        public byte langSheet; // LANG_SHEET_CODE

        public static implicit operator string?(LangText? text) => text?.getText();

        [Pending] public string? getText() => null;

        public override string? ToString() => getText();
    }
}
