public static partial class ProtoC
{
    /// <summary>The ranking in a battle of an activity.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), LateRoutine = true)]
    public partial class ActivityBattleScoreControl : BattleControlBase;
}
