public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class ActionPool : BattleObjectPool<BattleAction>
    {
        public ActionPool(Battle owner) : base(owner) { }

        public ActionPool() { }
    }
}
