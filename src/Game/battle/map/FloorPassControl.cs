public static partial class ProtoC
{
    /// <summary>Decides when a floor is passed or lost.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class FloorPassControl : BattleControlBase;
}
