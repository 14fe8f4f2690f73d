public static partial class ProtoC
{
    /// <summary>The camp's extractor of magic gas.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleExtractorControl : BattleControlBase
    {
        public int getLevel() => 0;
    }
}
