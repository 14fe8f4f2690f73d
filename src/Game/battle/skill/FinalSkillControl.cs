public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class FinalSkillControl : UnitControlBase
    {
        public int energy;
        public int count;

        /// <summary>
        /// Evaluated on each call, so the answer follows what the owner is now.
        /// </summary>
        public override bool isEnabled() => getOwner().isHero();
    }
}
