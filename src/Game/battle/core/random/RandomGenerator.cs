using System.Runtime.CompilerServices;

public static partial class ProtoC
{
    /// <summary>
    /// The battle's only source of randomness, the same on every client. A save holds the seed and the number of draws,
    /// which a load repeats to reach the same place in the sequence.
    /// </summary>
    [Record]
    [RegisterControl(typeof(Battle))]
    public partial class RandomGenerator : BattleControlBase
    {
        private const string RANDOM_INFO = "random count={0} result={1} param=({2},{3}) generator:{4}";

        /// <summary>Far more than a day of fighting draws, and about a second's work for the loader.</summary>
        private const long MAX_SAVED_DRAWS = 100_000_000;

        public int randomSeed;

        /// <summary>The draws made so far.</summary>
        public long randomTime;

        [NotOnWire] private SubtractiveRandom m_random;

        public RandomGenerator(Battle owner) : base(owner) => randomSeed = (int)owner.battleBuildParam.randomNum;

        public RandomGenerator() { }

        public override void onOwnerDataPrepared()
        {
            if (randomTime is < 0 or > MAX_SAVED_DRAWS)
                throw new InvalidDataException($"a save claims {randomTime} random draws");
            m_random = new SubtractiveRandom(randomSeed);
            // One more than were counted: the first number of a sequence is never used.
            for (long draw = 0; draw <= randomTime; draw++)
                m_random.next();
        }

        /// <summary>Offsets the seed of a temporary generator. Call it before the sequence is prepared.</summary>
        public void setExtraOffset(int offset) => randomSeed += offset;

        /// <summary>Returns a value in [min, max]. Nothing is drawn if there is no choice.</summary>
        public int getNextRandomNumber(int min, int max)
        {
            if (min >= max)
                return max;

            randomTime++;
            int result = m_random.next(min, max + 1);
            Battle battle = getOwner();
            if (battle.writeLogFlag)
                battle.addLog(RANDOM_INFO, randomTime, result, min, max, RuntimeHelpers.GetHashCode(this));
            return result;
        }

        /// <summary>Succeeds with a chance of (rate + 1) / (maxValue + 1). A rate below 1 fails without a draw.</summary>
        public bool hit(int rate, int maxValue) => rate >= 1 && getNextRandomNumber(0, maxValue) <= rate;
    }
}
