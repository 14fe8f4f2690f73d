public static partial class ProtoC
{
    public partial class UnitPassControl
    {
        /// <summary>
        /// The body is empty, so a call changes neither unit.
        /// </summary>
        [Pending]
        public void setKillBoss(BattleUnit unit, BattleUnit boss) { }
    }
}
