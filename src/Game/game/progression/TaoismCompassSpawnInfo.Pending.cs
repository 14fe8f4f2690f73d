public static partial class ProtoC
{
    public partial class TaoismCompassSpawnInfo
    {
        /// <summary>Fills an altar with offers.</summary>
        [Pending]
        public void init(BattleUnit unit, int tryCount) { }
    }
}
