public static partial class ProtoC
{
    [Record]
    public partial class RollResult
    {
        public Handle unitHandle;
        public int point; // 0 until chosen, -1 when passed
        public int bonusPoint;

        public int getFinalPoint() => point + bonusPoint;
    }
}
