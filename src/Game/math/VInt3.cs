/*
 * Holds three fixed-point components and builds most vector work on a few operators: the named
 * methods forward to them, and lengths, distances and angles rest on the sum of squares. That sum
 * leaves the number range long before the components do, and its users meet this differently:
 * magnitude raises a negative sum to zero, while Distance and Normalize hand it to VInt.Sqrt,
 * which throws. Called on an instance, Normalize, Negate and Scale replace the vector in place;
 * their static namesakes return a new one.
 */
using System.Diagnostics.CodeAnalysis;

namespace lumo.math;

/// <summary>
/// A position, direction or offset in a battle: y is up, the ground is the plane of x and z.
/// Products, sums and quotients are those of <see cref="VInt"/> in exactly the order written.
/// </summary>
[SameInMemory(24)]
public partial struct VInt3 : Packable
{
    public VInt x;
    public VInt y;
    public VInt z;

    /// <summary>
    /// Each int is converted to a whole number, so new(1, 0, 0) has length 1; the arguments are not
    /// raw units.
    /// </summary>
    public VInt3(int x, int y, int z)
    {
        this.x = x;
        this.y = y;
        this.z = z;
    }

    public VInt3(VInt x, VInt y, VInt z)
    {
        this.x = x;
        this.y = y;
        this.z = z;
    }

    public VInt3(VInt xyz) : this(xyz, xyz, xyz)
    {
    }

    /// <summary>The squared length below which a vector counts as nearly zero.</summary>
    public static VInt ZeroEpsilonSq => VInt.Epsilon;

    public static VInt3 InternalZero => default;
    public static VInt3 Arbitrary => new(1, 1, 1);
    public static VInt3 zero => default;
    public static VInt3 one => new(1, 1, 1);
    public static VInt3 left => new(-1, 0, 0);
    public static VInt3 right => new(1, 0, 0);
    public static VInt3 up => new(0, 1, 0);
    public static VInt3 down => new(0, -1, 0);
    public static VInt3 back => new(0, 0, -1);
    public static VInt3 forward => new(0, 0, 1);
    public static VInt3 MinValue => new(VInt.MinValue);
    public static VInt3 MaxValue => new(VInt.MaxValue);
    public static VInt3 MaxValue_XZ => new(VInt.MaxValue, VInt.Zero, VInt.MaxValue);

    /// <summary>
    /// The range ends just below 2^31, so an offset of 46,341 along one axis is already too long:
    /// its square is 2,147,488,281. For comparing distances this saves the root.
    /// </summary>
    public readonly VInt sqrMagnitude => x * x + y * y + z * z;

    /// <summary>The length; 0 if its square overflows.</summary>
    public readonly VInt magnitude => VInt.Sqrt(TSMath.Max(sqrMagnitude, VInt.Zero));

    /// <summary>A copy of length 1. The zero vector stays zero.</summary>
    public readonly VInt3 normalized => Normalize(this);

    public static VInt3 operator +(VInt3 a, VInt3 b) => new(a.x + b.x, a.y + b.y, a.z + b.z);

    public static VInt3 operator -(VInt3 a, VInt3 b) => new(a.x - b.x, a.y - b.y, a.z - b.z);

    public static VInt3 operator -(VInt3 v) => new(-v.x, -v.y, -v.z);

    public static VInt3 operator *(VInt3 v, VInt s) => new(v.x * s, v.y * s, v.z * s);

    public static VInt3 operator *(VInt s, VInt3 v) => v * s;

    /// <summary>
    /// Three true divisions. Replacing them with one reciprocal, as Normalize does, would change
    /// the last bits, which have to be equal on all clients.
    /// </summary>
    public static VInt3 operator /(VInt3 v, VInt s) => new(v.x / s, v.y / s, v.z / s);

    /// <summary>The dot product.</summary>
    public static VInt operator *(VInt3 a, VInt3 b) => a.x * b.x + a.y * b.y + a.z * b.z;

    /// <summary>The cross product.</summary>
    public static VInt3 operator %(VInt3 a, VInt3 b) =>
        new(a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x);

    public static bool operator ==(VInt3 a, VInt3 b) => a.x == b.x && a.y == b.y && a.z == b.z;

    public static bool operator !=(VInt3 a, VInt3 b) => !(a == b);

    public static VInt3 Add(VInt3 a, VInt3 b) => a + b;

    public static VInt3 Subtract(VInt3 a, VInt3 b) => a - b;

    public static VInt3 Negate(VInt3 v) => -v;

    public static VInt3 Multiply(VInt3 v, VInt s) => v * s;

    public static VInt3 Divide(VInt3 v, VInt s) => v / s;

    /// <summary>
    /// Multiplies component by component; the operator between two vectors is the dot product.
    /// </summary>
    public static VInt3 Scale(VInt3 a, VInt3 b) => new(a.x * b.x, a.y * b.y, a.z * b.z);

    public static VInt Dot(VInt3 a, VInt3 b) => a * b;

    public static VInt3 Cross(VInt3 a, VInt3 b) => a % b;

