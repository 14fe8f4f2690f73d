/*
 * Checks RandomMapGenerator through its public result, a list of tiles linked by their neighbors
 * arrays. One test sweeps 200 seeds for structure, one pins the exact order and connection codes
 * for seed 7, and one covers the smallest and the impossible tile counts. Each layout gets its own
 * seeded SubtractiveRandom, so a failure can be repeated from its seed.
 */
using brav.vrk.battle.core;
using brav.vrk.battle.logic.map;

namespace Game.Tests.battle.map;

public class RandomMapTests
{
    [Fact]
    public void Every_layout_is_connected()
    {
        for (int seed = 0; seed < 200; seed++)
        {
            // 160 / 40 gives a grid of 4 by 4, so the counts 1 to 16 run from a single tile to a
            // full grid.
            List<Tile> tiles = RandomMapGenerator.getRandomMaps(160, 40, 1 + seed % 16, new SubtractiveRandom(seed));

            Assert.Equal(1 + seed % 16, tiles.Select(tile => (tile.x, tile.y)).Distinct().Count());
            Assert.All(tiles, tile => Assert.True(tile is { x: >= 0 and < 4, y: >= 0 and < 4 }));
            Assert.Equal(tiles.Count, reach(tiles[0], []).Count);
            // Links must be mutual: side 1 of a tile leads to a neighbor whose side 3 leads back.
            foreach (Tile tile in tiles)
                for (int side = 0; side < Tile.SIDES; side++)
                    if (tile.neighbors[side] is { } neighbor)
                        Assert.Same(tile, neighbor.neighbors[(side + 2) % Tile.SIDES]);
        }
    }

    /// <summary>All clients must generate exactly this layout.</summary>
    [Fact]
    public void A_seed_always_gives_the_same_layout() => Assert.Equal(
        "0,0:9 0,1:12 1,0:11 2,0:2 1,1:15 2,1:3 1,2:12 2,2:14 3,2:2",
        string.Join(' ', RandomMapGenerator.getRandomMaps(160, 40, 9, new SubtractiveRandom(7))
            .Select(tile => $"{tile.x},{tile.y}:{tile.getConnectionCode()}")));

    [Fact]
    public void A_single_stage_draws_no_number_and_impossible_counts_throw()
    {
        var random = new SubtractiveRandom(1);

        Assert.Single(RandomMapGenerator.getRandomMaps(1000, 40, 1, random));
        Assert.Equal(new SubtractiveRandom(1).next(), random.next());
        // 100 / 50 leaves only 2 by 2 cells, one too few for 5 tiles.
        Assert.ThrowsAny<Exception>(() => RandomMapGenerator.getRandomMaps(100, 50, 5, random));
        Assert.ThrowsAny<Exception>(() => RandomMapGenerator.getRandomMaps(1000, 40, 0, random));
    }

    /// <summary>
    /// Walks the links depth first. Add returns false for a tile already seen, which ends the
    /// recursion on loops.
    /// </summary>
    private static HashSet<Tile> reach(Tile tile, HashSet<Tile> reached)
    {
        if (reached.Add(tile))
            foreach (Tile? neighbor in tile.neighbors)
                if (neighbor != null)
                    reach(neighbor, reached);
        return reached;
    }
}
