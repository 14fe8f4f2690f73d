public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class UnitTeamControl : UnitControlBase
    {
        public int id; // 0 for no team
        public byte quality; // ITEM_QUALITY_TYPE from which the hero takes part in rolls
    }
}
