using System.Numerics;
using System.Runtime.Intrinsics.X86;

namespace lumo.math;

// The plain operators carry no checks, for the battle's inner loops; the Overflow forms are for where saturation is wanted.
public partial struct VInt
{
    public static VInt operator +(VInt x, VInt y) => FromRaw(x._serializedValue + y._serializedValue);

    public static VInt operator -(VInt x, VInt y) => FromRaw(x._serializedValue - y._serializedValue);

    public static VInt operator -(VInt x) => x == NaN ? MaxValue : FromRaw(-x._serializedValue);

    /// <summary>Bits 32 to 95 of the exact product: rounds down, wraps.</summary>
    public static VInt operator *(VInt x, VInt y)
    {
        // Three 64-bit products beat one of 128 bits.
        long a = x._serializedValue;
        long b = y._serializedValue;
        ulong fractions = (ulong)(uint)a * (uint)b >> FRACTIONAL_PLACES;
        return FromRaw((long)fractions + (uint)a * (b >> FRACTIONAL_PLACES) + (a >> FRACTIONAL_PLACES) * b);
    }

    /// <summary>The quotient rounded to the nearest unit, halves away from zero; -1 for a zero divisor.</summary>
    public static VInt operator /(VInt x, VInt y)
    {
        if (y._serializedValue == 0)
            return FromRaw(-ONE);

        // One bit more than the result has, to round by.
        ulong dividend = magnitudeOf(x._serializedValue);
        ulong divisor = magnitudeOf(y._serializedValue);
        ulong high = dividend >> (63 - FRACTIONAL_PLACES);
        ulong low = dividend << (FRACTIONAL_PLACES + 1);
        bool negative = (x._serializedValue ^ y._serializedValue) < 0;
        if (high >= divisor)
            return negative ? MinValue : MaxValue;

        long result = (long)((divideWide(high, low, divisor) + 1) >> 1);
        return FromRaw(negative ? -result : result);
    }

    /// <summary>The remainder of the raw values, with the dividend's sign; the dividend itself for a zero divisor.</summary>
    public static VInt operator %(VInt x, VInt y) => y._serializedValue switch
    {
        0 => x,
        -1 => Zero, // the processor can't divide the smallest integer by -1
        _ => FromRaw(x._serializedValue % y._serializedValue),
    };

    public static VInt FastAdd(VInt x, VInt y) => x + y;

    public static VInt FastSub(VInt x, VInt y) => x - y;

    public static VInt FastMul(VInt x, VInt y) => x * y;

    public static VInt FastMod(VInt x, VInt y) => x % y;

    public readonly VInt Square() => this * this;

    public static VInt OverflowAdd(VInt x, VInt y)
    {
        long a = x._serializedValue;
        long b = y._serializedValue;
        long sum = a + b;
        bool overflow = ((a ^ sum) & (b ^ sum)) < 0;
        return FromRaw(!overflow ? sum : a > 0 ? MAX_VALUE : MIN_VALUE);
    }

    public static VInt OverflowSub(VInt x, VInt y)
    {
        long a = x._serializedValue;
        long b = y._serializedValue;
        long difference = a - b;
        bool overflow = ((a ^ b) & (a ^ difference)) < 0;
        return FromRaw(!overflow ? difference : a < 0 ? MIN_VALUE : MAX_VALUE);
    }

    public static long AddOverflowHelper(long x, long y, ref bool overflow)
    {
        long sum = x + y;
        overflow |= (x ^ y ^ sum) < 0;
        return sum;
    }

    /// <summary>Returns the product, saturated at the ends of the range.</summary>
    public static VInt OverflowMul(VInt x, VInt y)
    {
        long a = x._serializedValue;
        long b = y._serializedValue;
        long aHigh = a >> FRACTIONAL_PLACES;
        long bHigh = b >> FRACTIONAL_PLACES;
        long wholes = aHigh * bHigh;

        bool overflow = false;
        long sum = (long)((ulong)(uint)a * (uint)b >> FRACTIONAL_PLACES);
        sum = AddOverflowHelper(sum, (uint)a * bHigh, ref overflow);
        sum = AddOverflowHelper(sum, aHigh * (uint)b, ref overflow);
        sum = AddOverflowHelper(sum, wholes << FRACTIONAL_PLACES, ref overflow);

        bool sameSigns = (a ^ b) >= 0;
        if (sameSigns ? sum < 0 || (overflow && a > 0) : sum > 0)
            return sameSigns ? MaxValue : MinValue;

        long topCarry = wholes >> FRACTIONAL_PLACES;
        if (topCarry is not (0 or -1))
            return sameSigns ? MaxValue : MinValue;

        if (!sameSigns)
        {
            long greater = Math.Max(a, b);
            long smaller = Math.Min(a, b);
            if (sum > smaller && smaller < -ONE && greater > ONE)
                return MinValue;
        }

        return FromRaw(sum);
    }

    public static int Sign(VInt value) => Math.Sign(value._serializedValue);

    public static VInt Abs(VInt value) => value._serializedValue < 0 ? -value : value;

    /// <summary>Leaves the smallest raw value as it is.</summary>
    public static VInt FastAbs(VInt value)
    {
        long sign = value._serializedValue >> 63;
        return FromRaw((value._serializedValue + sign) ^ sign);
    }

    public static VInt Floor(VInt value) => FromRaw(value._serializedValue & -ONE);

    public static VInt Ceiling(VInt value) => FromRaw((value._serializedValue + (ONE - 1)) & -ONE);

    /// <summary>To the nearest integer, halves to the even one.</summary>
    public static VInt Round(VInt value)
    {
        long raw = value._serializedValue;
        long odd = raw >> FRACTIONAL_PLACES & 1;
        return FromRaw((raw + (HALF - 1) + odd) & -ONE);
    }

    public static int CountLeadingZeroes(ulong value) => BitOperations.LeadingZeroCount(value);

    private static ulong magnitudeOf(long value) => (ulong)(value < 0 ? -value : value);

    /// <summary>Divides a 128-bit number whose quotient fits 64 bits.</summary>
    private static ulong divideWide(ulong high, ulong low, ulong divisor)
    {
#pragma warning disable SYSLIB5004 // The instruction is exact, and the general division says the same at half the speed.
        if (X86Base.X64.IsSupported)
            return X86Base.X64.DivRem(low, high, divisor).Quotient;
#pragma warning restore SYSLIB5004

        return (ulong)(new UInt128(high, low) / divisor);
    }
}
