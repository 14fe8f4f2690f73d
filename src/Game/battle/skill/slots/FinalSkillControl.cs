public static partial class ProtoC
{
    /// <summary>Collects a hero's energy and turns it into charges of the final skill.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class FinalSkillControl : UnitControlBase
    {
        public int energy;
        public int count; // stored charges
    }
}
