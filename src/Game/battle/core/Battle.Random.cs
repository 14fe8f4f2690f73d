public static partial class ProtoC
{
    public partial class Battle
    {
        private RandomGenerator? tmpRandomGenerator;

        /// <summary>
        /// Draws from a generator that depends on nothing but the battle's seed and this offset, until
        /// <see cref="restoreRandomGenerator"/> in the same step.
        /// </summary>
        public void replaceRandomGenerator(int offset)
        {
            if (tmpRandomGenerator != null)
                return;
            tmpRandomGenerator = randomGenerator;
            randomGenerator = new RandomGenerator(this);
            randomGenerator.setExtraOffset(offset);
            randomGenerator.onOwnerDataPrepared();
        }

        public void restoreRandomGenerator()
        {
            randomGenerator = tmpRandomGenerator ?? randomGenerator;
            tmpRandomGenerator = null;
        }
    }
}
