public static partial class ProtoC
{
    /// <summary>What a unit says and offers when it is talked to.</summary>
    [Pending]
    [RegisterControl(typeof(BattleUnit))]
    public partial class DialogueControl : UnitControlBase
    {
        public readonly DialogueContext funcUseContext = new();

        public void startDialogue(uint dialogueID) { }
    }
}
