public static partial class ProtoC
{
    /// <summary>The gems that an altar offers.</summary>
    [Record]
    public partial class TaoismCompassAltar
    {
        /// <summary>
        /// Counts the first roll too. The last roll stands even if its cell is taken, so the loop
        /// in attach ends.
        /// </summary>
        private const int ROLLS_FOR_A_FREE_CELL = 3;

        public List<TaoismCompassAltarItem> items = [];

        /// <summary>Places the gem of an offer in a hero's compass, and returns the cell.</summary>
        public void attach(int index, BattleUnit unit, out int layer, out int pos)
        {
            var (offer, battle, compass) = (items[index], unit.getBattle(), unit.asHero().taoismCompass);
            // A fixed cell comes out the same on each roll, so one is enough. With a fixed layer
            // and an open pos, only the pos changes between rolls.
            int rollsLeft = offer.isRandom() ? ROLLS_FOR_A_FREE_CELL : 1;
            do
            {
                layer = offer.getLayer(battle);
                pos = offer.getPos(battle);
                rollsLeft--;
            } while (rollsLeft > 0 && compass.hasGem(layer, pos));

            // The gem is drawn once, after the cell is settled. attachGemPlan stores what the cell
            // held, so a gem overwritten after three occupied rolls can be restored by revert.
            compass.attachGemPlan(layer, pos, (GEM_TYPE)offer.getGem(battle));
        }

        public override string ToString() => items.FirstOrDefault()?.ToString() ?? "";
    }

    /// <summary>One offer. What it leaves open is rolled when it is taken.</summary>
    [Record]
    public partial class TaoismCompassAltarItem
    {
        public const int RANDOM = -1;

        public uint id;
        public int gem;
        public int layer;
        public int pos;

        /// <summary>Rolls the parts that are fixed in advance.</summary>
        public void init(Battle battle)
        {
            // The id has to be set before this, because it selects the row.
            var (info, random) = (getInfo(), battle.randomGenerator);
            gem = info.randomGem != 0 ? RANDOM : info.hitGem(random);
            layer = info.randomLayer != 0 ? RANDOM : info.hitLayer(random);
            pos = info.randomPos != 0 ? RANDOM : info.hitPos(random);
        }

        public TaoismCompassGenerateInfo getInfo() => TaoismCompassGenerateReader.getInstance().getItem(id)!;

        /// <summary>
        /// Looks at the cell only: an offer with an open gem but a fixed layer and pos returns
        /// false.
        /// </summary>
        public bool isRandom() => layer == RANDOM || pos == RANDOM;

        /// <summary>Whether the gem can land in a cell.</summary>
        public bool canFill(int cellLayer, int cellPos) => (layer == RANDOM || layer == cellLayer) && (pos == RANDOM || pos == cellPos);

        /// <summary>
        /// The roll isn't stored, so a second call on an open gem draws again and can differ. The
        /// same holds for getLayer and getPos.
        /// </summary>
        public int getGem(Battle battle) => gem == RANDOM ? getInfo().hitGem(battle.randomGenerator) : gem;

        public int getLayer(Battle battle) => layer == RANDOM ? getInfo().hitLayer(battle.randomGenerator) : layer;

        public int getPos(Battle battle) => pos == RANDOM ? getInfo().hitPos(battle.randomGenerator) : pos;

        public override string ToString() =>
            $"gem:{describe(gem, (GEM_TYPE)gem)} layer:{describe(layer, layer)} pos:{describe(pos, pos)}";

        private static object describe(int value, object shown) => value == RANDOM ? "random" : shown;
    }
}
