public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), LateRoutine = true)]
    public partial class UnitExitControl : UnitControlBase
    {
        public byte prepareExit; // 1 while the hero wants to leave the floor

        public override bool isEnabled() => getOwner().isHero();
    }
}
