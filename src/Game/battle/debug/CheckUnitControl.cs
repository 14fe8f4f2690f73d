public static partial class ProtoC
{
    /// <summary>Keeps figures of a hero's fights, by which the server can tell what can't be.</summary>
    [Pending]
    [RegisterControl(typeof(BattleUnit), LateRoutine = true)]
    public partial class CheckUnitControl : UnitControlBase
    {
        public void updateHurt(int damage) { }

        public void updateMaxDamage(int damage) { }
    }
}
