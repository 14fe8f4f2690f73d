public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class TutorialControl : UnitControlBase
    {
        public long flagMask; // one bit for each TUTORIAL_FLAG
    }
}
