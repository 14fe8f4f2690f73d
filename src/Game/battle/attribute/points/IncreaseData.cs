public static partial class ProtoC
{
    public partial class IncreaseData
    {
        /// <summary>
        /// Copies the four counts by value, so the hero's own object stays in place and later calls
        /// of add do not change the data that was passed in.
        /// </summary>
        public void copyFrom(IncreaseData other)
        {
            strength = other.strength;
            legerity = other.legerity;
            intellect = other.intellect;
            physique = other.physique;
        }

        /// <summary>
        /// Clears the spent points only. clearIncrease calls refreshPoint afterwards, which then
        /// finds a sum of 0 and makes every earned point free again.
        /// </summary>
        public void resetData()
        {
            strength = 0;
            legerity = 0;
            intellect = 0;
            physique = 0;
        }

        /// <summary>
        /// Equals the number of points spent, as add raises one count by one. Counts of 3, 0, 2 and
        /// 1 give 6, which refreshPoint subtracts from the points earned by level.
        /// </summary>
        public int getSum() => strength + legerity + intellect + physique;

        /// <summary>Whether the same points were spent.</summary>
        public static bool compare(IncreaseData l, IncreaseData r) =>
            l.strength == r.strength && l.legerity == r.legerity && l.intellect == r.intellect && l.physique == r.physique;

        /// <summary>Spends one more point; nothing changes for anything but a main attribute.</summary>
        internal void add(LEVEL_UP_ATTRIBUTE type)
        {
            switch (type)
            {
                case LEVEL_UP_ATTRIBUTE.STRENGTH:
                    strength++;
                    break;
                case LEVEL_UP_ATTRIBUTE.LEGERITY:
                    legerity++;
                    break;
                case LEVEL_UP_ATTRIBUTE.INTELLECT:
                    intellect++;
                    break;
                case LEVEL_UP_ATTRIBUTE.PHYSIQUE:
                    physique++;
                    break;
            }
        }
    }
}
