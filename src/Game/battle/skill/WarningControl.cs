public static partial class ProtoC
{
    /// <summary>Keeps an exit, a chest or an altar closed until its conditions are met.</summary>
    [Pending]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class WarningControl : UnitControlBase;
}
