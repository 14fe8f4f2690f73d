public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitHandBookControl : UnitControlBase
    {
        public override bool isEnabled() => getOwner().isHero();
    }
}
