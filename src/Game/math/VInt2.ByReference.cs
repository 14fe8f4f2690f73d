/*
 * Offers the vector operations with operands passed by reference and the answer in an out
 * parameter, each forwarding to the operator or method that returns a value, so both forms give
 * the same bits.
 */
namespace lumo.math;

// The same operations for inner loops that would rather not copy their operands.
public partial struct VInt2
{
    /// <summary>
    /// The sum is complete before it is stored, so result may be the same variable as an operand.
    /// </summary>
    public static void Add(in VInt2 a, in VInt2 b, out VInt2 result) => result = a + b;

    public static void Subtract(in VInt2 a, in VInt2 b, out VInt2 result) => result = a - b;

    public static void Negate(in VInt2 v, out VInt2 result) => result = -v;

    public static void Multiply(in VInt2 v, VInt s, out VInt2 result) => result = v * s;

    /// <summary>
    /// Goes through Scale because the operator between two vectors is the dot product.
    /// </summary>
    public static void Multiply(in VInt2 a, in VInt2 b, out VInt2 result) => result = Scale(a, b);

    public static void Divide(in VInt2 a, in VInt2 b, out VInt2 result) => result = a / b;

    /// <summary>
    /// Inherits the operator's rounding: one reciprocal, multiplied into both components.
    /// </summary>
    public static void Divide(in VInt2 v, VInt s, out VInt2 result) => result = v / s;

    public static void Normalize(in VInt2 v, out VInt2 result) => result = Normalize(v);

    public static void Lerp(in VInt2 a, in VInt2 b, VInt amount, out VInt2 result) => result = Lerp(a, b, amount);

    public static void Clamp(in VInt2 v, in VInt2 min, in VInt2 max, out VInt2 result) => result = Clamp(v, min, max);

    public static void Min(in VInt2 a, in VInt2 b, out VInt2 result) => result = Min(a, b);

    public static void Max(in VInt2 a, in VInt2 b, out VInt2 result) => result = Max(a, b);

    public static void Reflect(in VInt2 vector, in VInt2 normal, out VInt2 result) => result = Reflect(vector, normal);
}
