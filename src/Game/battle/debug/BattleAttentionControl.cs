public static partial class ProtoC
{
    /// <summary>Tells the player of what needs attention in the battle.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleAttentionControl : BattleControlBase;
}
