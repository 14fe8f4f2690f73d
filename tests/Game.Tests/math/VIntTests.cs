/*
 * Holds the VInt fixed-point type to exact raw results. The first three tests run edge cases and
 * seeded random values from Samples through each operation and compare them with the slower
 * reference in ExactMath. KnownResults then pins chosen results as literals, which do not depend
 * on that reference. The last tests cover conversions, the failing square root and the lookup
 * tables, which are checked at chosen indices and against freshly generated copies. Comparisons
 * use raw 64-bit values, where 2^32 stands for 1.
 */
using System.Numerics;
using lumo.math;

namespace Game.Tests.math;

public class VIntTests
{
    /// <summary>
    /// Random inputs per sequence. The seeds are fixed, so a failure comes back on the next run.
    /// </summary>
    private const int COUNT = 100_000;

    [Fact]
    public void Operators_follow_the_exact_rules()
    {
        // Samples.Edges has 44 entries, so the 1,936 edge pairs run before the 100,000 random
        // ones.
        foreach ((long x, long y) in Samples.Pairs(COUNT))
        {
            VInt a = VInt.FromRaw(x);
            VInt b = VInt.FromRaw(y);
            same(ExactMath.Multiply(x, y), a * b, "*", x, y);
            same(ExactMath.Divide(x, y), a / b, "/", x, y);
            // A zero divisor returns the dividend. BigInteger also copes with long.MinValue % -1,
            // an edge pair on which the long operator can throw.
            same(y == 0 ? x : (long)BigInteger.Remainder(x, y), a % b, "%", x, y);
            // The plain operators wrap while OverflowAdd and OverflowSub stop at the ends:
            // long.MaxValue plus 1 gives long.MinValue here and long.MaxValue there.
            same(ExactMath.Wrap((BigInteger)x + y), a + b, "+", x, y);
            same(ExactMath.Wrap((BigInteger)x - y), a - b, "-", x, y);
            same((long)BigInteger.Clamp((BigInteger)x + y, long.MinValue, long.MaxValue), VInt.OverflowAdd(a, b), "add", x, y);
            same((long)BigInteger.Clamp((BigInteger)x - y, long.MinValue, long.MaxValue), VInt.OverflowSub(a, b), "sub", x, y);
        }
    }

    [Fact]
    public void Rounding_and_roots_follow_the_exact_rules()
    {
        // Just above the midpoint between two roots, where the rounding changes.
        var middles = Samples.Random(COUNT, 3).Select(value => (Int128)(Math.Abs(value >> 1) % 0xB504F333F9DE))
            .Select(root => (long)(root * (root + 1) >> 32) + 1);
        // The raw root of x is sqrt(x * 2^32), and rounding changes between r and r + 1 at r(r +
        // 1) + 1/4. The middles therefore hold the smallest x with x * 2^32 above r(r + 1), which
        // is r(r + 1) / 2^32 rounded down, plus 1. The modulus is the root of the largest value,
        // so x still fits in a long, and the shift before Math.Abs keeps long.MinValue from
        // overflowing it.
        foreach (long x in Samples.Edges.Concat(Samples.Random(COUNT)).Concat(middles))
        {
            VInt value = VInt.FromRaw(x);
            same(ExactMath.Round(x), VInt.Round(value), "round", x);
            // The right shift rounds toward negative infinity, so -0.5 becomes -1. Ceiling is the
            // same with the sign flipped before and after, and near long.MaxValue it wraps to the
            // negative end.
            same(ExactMath.Wrap((BigInteger)x >> 32 << 32), VInt.Floor(value), "floor", x);
            same(ExactMath.Wrap(-(-(BigInteger)x >> 32 << 32)), VInt.Ceiling(value), "ceiling", x);
            // Negative input makes Sqrt throw, which Negative_roots_fail covers.
            if (x >= 0)
                same(ExactMath.SquareRoot(x), VInt.Sqrt(value), "sqrt", x);
        }
    }

    [Fact]
    public void Angle_functions_follow_the_exact_rules()
    {
        // The third sequence has at most 36 bits including the sign, which keeps angles between -8
        // and 8, a little over one turn each way. Without it, more than a third of the random
        // angles would be far larger.
        foreach (long x in Samples.Edges.Concat(Samples.Random(COUNT)).Concat(Samples.Random(COUNT, 4, 36)))
        {
            VInt value = VInt.FromRaw(x);
            same(ExactMath.Sine(x), VInt.Sin(value), "sin", x);
            same(ExactMath.FastSine(x), VInt.FastSin(value), "fast sin", x);
            same(ExactMath.Tangent(x), VInt.Tan(value), "tan", x);
            same(ExactMath.ArcCosine(x), VInt.Acos(value), "acos", x);
        }

        // The first of the pair is y, in the argument order of Atan2.
        foreach ((long y, long x) in Samples.Pairs(COUNT))
            same(ExactMath.ArcTangent(y, x), VInt.Atan2(VInt.FromRaw(y), VInt.FromRaw(x)), "atan2", y, x);
    }

