namespace lumo.math;

/// <summary>
/// Rotations, directions and comparisons for the battle. Every product is computed as written: factoring one out
/// would change low bits that must be equal on all clients.
/// </summary>
public static partial class MathUtils
{
    private const long WHOLE_TURN = 2 * VInt.PI;

    /// <summary>The angle from p1 to p2, positive counter-clockwise, in radians.</summary>
    public static VInt VectorAngle(in VInt2 p1, in VInt2 p2)
    {
        VInt wholeTurn = VInt.FromRaw(WHOLE_TURN);
        VInt difference = VInt.Atan2(p2.y, p2.x) - VInt.Atan2(p1.y, p1.x);
        while (difference > VInt.Pi)
            difference -= wholeTurn;
        while (difference < -VInt.Pi)
            difference += wholeTurn;
        return difference;
    }

    /// <summary>
    /// The angle between two directions in radians, positive where a positive <see cref="Rot"/> takes p1 towards p2.
    /// Opposite directions have no side and give 0, like equal ones.
    /// </summary>
    public static VInt VrkVectorAngle(VInt3 p1, VInt3 p2)
    {
        p1.Normalize();
        p2.Normalize();
        VInt side = p1.x * p2.z - p1.z * p2.x;
        if (side == VInt.Zero)
            return VInt.Zero;

        VInt angle = VInt.Acos(p1 * p2);
        return side > VInt.Zero ? angle : -angle;
    }

    /// <summary>Returns the rotation on the ground from one direction to another.</summary>
    public static Rot makeRot(VInt3 from, VInt3 to) => new(VrkVectorAngle(from.normalized, to.normalized));

    /// <summary>The angle between two vectors of length 1 seen from above, in degrees from 0 to 180.</summary>
    public static VInt getInclination(VInt3 a, VInt3 b)
    {
        VInt dot = a.x * b.x + a.z * b.z;
        return VInt.Acos(dot / (a.sqrMagnitude * b.sqrMagnitude)) * VInt.Rad2Deg;
    }

    /// <summary>Rotates a direction on the ground by the angle between two others, all of length 1.</summary>
    public static VInt3 getRelativgeDirectoin(VInt3 from, VInt3 to, VInt3 refer)
    {
        VInt xx = from.x * to.x;
        VInt zz = from.z * to.z;
        VInt zx = from.z * to.x;
        VInt xz = from.x * to.z;
        return new VInt3(
            refer.x * xx + refer.x * zz + refer.z * zx - refer.z * xz,
            VInt.Zero,
            refer.z * xx + refer.z * zz + refer.x * xz - refer.x * zx);
    }

    /// <summary>Twice the area of a triangle, positive when its corners run counter-clockwise.</summary>
    public static VInt Area(in VInt2 a, in VInt2 b, in VInt2 c) =>
        a.x * (b.y - c.y) + b.x * (c.y - a.y) + c.x * (a.y - b.y);

    public static bool IsCollinear(in VInt2 a, in VInt2 b, in VInt2 c, VInt tolerance) =>
        FPInRange(Area(a, b, c), -tolerance, tolerance);

    public static bool FPInRange(VInt value, VInt min, VInt max) => min <= value && value <= max;

    public static bool FPEquals(VInt value1, VInt value2) => VInt.Abs(value1 - value2) <= VInt.Epsilon;

    public static bool FPEquals(VInt value1, VInt value2, VInt delta) =>
        FPInRange(value1, value2 - delta, value2 + delta);

    public static bool IsValid(VInt x) => !VInt.IsNaN(x) && !VInt.IsInfinity(x);

    public static bool IsValid(VInt2 x) => IsValid(x.x) && IsValid(x.y);

    /// <summary>If the bounds cross, the lower one wins.</summary>
    public static int Clamp(int a, int low, int high) => Math.Max(low, Math.Min(a, high));

    /// <inheritdoc cref="Clamp(int, int, int)"/>
    public static VInt Clamp(VInt a, VInt low, VInt high) => TSMath.Clamp(a, low, high);

    /// <inheritdoc cref="Clamp(int, int, int)"/>
    public static VInt2 Clamp(VInt2 a, VInt2 low, VInt2 high) => VInt2.Clamp(a, low, high);

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    /// <summary>A rough inverse square root by the bit pattern of the fraction.</summary>
    public static VInt InvSqrt(VInt x)
    {
        const uint MAGIC = 0x5F3759DF;
        const long ABOUT_ONE_AND_A_HALF = 15 * 0x1999999AL;

        uint fraction = MAGIC - (uint)((int)x.RawValue >> 1);
        VInt y = VInt.FromRaw(x.RawValue & -VInt.ONE | fraction);
        return y * (VInt.FromRaw(ABOUT_ONE_AND_A_HALF) - VInt.Half * x * y * y);
    }
}
