public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class ActionControl : UnitControlBase
    {
        public List<Handle> actions; // one for each channel
        public List<Handle> locks; // the skills that keep the unit from acting
    }
}
