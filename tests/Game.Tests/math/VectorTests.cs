/*
 * Pins the results of the two- and three-dimensional vectors, above all where the types disagree
 * on rounding, clamping and overflow. Two tables of named cases feed one test each, and separate
 * tests cover angles, lengths, hash codes, texts and the byte form in a Message. Expected values
 * are exact, so a rearranged formula that is off by one raw unit fails.
 */
using lumo.math;
using lumo.pyxo;

namespace Game.Tests.math;

public class VectorTests
{
    /// <summary>
    /// The square of 1000 raw units is below one raw unit, so the length comes out as 0 although
    /// the vector is not zero.
    /// </summary>
    private static readonly VInt3 s_short = new(VInt.FromRaw(1000), VInt.Zero, VInt.Zero);
    /// <summary>
    /// 50,000 squared is 2.5 billion, above the limit of 2^31, so the square wraps to a negative
    /// number.
    /// </summary>
    private static readonly VInt3 s_far = new(50_000, 0, 0);

    /// <summary>
    /// Division by zero gives -1 in VInt. That fills the divided vector with -1, zero components
    /// included, and fits the reversed sign of the vector whose length comes out as 0. Lerp does
    /// not stop at 1, and ClampMagnitude also lengthens: up becomes 5 long.
    /// </summary>
    public static TheoryData<string, VInt3, VInt3> Spatial => new()
    {
        { "zero has no direction", VInt3.Normalize(VInt3.zero), VInt3.zero },
        { "too short for a square", s_short.normalized, -s_short },
        { "cross product", VInt3.right % VInt3.up, VInt3.forward },
        { "each component divided", new VInt3(VInt.FromRaw(3)) / 3, new VInt3(VInt.FromRaw(1)) },
        { "division by zero", VInt3.up / VInt.Zero, new VInt3(-1) },
        { "past the end", VInt3.Lerp(VInt3.zero, VInt3.one, 2), new VInt3(2) },
        { "always the given length", VInt3.ClampMagnitude(VInt3.up, 5), new VInt3(0, 5, 0) },
        { "laid on the ground", new VInt2(1, 3).ToVInt3_xz(), new VInt3(1, 0, 3) },
        { "row vector", VInt3.Transform(new VInt3(2, 3, 5), new TSMatrix { M12 = 1, M23 = 1, M31 = 1 }), new VInt3(5, 2, 3) },
        { "column vector", VInt3.TransposedTransform(new VInt3(2, 3, 5), new TSMatrix { M12 = 1, M23 = 1, M31 = 1 }), new VInt3(3, 5, 2) },
    };

    [Theory]
    [MemberData(nameof(Spatial), DisableDiscoveryEnumeration = true)]
    public void Operations_in_three_dimensions_give_their_known_results(string rule, VInt3 actual, VInt3 expected) => Assert.True(expected == actual, $"{rule}: {actual}");

    /// <summary>
    /// VInt2 divides by multiplying with the reciprocal. One third is 0x55555555, and three times
    /// that is 0xFFFFFFFF, so 3 / 3 is one raw unit short of 1. VInt3 divides its components
    /// directly and has no such loss.
    /// </summary>
    public static TheoryData<string, VInt2, VInt2> Flat => new()
    {
        { "slightly short", VInt2.Normalize(new VInt2(3, 4)), new VInt2(VInt.FromRaw(0x99999999), VInt.FromRaw(0xCCCCCCCC)) },
        { "by the reciprocal", new VInt2(3, 6) / 3, new VInt2(3 * VInt.FromRaw(0x55555555), 6 * VInt.FromRaw(0x55555555)) },
        { "x and y", new VInt3(1, 2, 3), new VInt2(1, 2) },
        { "x and z", new VInt3(1, 2, 3).ToVInt2_xz(), new VInt2(1, 3) },
        { "held at the end", VInt2.Lerp(VInt2.zero, VInt2.one, 2), VInt2.one },
        { "past the end", VInt2.LerpUnclamped(VInt2.zero, VInt2.one, 2), new VInt2(2) },
        { "crossed bounds", VInt2.Clamp(VInt2.zero, VInt2.one, -VInt2.one), VInt2.one },
        { "mirrored", VInt2.Reflect(new VInt2(1, -1), VInt2.up), VInt2.one },
    };

    [Theory]
    [MemberData(nameof(Flat), DisableDiscoveryEnumeration = true)]
    public void Operations_in_two_dimensions_give_their_known_results(string rule, VInt2 actual, VInt2 expected) => Assert.True(expected == actual, $"{rule}: {actual}");

    [Fact]
    public void Angles_are_in_degrees()
    {
        // 0x5A is 90 and 0xB4 is 180, so both angles are one raw unit short.
        Assert.Equal(0x59FFFFFFFF, VInt3.Angle(VInt3.right, VInt3.up).RawValue);
        Assert.Equal(0xB3FFFFFFFF, VInt3.Angle(VInt3.right, VInt3.left).RawValue);
        Assert.Equal(0, VInt2.Angle(VInt2.right, VInt2.right).RawValue);
    }

    [Fact]
    public void Lengths_whose_square_overflows_throw_or_are_zero()
    {
        // The same overflow has two outcomes: the VInt3 property returns zero, while Distance and
        // the VInt2 property throw.
        Assert.Equal(VInt.Zero, s_far.magnitude);
        Assert.Throws<ArgumentOutOfRangeException>(() => VInt3.Distance(VInt3.zero, s_far));
        Assert.Throws<ArgumentOutOfRangeException>(() => new VInt2(50_000, 0).magnitude);
    }

    [Fact]
    public void Hash_codes_and_texts_have_their_fixed_form()
    {
        // The components are added before rounding down: 1.5 + 2.5 = 4, where rounding first would
        // give 3.
        Assert.Equal(4, new VInt2(3 * VInt.Half, 5 * VInt.Half).GetHashCode());
        Assert.Equal(-1, new VInt2(-VInt.Half, 0).GetHashCode());
        Assert.Equal("(1.00000, -0.50000, 0.00000)", new VInt3(1, -VInt.Half, 0).ToString());
    }

    [Fact]
    public void Records_hold_the_raw_values()
    {
        Message message = new Message().ID(1);
        message.pack(VInt.PiOver2);
        message.pack(new VInt3(1, 2, 3));
        // Values are stored as eight raw bytes, lowest byte first, and the slice skips the four
        // header bytes.
        Assert.Equal("44B51F9201000000" + "0000000001000000" + "0000000002000000" + "0000000003000000", Convert.ToHexString(message.copyData()[4..]));

        VInt number = default;
        VInt3 vector = default;
        // The bytes carry no type marks, so values must be read in the order they were packed.
        message.unpack(ref number);
        message.unpack(ref vector);
        Assert.Equal((VInt.PiOver2, new VInt3(1, 2, 3)), (number, vector));
    }
}
