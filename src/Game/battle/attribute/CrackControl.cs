public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class CrackControl : UnitControlBase
    {
        public Handle crackSkill;
        public bool cracked;

        /// <summary>
        /// Only this one unit type gets true; heroes, pets and traps get false, whatever their
        /// state.
        /// </summary>
        public override bool isEnabled() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_TWO_SIDE_MECHANISM;
    }
}
