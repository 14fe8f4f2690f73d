public static partial class ProtoC
{
    /// <summary>The boards with text that stand in the battle.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class CallBoardControl : BattleControlBase;
}
