public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class CurseControl : UnitControlBase
    {
        public byte curseCount;

        /// <summary>
        /// The answer depends on the owner's kind alone, not on curseCount.
        /// </summary>
        public override bool isEnabled() => getOwner().isHero();
    }
}
