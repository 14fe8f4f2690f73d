public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitAmuletControl : UnitControlBase
    {
        public UnitAmuletControl(BattleUnit owner) : base(owner) { }

        public UnitAmuletControl() { }
    }
}
