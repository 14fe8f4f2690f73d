public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitTalentControl : UnitControlBase
    {
        public override bool isEnabled() => getOwner().isHero();
    }
}
