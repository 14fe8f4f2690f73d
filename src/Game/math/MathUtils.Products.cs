/*
 * Composes rotations and transforms, applies them and small matrices to vectors, and supplies
 * cross and dot products. The Transform2D overloads are built on the Rot ones, and the out
 * overloads on those that return a value, so a changed Rot formula reaches the transforms too.
 * Matrices are held by columns: ex, ey and ez are the images of the axes.
 */
namespace lumo.math;

// Mul applies the first operand to the second; MulT applies its inverse, or for a matrix its transpose.
public static partial class MathUtils
{
    public static Rot Mul(Rot q, Rot r) => new()
    {
        s = q.s * r.c + q.c * r.s,
        c = q.c * r.c - q.s * r.s,
    };

    /// <summary>
    /// The angle of r minus that of q, by the subtraction formulas: 30 and 90 degrees give 60.
    /// </summary>
    public static Rot MulT(Rot q, Rot r) => new()
    {
        s = q.c * r.s - q.s * r.c,
        c = q.c * r.c + q.s * r.s,
    };

    public static VInt2 Mul(in Rot rot, VInt2 axis) =>
        new(rot.c * axis.x - rot.s * axis.y, rot.s * axis.x + rot.c * axis.y);

    public static VInt2 MulT(in Rot rot, VInt2 axis) =>
        new(rot.c * axis.x + rot.s * axis.y, -rot.s * axis.x + rot.c * axis.y);

    /// <summary>Rotates about the vertical axis; the height is unchanged.</summary>
    public static VInt3 Mul(Rot q, VInt3 v) => new(q.c * v.x - q.s * v.z, v.y, q.c * v.z + q.s * v.x);

    public static VInt2 Mul(in Transform2D T, in VInt2 v) => Mul(T.q, v) + T.p;

    /// <summary>
    /// Undoes Mul in reverse order, so the offset goes before the rotation is turned back.
    /// </summary>
    public static VInt2 MulT(in Transform2D T, in VInt2 v) => MulT(T.q, v - T.p);

    /// <summary>
    /// Applies B first, then A, so B's offset is turned by A before A's is added.
    /// </summary>
    public static Transform2D Mul(in Transform2D A, in Transform2D B) => new(Mul(A.q, B.p) + A.p, Mul(A.q, B.q));

    /// <summary>
    /// Expresses B in the frame of A: Mul(A, result) gives B again, up to rounding.
    /// </summary>
    public static Transform2D MulT(in Transform2D A, in Transform2D B) => new(MulT(A.q, B.p - A.p), MulT(A.q, B.q));

    public static void MulT(in Transform2D A, in Transform2D B, out Transform2D C) => C = MulT(A, B);

    public static VInt2 Mul(in Mat22 A, in VInt2 v) => A.ex * v.x + A.ey * v.y;

    /// <summary>
    /// Each component is the dot product of v with one column, which multiplies by the transpose
    /// without building it.
    /// </summary>
    public static VInt2 MulT(in Mat22 A, in VInt2 v) => new(v * A.ex, v * A.ey);

    public static void MulT(in Mat22 A, in Mat22 B, out Mat22 C) => C = new Mat22 { ex = MulT(A, B.ex), ey = MulT(A, B.ey) };

    public static VInt3 Mul(in Mat33 A, VInt3 v) => A.ex * v.x + A.ey * v.y + A.ez * v.z;

    /// <summary>Applies the upper left 2 by 2 block.</summary>
    public static VInt2 Mul22(in Mat33 A, VInt2 v) =>
        new(A.ex.x * v.x + A.ey.x * v.y, A.ex.y * v.x + A.ey.y * v.y);

    public static VInt3 Cross(VInt3 a, VInt3 b) => a % b;

    public static VInt Cross(in VInt2 a, in VInt2 b) => a.x * b.y - a.y * b.x;

    public static void Cross(in VInt2 a, in VInt2 b, out VInt c) => c = Cross(a, b);

    /// <summary>
    /// For s = 1 this is a clockwise quarter turn, (1, 0) to (0, -1); with the operands swapped it
    /// is counter-clockwise.
    /// </summary>
    public static VInt2 Cross(VInt2 a, VInt s) => new(s * a.y, -s * a.x);

    public static VInt2 Cross(VInt s, VInt2 a) => new(-s * a.y, s * a.x);

    public static void Cross(VInt s, in VInt2 a, out VInt2 b) => b = Cross(s, a);

    public static VInt Dot(VInt3 a, VInt3 b) => a * b;

    /// <summary>A quarter turn.</summary>
    public static VInt2 Skew(VInt2 input) => new(-input.y, input.x);

    public static VInt2 Abs(VInt2 v) => new(VInt.Abs(v.x), VInt.Abs(v.y));
}
