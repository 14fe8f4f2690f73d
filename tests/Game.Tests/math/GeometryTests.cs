/*
 * Checks fixed-point geometry with small hand-computed cases: plane rotations and transforms,
 * angles between directions, lines on the ground, 4x4 matrices and a quaternion. Results that
 * carry a small error from tables or truncated products go through the rounding helpers at the end
 * of the class before they are compared. A comparison without such a helper demands the exact raw
 * value, so adding or removing one changes what is promised. The tests share a single constant and
 * no mutable state.
 */
using System.Numerics;
using lumo.math;

namespace Game.Tests.math;

public class GeometryTests
{
    /// <summary>
    /// One raw step, 2^-32, the smallest difference two values can have.
    /// </summary>
    private static readonly VInt s_unit = VInt.FromRaw(1);

    [Fact]
    public void Rotations_and_transforms_are_applied_and_inverted()
    {
        var identity = new Rot();
        identity.SetIdentity();
        VInt3 v = new(VInt.Pi, 7, -VInt.EN3);
        Assert.Equal(v, MathUtils.Mul(identity, v));

        // The angle is 38 raw units above VInt.PiOver2 (6_746_518_852), and the sine must match
        // exactly.
        Assert.Equal(VInt.Sin(VInt.FromRaw(6_746_518_890)), Rot.Positive90D.s);
        // A positive quarter turn takes x to z and leaves the height of 7 alone; the negative one
        // undoes it.
        Assert.Equal(new VInt3(0, 7, 1), rounded(MathUtils.Mul(Rot.Positive90D, new VInt3(1, 7, 0))));
        Assert.Equal(new VInt3(1, 7, 0), rounded(MathUtils.Mul(Rot.Negative90D, new VInt3(0, 7, 1))));

        // The sine is negated before the product, not after.
        var turn = new Rot { s = VInt.Half };
        // The cosine is left at 0, so y is the sine term alone. Minus half of one raw unit rounds
        // down to -1, while half a unit rounded down and then negated would be 0.
        Assert.Equal(-s_unit, MathUtils.MulT(turn, new VInt2(s_unit, 0)).y);

        var place = new Transform2D(new VInt2(3, 4), Rot.Positive90D);
        // Rotation comes before translation: (1, 0) turns to (0, 1), and adding (3, 4) gives (3,
        // 5).
        Assert.Equal(new VInt2(3, 5), rounded(MathUtils.Mul(place, VInt2.right)));
        Assert.Equal(VInt2.right, rounded(MathUtils.MulT(place, new VInt2(3, 5))));
        // Composing the transform with itself turns its own offset: (3, 4) becomes (-4, 3), and
        // adding (3, 4) gives (-1, 7).
        Assert.Equal(new VInt2(-1, 7), rounded(MathUtils.Mul(MathUtils.Mul(place, place), VInt2.zero)));
    }

    [Fact]
    public void Directions_convert_to_rotations_and_angles()
    {
        VInt2 direction = new(3, 4);
        // The two factories differ in the axis they carry onto the direction: right here, up in
        // the next check.
        Assert.Equal(rounded(direction.normalized), rounded(MathUtils.Mul(Rot.MakeFromDirection(direction), VInt2.right)));
        Assert.Equal(rounded(direction.normalized), rounded(MathUtils.Mul(Rot.MakeRotFromWorld(direction), VInt2.up)));
        Assert.Equal(90, degrees(MathUtils.VectorAngle(VInt2.right, VInt2.up)));
        Assert.Equal(90, degrees(MathUtils.VectorAngle(-VInt2.up, VInt2.right)));
        Assert.Equal(90, degrees(MathUtils.VrkVectorAngle(VInt3.right, VInt3.forward)));
        // This angle is signed, so swapping the arguments flips it. Opposite vectors give zero,
        // not 180 degrees.
        Assert.Equal(-90, degrees(MathUtils.VrkVectorAngle(VInt3.forward, VInt3.right)));
        Assert.Equal(VInt.Zero, MathUtils.VrkVectorAngle(VInt3.left, VInt3.right));
        // The result is already in degrees, so it skips the degrees helper. A zero vector counts
        // as 180.
        Assert.Equal(90, VInt.Round(MathUtils.getInclination(VInt3.right, VInt3.forward)).AsInt());
        Assert.Equal(180, VInt.Round(MathUtils.getInclination(VInt3.right, VInt3.zero)).AsInt());
        Assert.Equal(VInt3.left, MathUtils.getRelativgeDirectoin(VInt3.right, VInt3.forward, new VInt3(0, 9, 1)));
    }

