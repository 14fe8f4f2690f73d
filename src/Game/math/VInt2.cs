using System.Diagnostics.CodeAnalysis;
using Engine;

namespace lumo.math;

/// <summary>
/// A fixed-point 2D vector, mostly a position or direction on the ground.
/// Products, sums and quotients are those of <see cref="VInt"/> in exactly the order written.
/// </summary>
[SameInMemory(16)]
public partial struct VInt2 : IEquatable<VInt2>, Packable
{
    private const string WRAPPED_SQUARE =
        "Got negative result in TSVector2.magnitude(). x= {0}, y= {1}, DistanceSquared = {2}";

    public VInt x;
    public VInt y;

    public VInt2(VInt x, VInt y)
    {
        this.x = x;
        this.y = y;
    }

    public VInt2(VInt xy) : this(xy, xy)
    {
    }

    public static VInt2 zero => default;
    public static VInt2 one => new(1, 1);
    public static VInt2 right => new(1, 0);
    public static VInt2 left => new(-1, 0);
    public static VInt2 up => new(0, 1);
    public static VInt2 down => new(0, -1);

    /// <exception cref="ArgumentOutOfRangeException">The squared length overflows.</exception>
    public readonly VInt magnitude
    {
        get
        {
            VInt squared = LengthSquared();
            if (squared < VInt.Zero)
                Log.Error(xstring.get().format(WRAPPED_SQUARE, x.ToString(), y.ToString(), squared.ToString()));
            return VInt.Sqrt(squared);
        }
    }

    /// <summary>A copy of length 1. The zero vector stays zero.</summary>
    public readonly VInt2 normalized => Normalize(this);

    public static VInt2 operator +(VInt2 a, VInt2 b) => new(a.x + b.x, a.y + b.y);

    public static VInt2 operator -(VInt2 a, VInt2 b) => new(a.x - b.x, a.y - b.y);

    public static VInt2 operator -(VInt2 v) => new(-v.x, -v.y);

    public static VInt2 operator *(VInt2 v, VInt s) => new(v.x * s, v.y * s);

    public static VInt2 operator *(VInt s, VInt2 v) => v * s;

    public static VInt2 operator /(VInt2 a, VInt2 b) => new(a.x / b.x, a.y / b.y);

    /// <summary>Multiplies by the reciprocal, so the last bits differ from dividing each component.</summary>
    public static VInt2 operator /(VInt2 v, VInt s) => v * (VInt.One / s);

    /// <summary>The dot product.</summary>
    public static VInt operator *(VInt2 a, VInt2 b) => a.x * b.x + a.y * b.y;

    public static bool operator ==(VInt2 a, VInt2 b) => a.x == b.x && a.y == b.y;

    public static bool operator !=(VInt2 a, VInt2 b) => !(a == b);

    /// <summary>Takes x and y; the ground plane's part is <see cref="VInt3.ToVInt2_xz"/>.</summary>
    public static implicit operator VInt2(VInt3 v) => new(v.x, v.y);

    public static VInt2 Add(VInt2 a, VInt2 b) => a + b;

    public static VInt2 Subtract(VInt2 a, VInt2 b) => a - b;

    public static VInt2 Negate(VInt2 v) => -v;

    public static VInt2 Multiply(VInt2 v, VInt s) => v * s;

    public static VInt2 Multiply(VInt2 a, VInt2 b) => Scale(a, b);

    public static VInt2 Scale(VInt2 a, VInt2 b) => new(a.x * b.x, a.y * b.y);

    public static VInt2 Divide(VInt2 a, VInt2 b) => a / b;

    public static VInt2 Divide(VInt2 v, VInt s) => v / s;

    public static VInt Dot(VInt2 a, VInt2 b) => a * b;

    public static VInt DistanceSquared(VInt2 a, VInt2 b) => (a - b).LengthSquared();

    /// <exception cref="ArgumentOutOfRangeException">The squared distance overflows.</exception>
    public static VInt Distance(VInt2 a, VInt2 b) => VInt.Sqrt(DistanceSquared(a, b));

    /// <inheritdoc cref="normalized"/>
    /// <exception cref="ArgumentOutOfRangeException">The squared length overflows.</exception>
    public static VInt2 Normalize(VInt2 v) => v * (VInt.One / VInt.Sqrt(v.LengthSquared()));

    /// <summary>The direction of a vector at the given length, also where the vector is shorter.</summary>
    public static VInt2 ClampMagnitude(VInt2 v, VInt maxLength) => Normalize(v) * maxLength;

    /// <summary>Clamped to the two ends.</summary>
    public static VInt2 Lerp(VInt2 a, VInt2 b, VInt amount) =>
        LerpUnclamped(a, b, TSMath.Clamp(amount, VInt.Zero, VInt.One));

    /// <summary>Extrapolates past both ends.</summary>
    public static VInt2 LerpUnclamped(VInt2 a, VInt2 b, VInt amount) => a + (b - a) * amount;

    public static VInt2 Barycentric(VInt2 v1, VInt2 v2, VInt2 v3, VInt amount1, VInt amount2) =>
        v1 + (v2 - v1) * amount1 + (v3 - v1) * amount2;

    /// <summary>If the bounds cross, the lower one wins.</summary>
    public static VInt2 Clamp(VInt2 v, VInt2 min, VInt2 max) =>
        new(TSMath.Clamp(v.x, min.x, max.x), TSMath.Clamp(v.y, min.y, max.y));

    public static VInt2 Min(VInt2 a, VInt2 b) => new(TSMath.Min(a.x, b.x), TSMath.Min(a.y, b.y));

    public static VInt2 Max(VInt2 a, VInt2 b) => new(TSMath.Max(a.x, b.x), TSMath.Max(a.y, b.y));

    public static VInt2 Reflect(VInt2 vector, VInt2 normal) => vector - normal * (vector * normal * VInt.Two);

    /// <summary>The angle between two directions, in degrees.</summary>
    public static VInt Angle(VInt2 a, VInt2 b) => VInt.Acos(a.normalized * b.normalized) * VInt.Rad2Deg;

    public void Set(VInt x, VInt y) => this = new VInt2(x, y);

    public void Scale(VInt2 other) => this = Scale(this, other);

    public void Normalize() => this = Normalize(this);

    public readonly VInt LengthSquared() => this * this;

    public readonly VInt3 ToTSVector() => new(x, y, VInt.Zero);

    /// <summary>Returns the vector in the ground plane.</summary>
    public readonly VInt3 ToVInt3_xz() => new(x, VInt.Zero, y);

    public readonly bool Equals(VInt2 other) => this == other;

    public override readonly bool Equals([NotNullWhen(true)] object? obj) => obj is VInt2 other && this == other;

    public override readonly int GetHashCode() => (x + y).AsInt();

    public readonly void dump(Message message)
    {
        x.dump(message);
        y.dump(message);
    }

    public void load(Message message)
    {
        x.load(message);
        y.load(message);
    }

    public override readonly string ToString() => xstring.get().format("({0:f4}, {1:f4})", x.AsFloat(), y.AsFloat());
}
