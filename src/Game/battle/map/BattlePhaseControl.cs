public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattlePhaseControl : BattleControlBase
    {
        public byte phase; // 0 for none
    }
}