    [Fact]
    public void Comparisons_include_their_bounds()
    {
        // The result is the signed cross product, twice the triangle's area of one half. Swapping
        // two corners flips the sign.
        Assert.Equal(VInt.One, MathUtils.Area(VInt2.zero, VInt2.right, VInt2.up));
        Assert.Equal(-VInt.One, MathUtils.Area(VInt2.zero, VInt2.up, VInt2.right));
        Assert.True(MathUtils.FPEquals(VInt.Pi, VInt.Pi + VInt.Epsilon));
        Assert.False(MathUtils.FPEquals(VInt.Pi, VInt.Pi + VInt.Epsilon + s_unit));
        // With crossed bounds the lower one, 10, wins.
        Assert.Equal(10, MathUtils.Clamp(5, 10, 0));
        Assert.True(MathUtils.IsValid(VInt.MaxValue) && MathUtils.IsValid(VInt.MinValue));
        Assert.False(MathUtils.IsValid(VInt.NaN) || MathUtils.IsValid(VInt.NegativeInfinity));
    }

    [Fact]
    public void Lines_find_foot_points_and_mirror_images()
    {
        var vertical = new Line2(new VInt3(1, 0, 2), new VInt3(1, 0, 5));
        var level = new Line2(new VInt2(0, 2), new VInt2(5, 2));
        var rising = new Line2(VInt2.zero, VInt2.one);
        // A vertical line has no finite slope: k takes the fixed value 500,000 and b holds the x
        // position.
        Assert.Equal((true, VInt.One, (VInt)500_000), (vertical.isVertical, vertical.b, vertical.k));

        // The image lies as far behind the foot as the point lies before it: 2 * foot - point,
        // here (2 - 3, 14 - 7) = (-1, 7).
        check(vertical, new VInt2(3, 7), foot: new VInt2(1, 7), image: new VInt2(-1, 7));
        check(level, new VInt2(3, 7), foot: new VInt2(3, 2), image: new VInt2(3, -3));
        check(rising, new VInt2(2, 0), foot: new VInt2(1, 1), image: new VInt2(0, 2));

        Assert.Equal(-VInt.One, vertical.getAngle(new Line2(0, 9, true)));
        Assert.Equal(90, vertical.getAngle(level));
        Assert.Equal(90, level.getAngle(vertical));
        // The slopes 2 and -1/2 multiply to exactly -1, so 90 comes out without rounding.
        Assert.Equal(90, new Line2(VInt2.zero, new VInt2(1, 2)).getAngle(new Line2(VInt2.zero, new VInt2(2, -1))));
        Assert.Equal(45, VInt.Round(rising.getAngle(level)).AsInt());

        static void check(Line2 line, VInt2 point, VInt2 foot, VInt2 image)
        {
            // The 9 shows that both methods write x and z and leave the caller's y alone.
            VInt3 result = new(0, 9, 0);
            line.getVerticalFootPoint(point.ToVInt3_xz(), ref result);
            Assert.Equal(new VInt3(foot.x, 9, foot.y), result);
            line.getSymmetryPoint(point.ToVInt3_xz(), ref result);
            Assert.Equal(new VInt3(image.x, 9, image.y), result);
        }
    }

