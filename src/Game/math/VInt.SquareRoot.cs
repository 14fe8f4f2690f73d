using System.Diagnostics.CodeAnalysis;
using Engine;

namespace lumo.math;

public partial struct VInt
{
    private const string ROOT_IS_EXACT = "Every processor rounds a root alike, and whole numbers settle the result.";

    /// <summary>From here on a root's remainder can outgrow 32 bits.</summary>
    private const long LARGE_SQUARE = 1L << 62;

    /// <summary>The square root, rounded to the nearest unit.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The value is negative.</exception>
    [SuppressMessage("Determinism", "DET001", Justification = ROOT_IS_EXACT)]
    public static VInt Sqrt(VInt x)
    {
        long raw = x._serializedValue;
        if (raw < 0)
            throw negativeRoot(x);

        // The root sought is that of raw * 2^32. The processor's root, cut, is that or one less. What remains of the
        // square tells which; it is small, so it survives the wrapping of both squares.
        long root = (long)(Math.Sqrt(raw) * (1 << FRACTIONAL_PLACES / 2));
        long remainder = (raw << FRACTIONAL_PLACES) - root * root;
        if (raw >= LARGE_SQUARE)
            remainder -= largeSquareLoss(raw);
        return FromRaw(remainder > root ? root + 1 : root);
    }

    /// <summary>
    /// The root was first defined digit by digit in two passes. Between them, a remainder of more than 32 bits loses
    /// a quarter of a unit, which now and then changes the rounding of a large root; peers compute it the same way.
    /// </summary>
    [SuppressMessage("Determinism", "DET001", Justification = ROOT_IS_EXACT)]
    private static long largeSquareLoss(long raw)
    {
        ulong root = (ulong)Math.Sqrt(raw);
        if (root * root > (ulong)raw)
            root--;
        return (ulong)raw - root * root > uint.MaxValue ? 1L << 30 : 0;
    }

    private static ArgumentOutOfRangeException negativeRoot(VInt x)
    {
        Log.Error($"Negative value {x} passed to Sqrt");
        return new ArgumentOutOfRangeException(nameof(x), "Negative value passed to Sqrt");
    }
}
