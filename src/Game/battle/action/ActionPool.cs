public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class ActionPool : BattleObjectPool<BattleAction, ActionInfo>;
}