    private static void same(long expected, VInt actual, string operation, long x, long y = 0)
    {
        // The message is built after a mismatch, which spares the long loops a string per
        // comparison. Raw values are printed in hexadecimal.
        if (expected != actual.RawValue)
            Assert.Fail($"{operation} of {x:X} and {y:X}: expected {expected:X}, was {actual.RawValue:X}");
    }

    /// <summary>
    /// The literals record what the type returns, approximations included, not the mathematical
    /// value. Atan 1 is 0xCA1FB545, about 0.7896 where pi/4 is 0.7854, and Tan Pi/4 is one raw unit
    /// short of 1. Special cases are pinned as well: x/0 gives -1, a long outside the range loses
    /// its upper bits, so 2^32 + 5 becomes 5, and FastAbs leaves NaN at MIN_VALUE where Abs gives
    /// MAX_VALUE - 1. A more accurate algorithm would fail here.
    /// </summary>
    public static TheoryData<string, VInt, long> KnownResults => new()
    {
        { "1/10", VInt.One / VInt.Ten, 0x1999999A },
        { "x/0", VInt.Ten / VInt.Zero, -VInt.ONE },
        { "overflowing quotient", VInt.PositiveInfinity / VInt.Half, VInt.MAX_VALUE - 1 },
        { "overflowing product", VInt.OverflowMul(VInt.MaxValue, VInt.Two), VInt.MAX_VALUE - 1 },
        { "negative overflowing product", VInt.OverflowMul(VInt.MaxValue, -VInt.Two), VInt.MIN_VALUE + 2 },
        { "product in range", VInt.OverflowMul(-VInt.Ten, VInt.Half), -5 * VInt.ONE },
        { "-NaN", -VInt.NaN, VInt.MAX_VALUE - 1 },
        { "Abs NaN", VInt.Abs(VInt.NaN), VInt.MAX_VALUE - 1 },
        { "FastAbs NaN", VInt.FastAbs(VInt.NaN), VInt.MIN_VALUE },
        { "FastAbs", VInt.FastAbs(-VInt.Ten), VInt.TEN },
        { "long", (1L << 32) + 5, 5 * VInt.ONE },
        { "float", VInt.FromFloat_carefully(-0.75f), -3 * VInt.HALF / 2 },
        { "large float", VInt.FromFloat_carefully(1e30f), VInt.MAX_VALUE },
        { "no number", VInt.FromFloat_carefully(float.NaN), 0 },
        { "decimal", (VInt)(-0.75m), -3 * VInt.HALF / 2 },
        { "Sqrt 2", VInt.Sqrt(2), 0x16A09E668 },
        { "Sqrt of the largest", VInt.Sqrt(VInt.PositiveInfinity), 0xB504F333F9DE },
        { "Sin 1", VInt.Sin(1), 0xD76A9DA9 },
        { "FastSin 1", VInt.FastSin(1), 0xD76AE2D1 },
        { "Cos 1", VInt.Cos(1), 0x8A514B18 },
        { "Cos 0", VInt.Cos(0), VInt.ONE },
        { "Cos Pi", VInt.Cos(VInt.Pi), -VInt.ONE },
        { "FastCos Pi/2", VInt.FastCos(VInt.PiOver2), 0 },
        { "Tan 1", VInt.Tan(1), 0x18EB245CB },
        { "Tan Pi/4", VInt.Tan(VInt.FromRaw(VInt.PI_OVER_2 / 2)), 0xFFFFFFFF },
        { "Tan Pi/2", VInt.Tan(VInt.PiOver2), 0x7FFFFFFF8001FFFE },
        { "Acos 0.5", VInt.Acos(VInt.Half), 0x10C149736 },
        { "Acos -1", VInt.Acos(-1), VInt.PI },
        { "Asin 0.5", VInt.Asin(VInt.Half), 0x860B1E0E },
        { "Atan 1", VInt.Atan(1), 0xCA1FB545 },
        { "Atan2 1, 2", VInt.Atan2(1, 2), 0x77A04C8F },
        { "Atan2 1, -1", VInt.Atan2(1, -1), 0x25A1FB543 },
        { "EN8", VInt.EN8, (VInt.One / 100_000_000).RawValue },
        { "EN3", VInt.EN3, (VInt.One / 1000).RawValue },
        { "PiInv", VInt.PiInv, ((VInt)0.3183098861837906715377675267m).RawValue },
        { "PiOver2Inv", VInt.PiOver2Inv, ((VInt)0.6366197723675813430755350535m).RawValue },
        { "Deg2Rad", VInt.Deg2Rad, (VInt.Pi / 180).RawValue },
        { "Rad2Deg", VInt.Rad2Deg, (180 / VInt.Pi).RawValue },
        { "LutInterval", VInt.LutInterval, (205_886 / VInt.PiOver2).RawValue },
    };