    /// <exception cref="ArgumentOutOfRangeException">The squared distance overflows.</exception>
    public static VInt Distance(VInt3 a, VInt3 b) => VInt.Sqrt((a - b).sqrMagnitude);

    /// <inheritdoc cref="normalized"/>
    /// <exception cref="ArgumentOutOfRangeException">The squared length overflows.</exception>
    public static VInt3 Normalize(VInt3 v) => v * (VInt.One / VInt.Sqrt(v.sqrMagnitude));

    /// <summary>The direction of a vector at the given length, also where the vector is shorter.</summary>
    public static VInt3 ClampMagnitude(VInt3 v, VInt maxLength) => Normalize(v) * maxLength;

    /// <summary>Unclamped.</summary>
    public static VInt3 Lerp(VInt3 from, VInt3 to, VInt percent) => from + (to - from) * percent;

    /// <summary>The angle between two directions, in degrees.</summary>
    public static VInt Angle(VInt3 a, VInt3 b) => VInt.Acos(a.normalized * b.normalized) * VInt.Rad2Deg;

    /// <summary>
    /// Works per component, so the result can be neither operand: (1, 5, 0) and (2, 3, 0) give (1,
    /// 3, 0).
    /// </summary>
    public static VInt3 Min(VInt3 a, VInt3 b) => new(TSMath.Min(a.x, b.x), TSMath.Min(a.y, b.y), TSMath.Min(a.z, b.z));

    public static VInt3 Max(VInt3 a, VInt3 b) => new(TSMath.Max(a.x, b.x), TSMath.Max(a.y, b.y), TSMath.Max(a.z, b.z));

    public static VInt3 Abs(VInt3 v) => new(VInt.Abs(v.x), VInt.Abs(v.y), VInt.Abs(v.z));

    /// <summary>
    /// Treats the position as a row vector, so each result component is its dot product with a
    /// matrix column. A matrix with only M12 set to 1 moves x into y. No translation is added.
    /// </summary>
    public static VInt3 Transform(VInt3 position, in TSMatrix matrix) => new(
        position.x * matrix.M11 + position.y * matrix.M21 + position.z * matrix.M31,
        position.x * matrix.M12 + position.y * matrix.M22 + position.z * matrix.M32,
        position.x * matrix.M13 + position.y * matrix.M23 + position.z * matrix.M33);

    /// <summary>
    /// Uses the matrix rows where Transform uses the columns. For a pure rotation the transpose is
    /// the inverse, so this undoes Transform up to rounding.
    /// </summary>
    public static VInt3 TransposedTransform(VInt3 position, in TSMatrix matrix) => new(
        position.x * matrix.M11 + position.y * matrix.M12 + position.z * matrix.M13,
        position.x * matrix.M21 + position.y * matrix.M22 + position.z * matrix.M23,
        position.x * matrix.M31 + position.y * matrix.M32 + position.z * matrix.M33);

    public static void Swap(ref VInt3 a, ref VInt3 b) => (a, b) = (b, a);

    public void Set(VInt x, VInt y, VInt z) => this = new VInt3(x, y, z);

    public void MakeZero() => this = default;

    public void Negate() => this = -this;

    public void Scale(VInt3 other) => this = Scale(this, other);

    /// <summary>
    /// Changes the variable it is called on. Called on a property's return value, it would change
    /// only a temporary copy.
    /// </summary>
    public void Normalize() => this = Normalize(this);

    /// <summary>
    /// Tests the squared length, not the components. One raw unit squares to 2^-64, far below the
    /// smallest fraction held, so a tiny vector can pass here and still differ from zero under ==.
    /// </summary>
    public readonly bool IsZero() => sqrMagnitude == VInt.Zero;

    /// <summary>
    /// The limit of 0.001 applies to the squared length, so this holds for lengths below about
    /// 0.032.
    /// </summary>
    public readonly bool IsNearlyZero() => sqrMagnitude < ZeroEpsilonSq;

    /// <summary>The ground plane's part.</summary>
    public readonly VInt2 ToVInt2_xz() => new(x, z);

    public override readonly bool Equals([NotNullWhen(true)] object? obj) => obj is VInt3 other && this == other;

    /// <summary>
    /// Equal vectors hash alike, but the order of components does not count: (1, 2, 3) and (3, 2,
    /// 1) both hash to 0, as does the zero vector.
    /// </summary>
    public override readonly int GetHashCode() => x.GetHashCode() ^ y.GetHashCode() ^ z.GetHashCode();

    /// <summary>
    /// Writes the components without any label, so load must read them in the same order.
    /// </summary>
    public readonly void dump(Message message)
    {
        x.dump(message);
        y.dump(message);
        z.dump(message);
    }

    public void load(Message message)
    {
        x.load(message);
        y.load(message);
        z.load(message);
    }

    /// <summary>
    /// Rounds to three decimals by way of float, so different vectors can print alike.
    /// </summary>
    public override readonly string ToString() =>
        xstring.get().format("({0:f3}, {1:f3}, {2:f3})", x.AsFloat(), y.AsFloat(), z.AsFloat());
}
