public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class ReviveControl : UnitControlBase
    {
        public byte reviveTimes;
    }
}
