public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class TutorialControl : UnitControlBase
    {
        public long flagMask; // one bit for each TUTORIAL_FLAG

        public bool hasFlag(TUTORIAL_FLAG flag) => checkTutorialMask(flag, flagMask);

        public static bool checkTutorialMask(TUTORIAL_FLAG flag, long mask) => (mask & 1L << (int)flag) != 0;

        /// <summary>Reports a finished step of the local hero.</summary>
        [Pending]
        public static void finishTutorialCommand(byte flag) { }
    }
}
