using brav.vrk.mokuai;
using static ProtoC.TaoismCompassControl;

public static partial class ProtoC
{
    // Twelve cells pass the colour of the block on them to the gem compass.
    public partial class MopanControl
    {
        public const int MOPAN_GEM_LEVEL = 10;

        /// <summary>The cells that need the centre of a block of <see cref="MOPAN_GEM_LEVEL"/> or more.</summary>
        private static readonly GemCell[] GEM_CELL =
        [
            new(0, 5, OUTER_LAYER, 0), new(5, 5, OUTER_LAYER, 1), new(5, 0, OUTER_LAYER, 2), new(0, 0, OUTER_LAYER, 3),
            new(2, 3, INNER_LAYER, 0), new(3, 3, INNER_LAYER, 1), new(3, 2, INNER_LAYER, 2), new(2, 2, INNER_LAYER, 3),
        ];

        /// <summary>The cells that accept any part of any block.</summary>
        private static readonly GemCell[] GEM_CELL2 =
            [new(1, 4, MIDDLE_LAYER, 0), new(4, 4, MIDDLE_LAYER, 1), new(4, 1, MIDDLE_LAYER, 2), new(1, 1, MIDDLE_LAYER, 3)];

        /// <summary>Empties the compass and fills it from the board.</summary>
        public void resetGem()
        {
            TaoismCompassControl? compass = getOwner().getControl<TaoismCompassControl>();
            debuger.assert(compass != null);
            compass.reset();
            foreach (var (cell, gem) in getFedGems())
                compass.setupGem(cell.layer, cell.pos, gem);
        }

        /// <summary>Returns the gem that the board feeds to a place of the compass, or GT_NONE.</summary>
        public GEM_TYPE getGem(int layer, int pos) => getFedGems().FirstOrDefault(fed => (fed.cell.layer, fed.cell.pos) == (layer, pos)).gem;

        private IEnumerable<(GemCell cell, GEM_TYPE gem)> getFedGems()
        {
            foreach (GemCell cell in GEM_CELL)
            {
                if (getCell(cell.place) is { isCenter: true, item: { level: >= MOPAN_GEM_LEVEL } block })
                    yield return (cell, (GEM_TYPE)block.getInfo().gemType);
            }

            foreach (GemCell cell in GEM_CELL2)
            {
                if (getCell(cell.place) is { item: var block })
                    yield return (cell, (GEM_TYPE)block.getInfo().gemType);
            }
        }

        private readonly record struct GemCell(byte x, byte y, int layer, int pos)
        {
            public MopanPos place => new(x, y);
        }
    }
}
