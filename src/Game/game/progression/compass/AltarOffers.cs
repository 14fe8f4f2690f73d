public static partial class ProtoC
{
    public partial class TaoismCompassSpawnInfo
    {
        /// <summary>
        /// Bounds the redrawing, since a short weight list may be unable to give offers that all
        /// differ.
        /// </summary>
        private const int MAX_DRAWINGS = 5;

        /// <summary>Fills an altar with offers, drawing again a few times while two of them are the same.</summary>
        public void init(BattleUnit unit, int tryCount)
        {
            Battle battle = unit.getBattle();
            List<TaoismCompassAltarItem> offers = unit.asCompassAltar().altar.items;
            // The argument counts as draws already used: 0 allows five draws, 3 allows two, and 5
            // or more leaves the altar's offers untouched.
            for (; tryCount < MAX_DRAWINGS; tryCount++)
            {
                offers.Clear();
                // A repeatable row may come up twice in one draw, but offers that turn out equal
                // still lead to a new draw.
                foreach (int row in TaoismCompassGenerateInfo.draw(weightList, count, battle.randomGenerator, repeatable != 0))
                {
                    offers.Add(new TaoismCompassAltarItem { id = (uint)row });
                    offers[^1].init(battle);
                }

                // Checked only after init has run on each offer. If the last allowed draw still
                // has a pair, its offers stay.
                if (!hasSameItem(unit))
                    return;
            }
        }

        public bool hasSameItem(BattleUnit unit)
        {
            List<TaoismCompassAltarItem> offers = unit.asCompassAltar().altar.items;
            // Offers are equal when gem, layer and position all match, even if their ids differ.
            // Three offers with two distinct combinations give 2 < 3, so true; an empty altar
            // gives false.
            return offers.DistinctBy(static offer => (offer.gem, offer.layer, offer.pos)).Count() < offers.Count;
        }
    }

    public partial class TaoismCompassGenerateInfo
    {
        public GemGenerateGroupInfo? getGemInfo() => GemGenerateGroupReader.getInstance().getItem(gem);

        public LayerGenerateGroupInfo? getLayerInfo() => LayerGenerateGroupReader.getInstance().getItem(layer);

        public PosGenerateGroupInfo? getPosInfo() => PosGenerateGroupReader.getInstance().getItem(pos);

        /// <summary>
        /// Rolls one entry of the gem group by weight and returns its id. The layer and position
        /// rolls work alike, each on its own group.
        /// </summary>
        public int hitGem(RandomGenerator random) => hit(getGemInfo()?.weightList, random);

        public int hitLayer(RandomGenerator random) => hit(getLayerInfo()?.weightList, random);

        public int hitPos(RandomGenerator random) => hit(getPosInfo()?.weightList, random);

        internal static List<int> draw(List<GenerateWeightItem> weights, int count, RandomGenerator random, bool repeat)
        {
            List<int> drawn = [];
            // Builds a new candidate list for each draw, so the picker works on that and not on
            // the table's own list.
            var candidates = weights.ConvertAll(static entry => new RandomItem<int>(entry.id, entry.weight));
            RandomHelper.getItemsByWeight(candidates, count, random, repeat, drawn);
            return drawn;
        }

        /// <summary>Returns 0 for a group that is missing or empty.</summary>
        private static int hit(List<GenerateWeightItem>? weights, RandomGenerator random) =>
            draw(weights ?? [], count: 1, random, repeat: true).FirstOrDefault();
    }
}
