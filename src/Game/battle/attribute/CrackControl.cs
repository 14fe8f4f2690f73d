public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class CrackControl : UnitControlBase
    {
        public Handle crackSkill;
        public bool cracked;
    }
}
