public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class MopanControl : UnitControlBase
    {
        public List<MopanCell> cells;

        /// <summary>
        /// Only heroes use the board; it is disabled on other battle units.
        /// </summary>
        public override bool isEnabled() => getOwner().isHero();
    }
}
