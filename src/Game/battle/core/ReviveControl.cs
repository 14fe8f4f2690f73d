public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class ReviveControl : UnitControlBase
    {
        public byte reviveTimes;

        public ReviveControl(BattleUnit owner) : base(owner) { }

        public ReviveControl() { }
    }
}
