public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class UnitPool : BattleObjectPool<BattleUnit>
    {
        public UnitPool(Battle owner) : base(owner) { }

        public UnitPool() { }
    }
}
