using lumo.math;

/// <summary>Raw test values: the ends of the range, boundary cases, and random values of every magnitude.</summary>
internal static class Samples
{
    private static readonly long[] s_edges =
    [
        0, 1, 2, 3, VInt.HALF - 1, VInt.HALF, VInt.HALF + 1, VInt.ONE - 1, VInt.ONE, VInt.ONE + 1, 3 * VInt.HALF,
        VInt.PI_OVER_2, VInt.PI, VInt.PI + 1, 2 * VInt.PI, VInt.PI_TIMES_2, VInt.TEN, 1L << 62, (1L << 62) + 1,
        long.MaxValue - 1, long.MaxValue,
    ];

    public static IReadOnlyList<long> Edges { get; } =
        [.. s_edges, .. s_edges.Select(value => -value), long.MinValue, long.MinValue + 2];

    /// <summary>Every bit length is equally likely.</summary>
    public static IEnumerable<long> Random(int count, int seed = 1, int bits = 64)
    {
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
            yield return random.NextInt64(long.MinValue, long.MaxValue) >> (64 - random.Next(1, bits + 1));
    }

    public static IEnumerable<(long X, long Y)> Pairs(int count, int bits = 64) =>
        Edges.SelectMany(x => Edges.Select(y => (x, y)))
            .Concat(Random(count, 1, bits).Zip(Random(count, 2, bits)));
}
