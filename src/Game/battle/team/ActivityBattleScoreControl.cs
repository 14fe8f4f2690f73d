public static partial class ProtoC
{
    /// <summary>The ranking in a battle of an activity.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), LateRoutine = true)]
    public partial class ActivityBattleScoreControl : BattleControlBase
    {
        /// <summary>The unit's place, from 1; 0 for none.</summary>
        public int getRank(Handle unit) => 0;
    }
}
