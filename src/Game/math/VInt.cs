/*
 * Stores a number as a 64-bit integer counting units of 2^-32, and converts, compares, hashes and
 * sends it by that integer. Whole numbers enter by a left shift of 32 and leave by an arithmetic
 * right shift, while FromRaw and RawValue bypass the scaling. The uppercase constants are raw
 * integers for the square root and trigonometry to compute with; the properties wrap such integers
 * as finished numbers. What dump writes, load puts back unscaled, so the fraction is not rounded
 * on the way.
 */
using System.Diagnostics.CodeAnalysis;

namespace lumo.math;

/// <summary>
/// The fixed-point number of all battle logic: a signed 64-bit integer with 32 fraction bits.
/// Every operation is defined on that integer alone, so every client computes the same bits.
/// </summary>
[SameInMemory(8)]
public partial struct VInt : IEquatable<VInt>, IComparable<VInt>, Packable
{
    /// <summary>
    /// These constants are raw integers, not numbers. Assigning one to a VInt uses the long
    /// conversion, which shifts it again: ONE would become 2^64, which wraps to 0. FromRaw takes
    /// them as they are.
    /// </summary>
    public const long MAX_VALUE = long.MaxValue;
    public const long MIN_VALUE = long.MinValue;
    public const int NUM_BITS = 64;
    public const int FRACTIONAL_PLACES = 32;
    public const long ONE = 1L << FRACTIONAL_PLACES;
    public const long TEN = 10 * ONE;
    public const long HALF = ONE / 2;
    public const long PI = 0x3243F6A88;
    public const long PI_OVER_2 = 0x1921FB544;
    /// <summary>
    /// One more than twice PI, because each constant is cut to a whole unit separately; PI_OVER_2
    /// does double to exactly PI.
    /// </summary>
    public const long PI_TIMES_2 = 0x6487ED511;
    /// <summary>
    /// Entries per table, both ends included. PI_OVER_2 &gt;&gt; 15 is 205,887, one past the last
    /// index, so FastSin has to cap the index it gets by shifting.
    /// </summary>
    public const int LUT_SIZE = 205_887;

    /// <summary>What one raw unit is worth.</summary>
    public static decimal Precision => 1m / ONE;

    // Properties over constants: the compiler folds them, and no type has to be initialised before another.
    public static VInt MaxValue => FromRaw(MAX_VALUE - 1);
    /// <summary>
    /// The two lowest patterns are reserved for NaN and NegativeInfinity. Starting at MIN_VALUE + 2
    /// also makes this the exact negative of MaxValue.
    /// </summary>
    public static VInt MinValue => FromRaw(MIN_VALUE + 2);
    public static VInt One => FromRaw(ONE);
    public static VInt Two => FromRaw(2 * ONE);
    public static VInt Three => FromRaw(3 * ONE);
    public static VInt Ten => FromRaw(TEN);
    public static VInt Half => FromRaw(HALF);
    public static VInt Zero => default;

    /// <summary>Only a bit pattern: no operator produces or propagates infinities and <see cref="NaN"/>.</summary>
    public static VInt PositiveInfinity => FromRaw(MAX_VALUE);
    public static VInt NegativeInfinity => FromRaw(MIN_VALUE + 1);
    public static VInt NaN => FromRaw(MIN_VALUE);

    /// <summary>The negative powers of ten, each the rounded quotient of one.</summary>
    public static VInt EN1 => FromRaw(0x1999999A);
    public static VInt EN2 => FromRaw(0x28F5C29);
    public static VInt EN3 => FromRaw(0x418937);
    public static VInt EN4 => FromRaw(0x68DB9);
    public static VInt EN5 => FromRaw(0xA7C6);
    public static VInt EN6 => FromRaw(0x10C7);
    public static VInt EN7 => FromRaw(0x1AD);
    public static VInt EN8 => FromRaw(0x2B);
    public static VInt Epsilon => EN3;

