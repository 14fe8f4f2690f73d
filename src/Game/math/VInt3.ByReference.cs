/*
 * Offers the three-component operations with operands passed by reference and the answer in an out
 * parameter, each forwarding to the form that returns a value, whose result is complete before it
 * is stored.
 */
namespace lumo.math;

// The same operations for inner loops that would rather not copy their operands.
public partial struct VInt3
{
    public static void Add(in VInt3 a, in VInt3 b, out VInt3 result) => result = a + b;

    public static void Subtract(in VInt3 a, in VInt3 b, out VInt3 result) => result = a - b;

    public static void Negate(in VInt3 v, out VInt3 result) => result = -v;

    public static void Multiply(in VInt3 v, VInt s, out VInt3 result) => result = v * s;

    /// <summary>
    /// Divides each component separately, whereas VInt2 multiplies by a reciprocal.
    /// </summary>
    public static void Divide(in VInt3 v, VInt s, out VInt3 result) => result = v / s;

    /// <summary>
    /// Operand order matters: swapping a and b turns the result around.
    /// </summary>
    public static void Cross(in VInt3 a, in VInt3 b, out VInt3 result) => result = a % b;

    public static void Normalize(in VInt3 v, out VInt3 result) => result = Normalize(v);

    public static void Min(in VInt3 a, in VInt3 b, out VInt3 result) => result = Min(a, b);

    public static void Max(in VInt3 a, in VInt3 b, out VInt3 result) => result = Max(a, b);

    public static void Transform(in VInt3 position, in TSMatrix matrix, out VInt3 result) => result = Transform(position, matrix);

    public static void TransposedTransform(in VInt3 position, in TSMatrix matrix, out VInt3 result) =>
        result = TransposedTransform(position, matrix);
}
