public static partial class ProtoC
{
    /// <summary>The battle's own random numbers, the same on every client.</summary>
    [Record]
    [RegisterControl(typeof(Battle))]
    public partial class RandomGenerator : BattleControlBase
    {
        public int randomSeed;
        public long randomTime; // numbers drawn so far

        public RandomGenerator(Battle owner) : base(owner) { }

        public RandomGenerator() { }
    }
}