    public static VInt Pi => FromRaw(PI);
    public static VInt PiOver2 => FromRaw(PI_OVER_2);
    public static VInt PiTimes2 => FromRaw(PI_TIMES_2);
    public static VInt PiInv => FromRaw(0x517CC1B7);
    public static VInt PiOver2Inv => FromRaw(0xA2F9836E);
    public static VInt Deg2Rad => FromRaw(0x477D1A9);
    public static VInt Rad2Deg => FromRaw(0x394BB834D1);

    private long _serializedValue;

    /// <summary>
    /// Takes raw units, unlike the int overload and the implicit conversion from long: new VInt(5L)
    /// is 5 / 2^32, whereas new VInt(5) is 5.
    /// </summary>
    public VInt(long rawValue) => _serializedValue = rawValue;

    /// <summary>
    /// Widened before the shift, since shifting an int by 32 leaves it unchanged.
    /// </summary>
    public VInt(int value) => _serializedValue = (long)value << FRACTIONAL_PLACES;

    public readonly long RawValue => _serializedValue;

    public static VInt FromRaw(long rawValue) => new(rawValue);

    public static VInt buildBySerialValue(long rawValue) => new(rawValue);

    public static implicit operator VInt(int value) => new(value);

    /// <summary>Keeps the integer's low 32 bits only.</summary>
    public static implicit operator VInt(long value) => FromRaw(value << FRACTIONAL_PLACES);

    /// <summary>
    /// Truncates towards zero and throws OverflowException outside the range of long. 0.1m gives
    /// 429,496,729 raw units, one less than the rounded EN1.
    /// </summary>
    public static explicit operator VInt(decimal value) => FromRaw((long)(value * ONE));

    /// <summary>
    /// Rounds down, not towards zero: -0.5 becomes -1.
    /// </summary>
    public static explicit operator long(VInt value) => value.AsLong();

    public static explicit operator decimal(VInt value) => value.AsDecimal();

    /// <summary>The integer part, rounded down.</summary>
    public readonly int AsInt() => (int)(_serializedValue >> FRACTIONAL_PLACES);

    /// <inheritdoc cref="AsInt"/>
    public readonly long AsLong() => _serializedValue >> FRACTIONAL_PLACES;

    public readonly decimal AsDecimal() => (decimal)_serializedValue / ONE;

    public static int ToInt(VInt value) => value.AsInt();

    public static bool IsInfinity(VInt value) => value == PositiveInfinity || value == NegativeInfinity;

    /// <summary>
    /// Equality compares bits, so NaN equals itself here, unlike a floating-point NaN.
    /// </summary>
    public static bool IsNaN(VInt value) => value == NaN;

    public static bool operator ==(VInt x, VInt y) => x._serializedValue == y._serializedValue;

    public static bool operator !=(VInt x, VInt y) => x._serializedValue != y._serializedValue;

    public static bool operator <(VInt x, VInt y) => x._serializedValue < y._serializedValue;

    public static bool operator >(VInt x, VInt y) => x._serializedValue > y._serializedValue;

    public static bool operator <=(VInt x, VInt y) => x._serializedValue <= y._serializedValue;

    public static bool operator >=(VInt x, VInt y) => x._serializedValue >= y._serializedValue;

    public readonly bool Equals(VInt other) => _serializedValue == other._serializedValue;

    /// <summary>
    /// Orders by the raw integer, so NaN sorts lowest, followed by NegativeInfinity and MinValue.
    /// </summary>
    public readonly int CompareTo(VInt other) => _serializedValue.CompareTo(other._serializedValue);

    public override readonly bool Equals([NotNullWhen(true)] object? obj) => obj is VInt other && Equals(other);

    /// <summary>
    /// The fraction bits of a whole number are zero, so its hash is the number itself: 5 hashes to
    /// 5.
    /// </summary>
    public override readonly int GetHashCode() => (int)_serializedValue ^ (int)(_serializedValue >> 32);

    public readonly void dump(Message message) => message.pack(_serializedValue);

    public void load(Message message) => message.unpack(ref _serializedValue);
}
