namespace brav.vrk.battle.logic.map;

/// <summary>
/// Lays out the stages of a random floor. The layout grows from the newest tile and backtracks to earlier ones when it
/// is stuck. Every client draws the same numbers in the same order.
/// </summary>
public static class RandomMapGenerator
{
    private const string TOO_MANY = "not validate indice & no connected node";

    /// <param name="bigMapSize">The side of the largest possible floor in cells.</param>
    /// <param name="tileSize">The side of a stage in cells.</param>
    /// <param name="nodeSize">The number of stages.</param>
    public static List<Tile> getRandomMaps(int bigMapSize, int tileSize, int nodeSize, SubtractiveRandom random)
    {
        debuger.assert(tileSize > 0 && nodeSize > 0, $"no floor has {nodeSize} stages of {tileSize} cells");
        int side = bigMapSize / tileSize;
        debuger.assert(nodeSize <= side * side, TOO_MANY);

        var layout = new Layout(side, tileSize, nodeSize);
        while (!layout.isComplete)
            layout.grow(random);
        return layout.tiles;
    }

    /// <summary>Returns the adjacent slot on a side; there is none for an invalid side.</summary>
    public static (int x, int y)? getNeighbourCoord(int x, int y, int side) => side switch
    {
        0 => (x + 1, y),
        1 => (x, y - 1),
        2 => (x - 1, y),
        3 => (x, y + 1),
        _ => null,
    };

    /// <summary>The side on which a neighbour lies, or -1.</summary>
    public static int getNeighbourIndex(Tile current, Tile neighbour)
    {
        for (int side = 0; side < Tile.SIDES; side++)
            if (getNeighbourCoord(current.x, current.y, side) == (neighbour.x, neighbour.y))
                return side;
        return -1;
    }

    private static void join(Tile tile, Tile neighbour)
    {
        tile.neighbors[getNeighbourIndex(tile, neighbour)] = neighbour;
        neighbour.neighbors[getNeighbourIndex(neighbour, tile)] = tile;
    }

    /// <summary>The state of a layout while it is generated.</summary>
    private sealed class Layout
    {
        public readonly List<Tile> tiles = [];

        private readonly Tile?[,] m_slots;
        private readonly int m_tileSize;
        private readonly int m_nodeSize;

        /// <summary>The tiles from which the layout can grow.</summary>
        private readonly LinkedList<Tile> m_waiting = [];

        private readonly List<int> m_free = [];
        private readonly List<int> m_taken = [];
        private Tile m_current;

        public Layout(int side, int tileSize, int nodeSize)
        {
            m_slots = new Tile?[side, side];
            m_tileSize = tileSize;
            m_nodeSize = nodeSize;
            m_current = addTile(0, 0);
        }

        public bool isComplete => tiles.Count == m_nodeSize;

        public void grow(SubtractiveRandom random)
        {
            lookAround();
            if (m_free.Count > 0)
                spread(random);
            else
                goBack();
            joinMore(random);

            m_current = m_waiting.First!.Value;
            m_waiting.RemoveFirst();
        }

        private void lookAround()
        {
            m_free.Clear();
            m_taken.Clear();
            for (int side = 0; side < Tile.SIDES; side++)
            {
                (int x, int y) = slotAt(side);
                if (x < 0 || y < 0 || x >= m_slots.GetLength(0) || y >= m_slots.GetLength(1))
                    continue;
                (m_slots[x, y] == null ? m_free : m_taken).Add(side);
            }
        }

        /// <summary>Adds tiles on some of the free sides.</summary>
        private void spread(SubtractiveRandom random)
        {
            for (int last = m_free.Count; last > 1; last--)
            {
                int drawn = random.next(last);
                (m_free[drawn], m_free[last - 1]) = (m_free[last - 1], m_free[drawn]);
            }

            int count = random.next(1, Math.Min(m_nodeSize - tiles.Count, m_free.Count) + 1);
            for (int i = 0; i < count; i++)
            {
                (int x, int y) = slotAt(m_free[i]);
                Tile tile = addTile(x, y);
                m_waiting.AddFirst(tile);
                join(m_current, tile);
            }
        }

        private void goBack()
        {
            foreach (int side in m_taken)
                m_waiting.AddLast(tileAt(side));
        }

        /// <summary>Opens some of the sides between existing tiles.</summary>
        private void joinMore(SubtractiveRandom random)
        {
            foreach (int side in m_taken)
                if (random.next(0, 2) != 0)
                    join(m_current, tileAt(side));
        }

        private Tile addTile(int x, int y)
        {
            var tile = new Tile(x, y, m_tileSize);
            m_slots[x, y] = tile;
            tiles.Add(tile);
            return tile;
        }

        private (int x, int y) slotAt(int side) => getNeighbourCoord(m_current.x, m_current.y, side)!.Value;

        private Tile tileAt(int side)
        {
            (int x, int y) = slotAt(side);
            return m_slots[x, y]!;
        }
    }
}
