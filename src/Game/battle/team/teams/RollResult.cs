public static partial class ProtoC
{
    /// <summary>One member's part in a roll.</summary>
    [Record]
    public partial class RollResult
    {
        public const int UNDECIDED = 0;
        public const int PASSED = -1;
        public const int NO_BONUS_YET = -1;

        public Handle unitHandle;
        public int point; // 1 to 100 once rolled
        public int bonusPoint;

        public bool hasRolled => point > 0;

        public int getFinalPoint() => point + bonusPoint;
    }
}
