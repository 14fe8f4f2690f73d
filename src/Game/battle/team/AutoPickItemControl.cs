public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class AutoPickItemControl : BattleControlBase
    {
        public List<Handle> waitingItemList = [];
    }
}
