public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class BuffControl : UnitControlBase
    {
        /// <summary>
        /// Handles into the battle's skill pool, resolved again on each read.
        /// </summary>
        public List<Handle> buffs = []; // the oldest first
    }
}
