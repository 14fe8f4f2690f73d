public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitHandBookControl : UnitControlBase
    {
        public UnitHandBookControl(BattleUnit owner) : base(owner) { }

        /// <summary>
        /// Passes no owner, unlike the constructor above, so only the base class's defaults apply.
        /// </summary>
        public UnitHandBookControl() { }
    }
}