    /// <summary>
    /// The operation's name takes the place of the operands, so a failure message shows 0 for both
    /// of them.
    /// </summary>
    [Theory]
    [MemberData(nameof(KnownResults), DisableDiscoveryEnumeration = true)]
    public void Operations_give_their_known_raw_values(string operation, VInt actual, long expected) => same(expected, actual, operation, 0);

    [Fact]
    public void Converts_to_whole_numbers_rounding_down_and_to_floats_rounding_once()
    {
        // Conversion rounds down, so -0.5 becomes -1, where a cast from double would give 0.
        Assert.Equal(-1, (-VInt.Half).AsInt());
        Assert.Equal(-1, (long)-VInt.Half);
        Assert.Equal(-0.5f, (-VInt.Half).AsFloat());
        // Just above the middle between two floats; a step through double would land on the middle and round down.
        Assert.Equal(MathF.BitIncrement(1 << 28), VInt.FromRaw((1L << 60) + (1L << 36) + 1).AsFloat());
        Assert.Equal("0.3333333", (VInt.One / 3).ToString());
    }

    /// <summary>
    /// The runtime appends the parameter name to the message, so the start alone is compared.
    /// </summary>
    [Fact]
    public void Negative_roots_fail() =>
        Assert.StartsWith("Negative value passed to Sqrt", Assert.Throws<ArgumentOutOfRangeException>(() => VInt.Sqrt(-1)).Message);

    [Fact]
    public void Lookup_tables_contain_their_known_values()
    {
        // The tables have 205,887 entries. Sine and tangent run from 0 to pi/2, arc cosine over
        // values from 0 to 1. Index 102943 is the exact middle: sine of 45 degrees, tangent 1 and
        // the arc cosine of 0.5.
        Assert.Equal([0x8000, 0x10000, 0xB504F333, 0xFFFFFFFF, 0x100000000], pick(VInt.SinLut, 1, 2, 102943, 205885, 205886));
        Assert.Equal([0x8000, 0x100000000, 0xFFFF8C99BA45, 0x1FFFF19342BB8, long.MaxValue], pick(VInt.TanLut, 1, 102943, 205884, 205885, 205886));
        Assert.Equal([0x1921FB544, 0x1921F63C7, 0x10C152382, 0xCBA596, 0], pick(VInt.AcosLut, 0, 1, 102943, 205885, 205886));

        static long[] pick(ReadOnlySpan<long> table, params ReadOnlySpan<int> indices)
        {
            var entries = new long[indices.Length];
            for (int i = 0; i < entries.Length; i++)
                entries[i] = table[indices[i]];
            return entries;
        }
    }

    [Fact]
    public void Lookup_tables_match_the_output_of_their_generators()
    {
        // The generators write into the current directory, which belongs to the whole process. It
        // is switched to a temporary folder and must be switched back before that folder is
        // deleted.
        string home = Environment.CurrentDirectory;
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        try
        {
            Environment.CurrentDirectory = folder.FullName;
            VInt.GenerateSinLut();
            VInt.GenerateTanLut();
            VInt.GenerateAcosLut();
            check("SinLut", VInt.SinLut);
            check("TanLut", VInt.TanLut[..^1]); // the last one has no tangent
            check("AcosLut", VInt.AcosLut);
        }
        finally
        {
            Environment.CurrentDirectory = home;
            folder.Delete(true);
        }

        static void check(string name, ReadOnlySpan<long> table)
        {
            // Text before the first "0x" is dropped; each remaining piece starts with one entry's
            // hexadecimal digits, which end at the L suffix.
            string[] entries = File.ReadAllText($"{name}.cs").Split("0x")[1..];
            // The file must have the full count even for the tangent, whose last entry is not
            // compared.
            Assert.Equal(VInt.LUT_SIZE, entries.Length);
            for (int i = 0; i < table.Length; i++)
            {
                // Another machine's math library may round the last bit of a double differently.
                long difference = table[i] - Convert.ToInt64(entries[i][..entries[i].IndexOf('L')], 16);
                if (Math.Abs(difference) > 1)
                    Assert.Fail($"{name}[{i}] is off by {difference}");
            }
        }
    }
}