    [Fact]
    public void Matrices_transform_points_and_invert()
    {
        TSMatrix4 turn = TSMatrix4.CreateRotationY(VInt.PiOver2);
        Assert.Equal(VInt3.forward, rounded(turn.MultiplyPoint3x4(VInt3.right)));
        Assert.Equal(VInt3.forward, rounded(TSMatrix4.CreateRotationX(VInt.PiOver2).MultiplyPoint3x4(VInt3.up)));
        Assert.Equal(VInt3.up, rounded(TSMatrix4.CreateRotationZ(VInt.PiOver2).MultiplyPoint3x4(VInt3.right)));

        // The left factor acts first: right turns to (0, 0, 1), then moves by (2, 3, 4) to (2, 3,
        // 5).
        TSMatrix4 both = turn * TSMatrix4.CreateTranslation(2, 3, 4);
        Assert.Equal(new VInt3(2, 3, 5), rounded(both.MultiplyPoint3x4(VInt3.right)));
        Assert.Equal(VInt3.right, rounded(TSMatrix4.Invert(both).MultiplyPoint3x4(new VInt3(2, 3, 5))));
        Assert.Equal(both, both * TSMatrix4.Identity);
        Assert.Equal(both, TSMatrix4.Transpose(TSMatrix4.Transpose(both)));
        Assert.Equal(6, TSMatrix4.CreateScale(1, 2, 3).Determinant());
        // A matrix with determinant 0 has no inverse; the result is the zero matrix, not an
        // exception.
        Assert.Equal(default, TSMatrix4.Invert(default));
        // Engine floats are cut toward zero: 2.75 becomes 2 and -0.75 becomes 0, where rounding
        // down would give -1.
        Assert.Equal(TSMatrix4.CreateScale(2), TSMatrix4.fromEngineMatrix4(new Matrix4x4 { M11 = 2.75f, M22 = 2, M33 = 2, M44 = 1, M12 = -0.75f }));
        Assert.Matches(@"^\{ \{M11:1 M12:0 .* M44:1\} \}$", TSMatrix4.Identity.ToString());
    }

    [Fact]
    public void World_view_and_billboard_matrices_have_the_given_position_and_axes()
    {
        TSMatrix4 world = TSMatrix4.CreateWorld(new VInt3(1, 2, 3), VInt3.forward, VInt3.up);
        // Right is forward x up, which for +z and +y is -x, hence VInt3.left.
        Assert.Equal((VInt3.forward, VInt3.up, VInt3.left), (world.Forward, world.Up, world.Right));
        TSMatrix4 view = TSMatrix4.CreateLookAt(new VInt3(0, 0, 5), VInt3.zero, VInt3.up);
        // The camera at z = 5 looks at the origin, so a point 5 units ahead gets z = -5 in view
        // space.
        Assert.Equal(new VInt3(1, 2, -5), rounded(view.MultiplyPoint3x4(new VInt3(1, 2, 0))));
        TSMatrix4 billboard = TSMatrix4.CreateBillboard(new VInt3(0, 0, 5), new VInt3(0, 0, 2), VInt3.up, null);
        // The translation is the difference of the two positions, 5 - 2 = 3.
        Assert.Equal((VInt3.left, new VInt3(0, 0, 3)), (rounded(billboard.Right), billboard.Translation));
    }

    /// <summary>
    /// A quarter turn about up takes forward to right here, while CreateRotationY takes right to
    /// forward. AngleAxis expects degrees, the matrix factories radians.
    /// </summary>
    [Fact]
    public void Quaternions_rotate_opposite_to_matrices() =>
        Assert.Equal(VInt3.right, rounded(TSQuaternion.AngleAxis(90, VInt3.up) * VInt3.forward));

    private static int degrees(VInt radians) => VInt.Round(radians * VInt.Rad2Deg).AsInt();

    /// <summary>Rounds away the error that lookup tables and truncated products leave in the last bits.</summary>
    private static VInt3 rounded(VInt3 v) => new(rounded(v.x), rounded(v.y), rounded(v.z));

    private static VInt2 rounded(VInt2 v) => new(rounded(v.x), rounded(v.y));

    /// <summary>
    /// Keeps three decimals. The value is first multiplied by 1000, so it must stay within about
    /// two million or the product leaves the range.
    /// </summary>
    private static VInt rounded(VInt value) => VInt.Round(value * 1000) / 1000;
}
