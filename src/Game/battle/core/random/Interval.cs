public static partial class ProtoC
{
    public enum INTERVAL_TYPE : byte
    {
        IT_CLOSE_OPEN,
        IT_OPEN_CLOSE,
        IT_OPEN_OPEN,
        IT_CLOSE_CLOSE,
    }

    /// <summary>A range of whole numbers, each end of it open or closed.</summary>
    [Record]
    public partial class Interval
    {
        public byte type; // INTERVAL_TYPE
        public int min;
        public int max;

        public bool check(int number) => (INTERVAL_TYPE)type switch
        {
            INTERVAL_TYPE.IT_CLOSE_OPEN => min <= number && number < max,
            INTERVAL_TYPE.IT_OPEN_CLOSE => min < number && number <= max,
            INTERVAL_TYPE.IT_OPEN_OPEN => min < number && number < max,
            INTERVAL_TYPE.IT_CLOSE_CLOSE => min <= number && number <= max,
            _ => false,
        };

        /// <summary>Draws a number of the interval. If both bounds are equal, returns that without a draw.</summary>
        public int random(Battle battle)
        {
            if (min == max)
                return min;

            RandomGenerator generator = battle.randomGenerator;
            return (INTERVAL_TYPE)type switch
            {
                INTERVAL_TYPE.IT_CLOSE_OPEN => generator.getNextRandomNumber(min, max - 1),
                INTERVAL_TYPE.IT_OPEN_CLOSE => generator.getNextRandomNumber(min + 1, max),
                INTERVAL_TYPE.IT_OPEN_OPEN => generator.getNextRandomNumber(min + 1, max - 1),
                INTERVAL_TYPE.IT_CLOSE_CLOSE => generator.getNextRandomNumber(min, max),
                _ => 0,
            };
        }
    }
}
