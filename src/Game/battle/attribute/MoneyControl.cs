public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class MoneyControl : UnitControlBase
    {
        public int initGCash; // the gold the hero came with
    }
}
