public static partial class ProtoC
{
    // A pattern's id is a number whose hexadecimal digits are gems.
    public partial class TaoismCompassControl
    {
        /// <summary>Splits a pattern id into a number of gems, the most significant digit first.</summary>
        public static int[] decodePattern(uint id, int count) =>
            [.. Enumerable.Range(0, count).Select(i => getGemByMask((int)id, count - 1 - i))];

        /// <summary>Returns the pattern id of an ability slot, or -1 for an unknown slot.</summary>
        public int getAbilityByPos(ABILITY_TYPE type) => type switch
        {
            >= 0 and < ABILITY_TYPE.AT_INNER => getAbilityMask_outer((int)type),
            ABILITY_TYPE.AT_INNER => getAbilityMask_inner(),
            _ => -1,
        };

        /// <summary>Fills in the cells that a slot reads: a column from the inside out, or the inner ring.</summary>
        public void updateAbilityRequirements(Span<int> requirements, ABILITY_TYPE type)
        {
            if (type == ABILITY_TYPE.AT_INNER)
                for (var pos = 0; pos < POS_CNT; pos++)
                    requirements[pos] = getGem(INNER_LAYER, pos);
            else if (type is >= 0 and < ABILITY_TYPE.AT_INNER)
                for (int layer = INNER_LAYER; layer <= OUTER_LAYER; layer++)
                    requirements[layer - 1] = getGem(layer, (int)type);
        }

        /// <summary>Whether a column has gems on all three rings.</summary>
        public bool hasBigAbility(int pos) => hasFixedGems(pos) && hasGem(MIDDLE_LAYER, pos);

        public bool hasBigAbility() => Enumerable.Range(0, POS_CNT).Any(hasBigAbility);

        /// <summary>Whether turning the middle ring could complete a column.</summary>
        public bool couldGetBigAbility() =>
            hasGem(MIDDLE_LAYER) && Enumerable.Range(0, POS_CNT).Any(pos => hasFixedGems(pos) && !hasGem(MIDDLE_LAYER, pos));

        private bool hasFixedGems(int pos) => hasGem(INNER_LAYER, pos) && hasGem(OUTER_LAYER, pos);

        /// <summary>The column's gems from the inside out, without its empty cells.</summary>
        private int getAbilityMask_outer(int pos)
        {
            var id = 0;
            for (int layer = INNER_LAYER; layer <= OUTER_LAYER; layer++)
                if (hasGem(layer, pos))
                    id = (id << GEM_BITS) | getGem(layer, pos);
            return id;
        }

        /// <summary>The inner ring's gems in ascending order.</summary>
        private int getAbilityMask_inner()
        {
            var id = 0;
            for (var gem = 1; gem < (int)GEM_TYPE.GT_COUNT; gem++)
                for (var pos = 0; pos < POS_CNT; pos++)
                    if (getGem(INNER_LAYER, pos) == gem)
                        id = (id << GEM_BITS) | gem;
            return id;
        }
    }
}
