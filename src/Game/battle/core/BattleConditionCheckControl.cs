public static partial class ProtoC
{
    /// <summary>Conditions about the battle.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleConditionCheckControl : BattleControlBase;
}
