/*
 * Hands the results of the operators, Transpose and Invert to an out parameter, with the same bits
 * and edge cases. Each result is complete before it is assigned, so it may go to the same variable
 * as an operand.
 */
namespace lumo.math;

// The same operations for callers that would rather not copy the result.
public partial struct TSMatrix4
{
    public static void Add(in TSMatrix4 matrix1, in TSMatrix4 matrix2, out TSMatrix4 result) => result = matrix1 + matrix2;

    public static void Subtract(in TSMatrix4 matrix1, in TSMatrix4 matrix2, out TSMatrix4 result) => result = matrix1 - matrix2;

    public static void Multiply(in TSMatrix4 matrix1, in TSMatrix4 matrix2, out TSMatrix4 result) => result = matrix1 * matrix2;

    public static void Multiply(in TSMatrix4 matrix1, VInt factor, out TSMatrix4 result) => result = matrix1 * factor;

    public static void Divide(in TSMatrix4 matrix1, in TSMatrix4 matrix2, out TSMatrix4 result) => result = matrix1 / matrix2;

    /// <summary>
    /// A zero divider gives the negated matrix, because VInt.One divided by zero is -1.
    /// </summary>
    public static void Divide(in TSMatrix4 matrix1, VInt divider, out TSMatrix4 result) => result = matrix1 / divider;

    public static void Negate(in TSMatrix4 matrix, out TSMatrix4 result) => result = -matrix;

    public static void Transpose(in TSMatrix4 matrix, out TSMatrix4 result) => result = Transpose(matrix);

    public static void Invert(in TSMatrix4 matrix, out TSMatrix4 result) => result = Invert(matrix);
}
