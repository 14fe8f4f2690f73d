public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class AttributeIncreaseControl : UnitControlBase
    {
        public uint point; // attribute points still to be spent
    }
}
