using System.Numerics;
using lumo.math;

/// <summary>A reference implementation of the fixed-point operations with unbounded integers.</summary>
internal static class ExactMath
{
    private static readonly BigInteger s_one = VInt.ONE;

    public static long Wrap(BigInteger value) => (long)(ulong)(value & ulong.MaxValue);

    public static long Multiply(long x, long y) => Wrap(new BigInteger(x) * y >> 32);

    public static long Divide(long x, long y)
    {
        if (y == 0)
            return -VInt.ONE;

        bool negative = x < 0 != y < 0;
        BigInteger quotient = (BigInteger.Abs(x) << 33) / BigInteger.Abs(y);
        if (quotient > ulong.MaxValue)
            return (negative ? VInt.MinValue : VInt.MaxValue).RawValue;

        return (long)(negative ? -(quotient + 1 >> 1) : quotient + 1 >> 1);
    }

    public static long Round(long x)
    {
        BigInteger whole = (BigInteger)x >> 32;
        BigInteger twice = (x - (whole << 32)) * 2;
        bool up = twice > s_one || (twice == s_one && !whole.IsEven);
        return Wrap((up ? whole + 1 : whole) << 32);
    }

    /// <summary>Finds the root digit by digit in two passes, with the rounding between them.</summary>
    public static long SquareRoot(long x)
    {
        BigInteger rest = x;
        BigInteger result = 0;
        takeDigits(ref rest, ref result, BigInteger.One << 62);
        if (rest > uint.MaxValue)
        {
            rest = (rest - result << 32) - 0x80000000;
            result = (result << 32) + 0x80000000;
        }
        else
        {
            rest <<= 32;
            result <<= 32;
        }

        takeDigits(ref rest, ref result, 1 << 30);
        return (long)(rest > result ? result + 1 : result);
    }

    private static void takeDigits(ref BigInteger rest, ref BigInteger result, BigInteger bit)
    {
        for (; bit > 0; bit >>= 2)
        {
            bool fits = rest >= result + bit;
            if (fits)
                rest -= result + bit;
            result = (result >> 1) + (fits ? bit : 0);
        }
    }

    public static long Sine(long angle)
    {
        (long reduced, bool backwards, bool negative) = reduce(angle);
        int index = (int)(Round(Multiply(reduced, VInt.LutInterval.RawValue)) >> 32);
        return entry(index, backwards, negative);
    }

    public static long FastSine(long angle)
    {
        (long reduced, bool backwards, bool negative) = reduce(angle);
        return entry((int)Math.Min(reduced >> 15, 205_886), backwards, negative);
    }

    private static (long Reduced, bool Backwards, bool Negative) reduce(long angle)
    {
        BigInteger turned = BigInteger.Remainder(angle, VInt.PI_TIMES_2) + (angle < 0 ? VInt.PI_TIMES_2 : 0);
        long half = (long)(turned % VInt.PI);
        return (half % VInt.PI_OVER_2, half >= VInt.PI_OVER_2, turned >= VInt.PI);
    }

    private static long entry(int index, bool backwards, bool negative)
    {
        long value = VInt.SinLut[backwards ? 205_886 - index : index];
        return negative ? -value : value;
    }

    public static long Tangent(long angle)
    {
        BigInteger reduced = BigInteger.Remainder(angle, VInt.PI);
        bool flip = reduced < 0;
        reduced = BigInteger.Abs(reduced);
        if (reduced > VInt.PI_OVER_2)
        {
            flip = !flip;
            reduced = VInt.PI - reduced;
        }

        long position = Multiply((long)reduced, VInt.LutInterval.RawValue);
        long nearest = Round(position);
        long value = interpolate(VInt.TanLut, nearest, position - nearest);
        return flip ? -value : value;
    }

    public static long ArcCosine(long x)
    {
        if (x == 0)
            return VInt.PI_OVER_2;

        BigInteger size = BigInteger.Abs(x);
        long value = 0;
        if (size <= s_one)
        {
            long position = (long)(size * 205_887);
            long nearest = Math.Min(Round(position), 205_886L << 32);
            value = interpolate(VInt.AcosLut, nearest, position - nearest);
        }

        return x < 0 ? VInt.PI - value : value;
    }

    private static long interpolate(ReadOnlySpan<long> table, long nearest, long error)
    {
        int index = (int)(nearest >> 32);
        long second = table[Math.Min(index + Math.Sign(error), 205_886)];
        return Wrap(table[index] + (BigInteger)Multiply(Math.Abs(table[index] - second), error));
    }

    public static long ArcTangent(long y, long x)
    {
        if (x == 0)
            return Math.Sign(y) * VInt.PI_OVER_2;

        long z = Divide(y, x);
        const long bend = 0x47AE147C;
        long denominator = Wrap(s_one + Multiply(Multiply(bend, z), z));
        if (denominator == VInt.MaxValue.RawValue)
            return y >= 0 ? VInt.PI_OVER_2 : -VInt.PI_OVER_2;

        long turn = y < 0 ? -VInt.PI : VInt.PI;
        if (BigInteger.Abs(z) < s_one)
            return Wrap((BigInteger)Divide(z, denominator) + (x < 0 ? turn : 0));

        long steep = Wrap(VInt.PI_OVER_2 - (BigInteger)Divide(z, Wrap((BigInteger)Multiply(z, z) + bend)));
        return Wrap((BigInteger)steep - (y < 0 ? VInt.PI : 0));
    }
}
