public static partial class ProtoC
{
    /// <summary>Carries a battle's frames over UDP too.</summary>
    [Pending]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class UDPControl : BattleControlBase;
}
